#include "ui/notifications/GameNotification.h"

#include "core/blocking/BlockableService.h"
#include "core/blocking/GlobalBlockableID.h"
#include "core/blocking/TownBlockableID.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/sound/SoundService.h"

#include <QQuickItem>

namespace Quillmere {

namespace {

struct NotificationNames {
    ScreenPositionKey position;
    /// Empty for a kind that is never blocked.
    QString blockable = {};
};

const NotificationNames* namesOf(NotificationType type) {
    using Type = NotificationType;
    using Key = ScreenPositionKey;
    static const std::map<Type, NotificationNames> names{
        {Type::ActionEvent, {Key::ActionEventNotification, enumName(TownBlockableID::ActionEventNotification)}},
        {Type::LevelUp, {Key::LevelUpNotification, enumName(TownBlockableID::LevelUpNotification)}},
        {Type::Tutorial, {Key::TutorialNotification, enumName(GlobalBlockableID::TutorialNotification)}},
        {Type::VideoAdBonus,
         {Key::VideoAdProductionBonusNotification, enumName(GlobalBlockableID::AdBonusNotification)}},
        {Type::EventfulDays, {Key::EventfulDaysNotification}},
        {Type::BossTown, {Key::BossTownNotification}},
        {Type::BossTownReward, {Key::BossTownRewardNotification}},
    };
    const auto found = names.find(type);
    return found == names.end() ? nullptr : &found->second;
}

}

void GameNotification::Construct(const NotificationsData::Request& request, NotificationsData& notifications,
                                 MessagingService& messages, SoundService& sounds, BlockableService* blocking,
                                 ScreenPositionsRepository* positions) {
    _request = request;
    _notifications = &notifications;
    _messages = &messages;
    _sounds = &sounds;
    _blocking = blocking;
    _positions = positions;
    if (const NotificationNames* names = namesOf(request->Type)) {
        _blockableID = names->blockable;
        _positionKey = enumName(names->position);
    }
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
    checkBlocked();
    SetScreenPosition();
    if (_timer <= 0 || _held) return;
    _timer -= seconds;
    if (_timer > 0) return;
    if (_destroyAfterActivation && _activated)
        _notifications->RemoveDisplayRequestedNotification(_request);
    else
        setPlace(Hidden);
}

void GameNotification::checkBlocked() {
    const bool isBlocked = _blocking && !_blockableID.isEmpty() && _blocking->IsBlockableIDBlocked(_blockableID);
    if (std::exchange(_interactable, !isBlocked) == isBlocked) emit interactableChanged();
}

/// Registers the position of its left end, which is always visible.
void GameNotification::SetScreenPosition() const {
    const auto* panel = qobject_cast<QQuickItem*>(object());
    if (!panel || !_positions || _positionKey.isEmpty()) return;
    _positions->AddPosition(_positionKey, QVector2D(panel->mapToScene(QPointF(panel->height(), panel->height()) / 2)));
}

void GameNotification::click() {
    if (_leaving || !_interactable) return;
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

void GameNotification::hold(bool held) {
    if (std::exchange(_held, held) != held) held ? show() : hide();
}

void GameNotification::show() {
    if (_leaving) return;
    setPlace(Shown);
    _timer = _displayTime;
}

Routine GameNotification::vanish() {
    co_await seconds(_animationDuration);
    stage().frames().destroy(object());
}

}
