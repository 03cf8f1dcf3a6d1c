#pragma once

#include "engine/scene/Component.h"
#include "ui/lists/ListRows.h"

#include <QSet>

namespace Quillmere {

/// A long list whose values come from a slow source, a page at a time. `PagedList.qml` shows it.
/// It loads anew whenever it is enabled, and asks for the next page before the view reaches the end.
class VerticalAsyncScroller : public Component {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A derived list says where its values come from.")
    Q_PROPERTY(int loadBufferSize MEMBER _loadBufferSize)
    /// The next page is asked for when the view is this many rows from the end.
    Q_PROPERTY(int rowsAhead MEMBER _rowsAhead)
    /// How far the view is from the beginning of the list. The look sets it.
    Q_PROPERTY(double offset MEMBER _offset NOTIFY offsetChanged)
    Q_PROPERTY(QAbstractItemModel* rows READ rows CONSTANT)
    /// Whether the first page is still loading.
    Q_PROPERTY(bool loading READ isLoading NOTIFY stateChanged)
    Q_PROPERTY(bool empty READ isEmpty NOTIFY stateChanged)
    /// The source has no more values.
    Q_PROPERTY(bool ended MEMBER _ended NOTIFY stateChanged)
public:
    QAbstractItemModel* rows() { return &_rows; }
    const QVariantList& Values() const { return _rows.values(); }
    double Offset() const { return _offset; }
    bool isLoading() const { return Values().isEmpty() && !_ended; }
    bool isEmpty() const { return Values().isEmpty() && _ended; }

    /// Drops all values and a pending answer, and requests the first page.
    Q_INVOKABLE void Reload();
    /// Brings the view back to the beginning.
    Q_INVOKABLE void Redraw() { emit redrawn(); }
    /// A view that was scrolled away keeps its rows in place, unless `forceRedraw` is set.
    void AddInBeginning(const QVariant& value, bool forceRedraw);

signals:
    void offsetChanged();
    void stateChanged();
    void redrawn();

protected:
    /// Loads up to `number` values from `startIndex` on; an empty answer ends the list. After an exception it is called
    /// again.
    virtual Async<QVariantList> LoadItems(int startIndex, int number) = 0;
    /// Only the first of several values with the same identity is listed. Values with an empty identity are always
    /// listed.
    virtual QString identityOf(const QVariant&) const { return {}; }

    void enabled() override { Reload(); }
    void disabled() override { clear(); }

private:
    void clear();
    Routine load();
    Async<QVariantList> nextPage();
    bool admit(const QVariant& value);

    ListRows _rows;
    QSet<QString> _identities;
    RoutineHandle _loading;
    int _loadBufferSize = 100;
    int _rowsAhead = 40;
    int _initialLoadId = 0;
    double _offset = 0;
    bool _ended = false;
};

}
