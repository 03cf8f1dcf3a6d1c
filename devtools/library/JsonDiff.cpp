/*
 * Finds the steps that turn one JSON value into another. The generator walks down both values
 * together, through objects by member name and through lists by a shortest series of edits, and
 * appends what differs to one common list. Each path is valid for the value as the earlier steps
 * have left it, so the steps must be applied in their order.
 */
#include "devtools/library/JsonDiff.h"

#include <unordered_map>

namespace Quillmere {

namespace {

enum class LcsOperation { Remove, Equal, Add };

/// The fewest steps from one list of keys to another; none when the table for that would be too large.
std::optional<std::vector<LcsOperation>> editSteps(const QByteArrayList& x, const QByteArrayList& y) {
    // Two lists of 1999 elements without a common start or end just fit, with 2000 * 2000 cells.
    // One more element in each is too much.
    constexpr qsizetype MostCells = 4'000'000;
    const qsizetype prefix = std::ranges::mismatch(x, y).in1 - x.begin();
    // The search from the end stops at the prefix, so that no element counts twice. From [1,0,0,1]
    // to [1,0,0,0,1] the prefix is 3 and the suffix 1; without the stop the suffix would be 3 and
    // overlap it.
    const qsizetype suffix =
        std::mismatch(x.rbegin(), x.rend() - prefix, y.rbegin(), y.rend() - prefix).first - x.rbegin();
    // The table also covers the first element of the suffix, or the place behind the end of both lists.
    const qsizetype columns = x.size() - prefix - suffix + 1, rows = y.size() - prefix - suffix + 1;
    if (rows * columns > MostCells) return std::nullopt;

    struct MatrixElement {
        int stepsLeft;
        LcsOperation operation;
    };
    // A cell holds the fewest steps from its place to the end of both lists, and the first of
    // those steps. The extra row and column stand for a list that is used up, where only removals
    // or only additions remain.
    std::vector<MatrixElement> table(std::size_t((rows + 1) * (columns + 1)), {0, LcsOperation::Equal});
    const auto cell = [&](qsizetype row, qsizetype column) -> MatrixElement& {
        return table[std::size_t(row * (columns + 1) + column)];
    };
    for (qsizetype column = 0; column < columns; ++column)
        cell(rows, column) = {int(columns - column), LcsOperation::Remove};
    // Each cell needs its neighbours to the right, below and diagonally below, so the table is
    // filled from the end.
    for (qsizetype row = rows - 1; row >= 0; --row) {
        cell(row, columns) = {int(rows - row), LcsOperation::Add};
        for (qsizetype column = columns - 1; column >= 0; --column) {
            // On a tie Add wins, so a changed element gives an Add followed by a Remove.
            // `compareLists` relies on this order to join the two into a Replace.
            const int right = cell(row, column + 1).stepsLeft, down = cell(row + 1, column).stepsLeft;
            // Behind the end `value` gives an empty key. It matches only the place behind the end
            // of the other list, as no element has an empty key.
            if (x.value(prefix + column) == y.value(prefix + row))
                cell(row, column) = {cell(row + 1, column + 1).stepsLeft, LcsOperation::Equal};
            else if (right < down)
                cell(row, column) = {right + 1, LcsOperation::Remove};
            else
                cell(row, column) = {down + 1, LcsOperation::Add};
        }
    }

    std::vector steps(std::size_t(prefix), LcsOperation::Equal);
    for (qsizetype row = 0, column = 0; row < rows || column < columns;) {
        const LcsOperation step = steps.emplace_back(cell(row, column).operation);
        // Equal moves on in both lists, Remove only in x and Add only in y.
        row += step != LcsOperation::Remove;
        column += step != LcsOperation::Add;
    }
    // The loop above has already added one element of the suffix.
    steps.resize(steps.size() + std::size_t(suffix) - 1, LcsOperation::Equal);
    return steps;
}

class JsonDiffGenerator {
public:
    explicit JsonDiffGenerator(std::string_view identifier) : _identifier(identifier) {}

    // Only two objects or two lists are compared further inside. Other pairs are compared by their
    // JSON text, and if that differs the new value replaces the old.
    void compare(const Json& x, const Json& y, const QStringList& path) {
        const auto *xMembers = std::get_if<Json::Object>(&x.value), *yMembers = std::get_if<Json::Object>(&y.value);
        const auto *xElements = std::get_if<Json::List>(&x.value), *yElements = std::get_if<Json::List>(&y.value);
        if (xMembers && yMembers) return compareObjects(*xMembers, *yMembers, path);
        if (xElements && yElements) return compareLists(*xElements, *yElements, path);
        if (toJson(x) != toJson(y)) diffs.push_back({Diff::Replace, path, y});
    }

    std::vector<Diff> diffs;

private:
    // The map points into the members, which must outlive it. If a name occurs twice, the first
    // one counts.
    static auto byName(const Json::Object& members) {
        std::unordered_map<std::string_view, const Json*> values;
        for (const JsonMember& member : members)
            values.emplace(member.name, &member.value);
        return values;
    }

    void compareObjects(const Json::Object& x, const Json::Object& y, const QStringList& path) {
        const auto before = byName(x), after = byName(y);
        const auto pathOf = [&](const std::string& name) { return path + QStringList{QString::fromStdString(name)}; };
        // Changes and additions come in the order of y, removals after them in the order of x.
        for (const auto& [name, value] : y) {
            if (before.contains(name))
                compare(*before.at(name), value, pathOf(name));
            else
                diffs.push_back({Diff::Add, pathOf(name), value});
        }
        for (const auto& [name, value] : x)
            if (!after.contains(name)) diffs.push_back({Diff::Remove, pathOf(name), {}});
    }

    void compareLists(const Json::List& x, const Json::List& y, const QStringList& path) {
        const auto steps = editSteps(keysOf(x), keysOf(y));
        if (!steps) return diffs.push_back({Diff::Replace, path, Json{y}});
        const auto pathOf = [&](qsizetype index) { return path + QStringList{QString::number(index)}; };
        // All elements before the next one of y are already in place, so its index is also the index in the list that
        // is being patched.
        auto old = x.begin();
        qsizetype index = 0;
        for (const LcsOperation step : *steps) {
            // Equal keys need not mean equal elements: with an identifier only that member has
            // matched, so the rest is still compared.
            if (step == LcsOperation::Equal)
                compare(*old, y[std::size_t(index)], pathOf(index));
            else if (step == LcsOperation::Add)
                diffs.push_back({Diff::Add, pathOf(index), y[std::size_t(index)]});
            else if (endsWithAddAt(pathOf(index - 1)))
                diffs.back().Operation = Diff::Replace;
            else
                diffs.push_back({Diff::Remove, pathOf(index), {}});
            // After a removal the next old element moves up to the same index, so `index` stays.
            old += step != LcsOperation::Add;
            index += step != LcsOperation::Remove;
        }
    }

    // From [1,2,3] to [1,5,3] the 5 is added at 1, then the removal of 2 finds this step just
    // before its own index and makes it "replace /1 5". Comparing the whole path keeps additions
    // at other places from being mistaken for it.
    bool endsWithAddAt(const QStringList& path) const {
        return !diffs.empty() && diffs.back().Operation == Diff::Add && diffs.back().PathSegments == path;
    }

    QByteArrayList keysOf(const Json::List& elements) const {
        QByteArrayList keys;
        for (const Json& element : elements) {
            const Json* id = _identifier.empty() ? nullptr : element.find(_identifier);
            // The '#' keeps an identifier apart from a plain element with the same text: an id of
            // 1 gives "#1", the number 1 gives "1".
            keys << (id ? '#' + toJson(*id) : toJson(element));
        }
        return keys;
    }

    std::string_view _identifier;
};

}

QString Diff::Path() const {
    QString pointer;
    for (QString segment : PathSegments)
        pointer += '/' + segment.replace('~', "~0").replace('/', "~1");
    return pointer;
}

JsonDiff JsonDiff::Generate(const Json& a, const Json& b, std::string_view identifier) {
    JsonDiffGenerator generator(identifier);
    generator.compare(a, b, {});
    return {std::move(generator.diffs)};
}

}
