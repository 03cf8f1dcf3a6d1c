#include "ui/notifications/GameNotification.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/scene/Stage.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

void GameNotification::Construct(const NotificationsData::Request& request, NotificationsData& notifications,
                                 MessagingService& messages, SoundService& sounds) {
    _request = request;
    _notifications = &notifications;
    _messages = &messages;
    _sounds = &sounds;
    _icon = request->Icon;
    _textKey = request->TextKey;
    emit constructed();
}

void GameNotification::started() {
    if (!_playShowAnimationAtStart) return setPlace(Hidden);
    show();
    _sounds->PlayInstancedSound(_sound);
}

void GameNotification::frame(double seconds) {
    if (_timer <= 0) return;
    _timer -= seconds;
    if (_timer > 0) return;
    if (_destroyAfterActivation && _activated)
        _notifications->RemoveDisplayRequestedNotification(_request);
    else
        setPlace(Hidden);
}

void GameNotification::click() {
    if (_leaving) return;
    show();
    _activated = true;
    _messages->Broadcast(GeneralEvents::NotificationActivated, *this);
    if (_request->Activate) _request->Activate();
    _sounds->PlayInstancedSound(_sound);
}

void GameNotification::hide() {
    _timer = 0;
    if (!_leaving) setPlace(Hidden);
}

void GameNotification::SetPosition(int position) {
    if (std::exchange(_position, position) != position) emit positionChanged();
}

void GameNotification::Leave() {
    if (std::exchange(_leaving, true)) return;
    _timer = 0;
    setPlace(Out);
    start(vanish());
}

void GameNotification::setPlace(Place place) {
    if (std::exchange(_place, place) != place) emit placeChanged();
}

void GameNotification::show() {
    setPlace(Shown);
    _timer = _displayTime;
}

Routine GameNotification::vanish() {
    co_await seconds(_animationDuration);
    stage().frames().destroy(object());
}

}
