#pragma once

#include "engine/scene/Component.h"
#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class BlockableService;
class MessagingService;
class ScreenPositionsRepository;
class SoundService;

/// A small panel that slides in at the edge of the screen, hides there again after a moment, and runs its action when
/// the player taps it. It exists as long as its request is listed.
class GameNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::GameNotification::Place place MEMBER _place NOTIFY placeChanged)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY constructed)
    Q_PROPERTY(QString textKey MEMBER _textKey NOTIFY constructed)
    /// The position among the visible panels.
    Q_PROPERTY(int position MEMBER _position NOTIFY positionChanged)
    /// False while the tutorial blocks its kind.
    Q_PROPERTY(bool interactable MEMBER _interactable NOTIFY interactableChanged)
    Q_PROPERTY(double displayTime MEMBER _displayTime)
    Q_PROPERTY(double animationDuration MEMBER _animationDuration)
    /// Whether the panel leaves after the first tap.
    Q_PROPERTY(bool destroyAfterActivation MEMBER _destroyAfterActivation)
    Q_PROPERTY(bool playShowAnimationAtStart MEMBER _playShowAnimationAtStart)
    /// Keeps the panel visible, so that it does not hide by itself.
    Q_PROPERTY(bool held MEMBER _held WRITE hold)
    Q_PROPERTY(QString sound MEMBER _sound)
public:
    enum Place {
        Out,    ///< beyond the edge
        Hidden, ///< only a strip is visible
        Shown,
    };
    Q_ENUM(Place)

    void Construct(const NotificationsData::Request& request, NotificationsData& notifications,
                   MessagingService& messages, SoundService& sounds, BlockableService* blocking,
                   ScreenPositionsRepository* positions);

    const NotificationsData::Request& GetNotificationData() const { return _request; }

    /// Called when the player taps the panel.
    Q_INVOKABLE void click();
    Q_INVOKABLE void show();
    /// Hides the panel except for a strip.
    Q_INVOKABLE void hide();
    void SetPosition(int position);
    /// Slides out, and is then destroyed.
    void Leave();

signals:
    void constructed();
    void placeChanged();
    void positionChanged();
    void interactableChanged();

protected:
    INJECT(GameNotification)
    void started() override;
    void frame(double seconds) override;

private:
    void setPlace(Place place);
    void hold(bool held);
    void checkBlocked();
    void SetScreenPosition() const;
    Routine vanish();

    NotificationsData::Request _request;
    NotificationsData* _notifications = nullptr;
    MessagingService* _messages = nullptr;
    SoundService* _sounds = nullptr;
    BlockableService* _blocking = nullptr;
    ScreenPositionsRepository* _positions = nullptr;
    QString _blockableID;
    QString _positionKey;

    QString _icon;
    QString _textKey;
    Place _place = Out;
    int _position = 0;
    double _displayTime = 2;
    double _animationDuration = 1;
    bool _destroyAfterActivation = false;
    bool _playShowAnimationAtStart = true;
    QString _sound;
    double _timer = 0;
    bool _interactable = true;
    bool _activated = false;
    bool _leaving = false;
    bool _held = false;
};

}
