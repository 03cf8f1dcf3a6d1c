#pragma once

#include "engine/scene/Component.h"
#include "ui/lists/ListRows.h"

namespace Quillmere {

/// A short list from which the player picks. A view shows `rows`, and a row's button calls `select(index)`.
class SceneList : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QAbstractItemModel* rows READ rows CONSTANT)
public:
    QAbstractItemModel* rows() { return &_rows; }

    void Add(const QVariantList& values) { _rows.append(values); }
    void Clear() { _rows.clear(); }
    int Count() const { return _rows.rowCount(); }
    QVariant Child(int position) const { return _rows.values().value(position); }

    Q_INVOKABLE void select(int position) {
        if (position >= 0 && position < Count()) emit selected(Child(position));
    }

signals:
    void selected(const QVariant& value);

protected:
    INJECT(SceneList)

private:
    ListRows _rows;
};

}
