#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/SwipeDetector.h"
#include "ui/views/ViewKind.h"

namespace Quillmere {

class BackActionService;
class BlockableService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;
class SoundService;
class ViewService;

/// The menu that slides in from the side and opens all screens. Its look contains the entries.
class SideMenu : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool open MEMBER _menuOpen NOTIFY openChanged)
    Q_PROPERTY(QString sound MEMBER _sound)
public:
    void Construct(MessagingService& messages, BlockableService& blockables, KingdomDataRepository& kingdom,
                   BackActionService& backActions, SoundService& sounds, ViewService& views);

    /// Opens or closes the menu; called by its button.
    Q_INVOKABLE void toggle();
    /// A swipe to the right opens the menu, to the left closes it.
    Q_INVOKABLE void swipe(Quillmere::SwipeDetector::SwipeDirection direction);
    /// Opens a full-screen view in place of the present one.
    Q_INVOKABLE void show(Quillmere::ViewKind view);
    Q_INVOKABLE void close() { setOpen(false); }

signals:
    void openChanged();

protected:
    INJECT(SideMenu)
    void started() override;

private:
    bool isBlocked() const;
    void setOpen(bool open);

    MessagingService* _messages = nullptr;
    BlockableService* _blockables = nullptr;
    KingdomData* _kingdom = nullptr;
    BackActionService* _backActions = nullptr;
    SoundService* _sounds = nullptr;
    ViewService* _views = nullptr;
    QString _sound = "popup-open";
    bool _menuOpen = false;
};

}
