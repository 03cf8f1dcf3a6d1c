#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class NavigationService;
class PlayerAliasViewModel;
class PopupCreationService;
class PopupHandler;

/// Lies over the composer while the player has no alias, and leads to the account screen.
class ChatBlockedWonderButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool blocks MEMBER _blocks NOTIFY blocksChanged)
public:
    void Construct(PlayerAliasViewModel& alias, NavigationService& navigation, PopupCreationService& popups,
                   PopupHandler& popupHandler);

    Q_INVOKABLE void click();

signals:
    void blocksChanged();

protected:
    INJECT(ChatBlockedWonderButton)
    void started() override;

private:
    PlayerAliasViewModel* _alias = nullptr;
    NavigationService* _navigation = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    bool _blocks = true;
};

}
