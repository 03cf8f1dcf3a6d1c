#include "server/RawJson.h"

#include <nlohmann/json.hpp>

namespace Quillmere {

namespace {

/// The closing quote of the JSON text whose opening quote is at `start`.
const char* closingQuote(const char* start) {
    const char* at = start + 1;
    while (*at != '"')
        at += *at == '\\' ? 2 : 1;
    return at;
}

bool isShallow(QByteArrayView json) {
    constexpr int deepest = 100;
    int depth = 0;
    for (const char *at = json.begin(), *end = json.end(); at != end && depth <= deepest; ++at) {
        if (*at == '"') at = closingQuote(at);
        depth += (*at == '[' || *at == '{') - (*at == ']' || *at == '}');
    }
    return depth <= deepest;
}

}

bool isStandardJson(QByteArrayView text) {
    // The parser would skip a byte order mark, and take a zero for the end.
    return !text.startsWith('\xef') && !text.contains('\0') && nlohmann::json::accept(text.begin(), text.end()) &&
           isShallow(text);
}

RawEntries::RawEntries(QByteArrayView json) {
    json = json.trimmed();
    if (json.startsWith('{') || json.startsWith('[')) _rest = json.sliced(1).trimmed();
}

std::optional<RawEntry> RawEntries::next() {
    // Only the closing bracket is left.
    if (_rest.size() <= 1) return {};
    const char *start = _rest.begin(), *at = start;
    QByteArrayView name;
    for (int depth = 0; depth || (*at != ',' && *at != '}' && *at != ']'); ++at) {
        if (*at == '"') at = closingQuote(at);
        depth += (*at == '[' || *at == '{') - (*at == ']' || *at == '}');
        if (*at != ':' || depth) continue;
        name = QByteArrayView(start, at).trimmed().sliced(1).chopped(1);
        start = at + 1;
    }
    const RawEntry entry{name, QByteArrayView(start, at).trimmed(), QByteArrayView(_rest.begin(), at)};
    _rest = QByteArrayView(at + 1, _rest.end());
    return entry;
}

QByteArrayView rawMember(QByteArrayView object, QByteArrayView name) {
    for (RawEntries members(object); const auto member = members.next();)
        if (!member->name.isNull() && member->name == name) return member->value;
    return {};
}

std::optional<QByteArray> rawText(QByteArrayView value) {
    if (!value.startsWith('"')) return {};
    return QByteArray::fromStdString(nlohmann::json::parse(value.begin(), value.end()).get<std::string>());
}

QByteArray withRawMember(QByteArray object, QByteArrayView name, QByteArrayView value) {
    const QByteArrayView old = rawMember(object, name);
    if (!old.isNull()) return object.replace(old.data() - object.constData(), old.size(), value);
    const qsizetype end = object.lastIndexOf('}');
    const bool first = object.first(end).trimmed().endsWith('{');
    return object.insert(end, (first ? "\"" : ",\"") + name.toByteArray() + "\":" + value.toByteArray());
}

}
