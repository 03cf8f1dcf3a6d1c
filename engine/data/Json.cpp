#include "engine/data/Json.h"

#include <nlohmann/json.hpp>

#include <algorithm>

namespace Quillmere {

namespace {

// The game's data is never nested deeper, and walking a deeper text could exhaust the stack.
constexpr std::size_t DeepestNesting = 100;

/// Builds the tree from what the parser reports. (The library's own ordered tree compares each new member
/// with all before it, and copies whole branches while it grows.)
class JsonBuilder {
public:
    explicit JsonBuilder(Json& root) : _root(root) {}

    bool null() { return add(nullptr); }
    bool boolean(bool value) { return add(value); }
    bool number_integer(std::int64_t value) { return add(qint64(value)); }
    bool number_unsigned(std::uint64_t value) {
        return value <= std::uint64_t(std::numeric_limits<qint64>::max()) ? add(qint64(value)) : add(double(value));
    }
    bool number_float(double value, const std::string&) { return add(value); }
    bool string(std::string& value) { return add(std::move(value)); }
    bool binary(std::vector<std::uint8_t>&) { return false; }

    bool start_object(std::size_t) { return open(Json::Object()); }
    bool start_array(std::size_t) { return open(Json::List()); }
    bool end_object() { return close(); }
    bool end_array() { return close(); }
    bool key(std::string& name) {
        std::get<Json::Object>(_open.back()->value).push_back({std::move(name), {}});
        return true;
    }

    bool parse_error(std::size_t, const std::string&, const std::exception& error) { throw JsonError(error.what()); }

private:
    template<class Value>
    bool add(Value&& value) {
        next().value = std::forward<Value>(value);
        return true;
    }

    Json& next() {
        if (_open.empty()) return _root;
        auto& parent = _open.back()->value;
        if (auto* list = std::get_if<Json::List>(&parent)) return list->emplace_back();
        return std::get<Json::Object>(parent).back().value;
    }

    template<class Value>
    bool open(Value&& value) {
        if (_open.size() == DeepestNesting) throw JsonError("The JSON text is nested too deeply.");
        Json& opened = next();
        opened.value = std::forward<Value>(value);
        _open.push_back(&opened);
        return true;
    }

    bool close() {
        _open.pop_back();
        return true;
    }

    Json& _root;
    std::vector<Json*> _open;
};

}

Json Json::parse(QByteArrayView text) {
    Json root;
    JsonBuilder builder(root);
    nlohmann::json::sax_parse(text.begin(), text.end(), &builder);
    return root;
}

const Json* Json::find(std::string_view name) const {
    const auto* object = std::get_if<Object>(&value);
    if (!object) return nullptr;
    auto found = std::ranges::find(*object, name, &JsonMember::name);
    return found == object->end() ? nullptr : &found->value;
}

const char* Json::kindName() const {
    constexpr const char* names[] = {"nothing", "a boolean", "a whole number", "a number",
                                     "a text",  "a list",    "an object"};
    return names[value.index()];
}

}
