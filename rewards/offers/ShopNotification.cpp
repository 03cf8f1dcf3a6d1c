/*
 * Shows a notification for a limited time, either for the selected producer or for the start
 * package. Both ways in lead to show(), which restarts the countdown, and frame() hides the
 * notification when the time is up or a press lands outside it.
 */
#include "rewards/offers/ShopNotification.h"

#include "engine/input/Input.h"
#include "production/views/SelectedProducer.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void ShopNotification::Construct(TownData& town, const Input& input) {
    _town = &town;
    _input = &input;
}

void ShopNotification::offer(ContentType type, QQuickItem* button) {
    const ProducerData* producer = selectedProducer(*_town);
    if (!producer) return;
    // Set before show(), whose signal announces the new content.
    _producer = producer->ProducerTypeID;
    show(type, button);
}

void ShopNotification::toggle(QQuickItem* button) { _displayed ? hide() : show(ShopStartPackage, button); }

void ShopNotification::show(ContentType type, QQuickItem* button) {
    _type = type;
    _triggerButton = button;
    _displayed = true;
    _remainingTime = _displayTime;
    emit changed();
}

void ShopNotification::hide() {
    if (std::exchange(_displayed, false)) emit changed();
}

bool ShopNotification::isPressedOutside() const {
    const auto isOutside = [this](QVector2D point) {
        const auto holds = [&](const QQuickItem* item) {
            // An item that is not set holds no point. contains() expects the item's own
            // coordinates, hence the mapping from the scene.
            return item && item->contains(item->mapFromScene(point.toPointF()));
        };
        // The trigger button counts as inside. Otherwise a press on it would hide the
        // notification, and the toggle that follows would show it again.
        return !holds(_panel) && !holds(_triggerButton);
    };
    // A fresh mouse press decides alone; touches are looked at only without one.
    if (_input->mouseButtons().wentDown(Qt::LeftButton)) return isOutside(_input->mousePosition());
    return std::ranges::any_of(_input->touches(), [&](const Touch& touch) {
        return touch.phase == Touch::Phase::Began && isOutside(touch.position);
    });
}

void ShopNotification::frame(double seconds) {
    if (!_displayed) return;
    _remainingTime -= seconds;
    if (_remainingTime <= 0 || isPressedOutside()) hide();
}

}
