#include "ui/lists/ListRows.h"

namespace Quillmere {

void ListRows::append(const QVariantList& values) {
    if (values.isEmpty()) return;
    beginInsertRows({}, rowCount(), rowCount() + int(values.size()) - 1);
    _values += values;
    endInsertRows();
}

void ListRows::prepend(const QVariant& value) {
    beginInsertRows({}, 0, 0);
    _values.prepend(value);
    ++_furthestShown;
    endInsertRows();
}

void ListRows::clear() {
    beginResetModel();
    _values.clear();
    _furthestShown = -1;
    endResetModel();
}

QVariant ListRows::data(const QModelIndex& index, int) const {
    _furthestShown = std::max(_furthestShown, index.row());
    return _values.value(index.row());
}

}
