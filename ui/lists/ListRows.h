#pragma once

#include <QAbstractListModel>

namespace Quillmere {

/// The values of a list, for a view. A row's look declares `required property var value`.
class ListRows : public QAbstractListModel {
public:
    const QVariantList& values() const { return _values; }
    /// The highest index that a view has asked for, or -1.
    int furthestShown() const { return _furthestShown; }

    void append(const QVariantList& values);
    void prepend(const QVariant& value);
    void clear();

    int rowCount(const QModelIndex& = {}) const override { return int(_values.size()); }
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "value"}}; }

private:
    QVariantList _values;
    mutable int _furthestShown = -1;
};

}
