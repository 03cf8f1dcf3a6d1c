#include "ui/lists/VerticalAsyncScroller.h"

#include "engine/device/Log.h"

namespace Quillmere {

namespace {

constexpr double firstRetrySeconds = 1;
constexpr double longestRetrySeconds = 30;
/// The largest offset at which a view counts as being at the beginning of the list.
constexpr double offsetOfBeginning = 40;

}

void VerticalAsyncScroller::Reload() {
    clear();
    ++_initialLoadId;
    _loading = start(load());
}

void VerticalAsyncScroller::AddInBeginning(const QVariant& value, bool forceRedraw) {
    if (!admit(value)) return;
    const bool follows = forceRedraw || _offset < offsetOfBeginning;
    _rows.prepend(value);
    emit stateChanged();
    if (follows) Redraw();
}

void VerticalAsyncScroller::clear() {
    _loading.stop();
    _rows.clear();
    _identities.clear();
    _ended = false;
    emit stateChanged();
}

Routine VerticalAsyncScroller::load() {
    while (!_ended) {
        QVariantList page = co_await nextPage();
        page.removeIf([this](const QVariant& value) { return !admit(value); });
        _ended = page.isEmpty();
        _rows.append(page);
        emit stateChanged();
        co_await until([this] { return _ended || _rows.furthestShown() + _rowsAhead >= _rows.rowCount(); });
    }
}

Async<QVariantList> VerticalAsyncScroller::nextPage() {
    for (double pause = firstRetrySeconds;; pause = std::min(2 * pause, longestRetrySeconds)) {
        try {
            co_return co_await LoadItems(_rows.rowCount(), _loadBufferSize);
        } catch (const std::exception&) {
            if (Values().isEmpty()) Log::error(QStringLiteral("Initial Load failed %1").arg(_initialLoadId));
        }
        co_await realSeconds(pause);
    }
}

bool VerticalAsyncScroller::admit(const QVariant& value) {
    const QString identity = identityOf(value);
    if (_identities.contains(identity)) return false;
    if (!identity.isEmpty()) _identities.insert(identity);
    return true;
}

}
