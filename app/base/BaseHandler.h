#pragma once

#include "core/kinds/RegionName.h"
#include "engine/scene/Component.h"
#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class BackActionService;
class KeyInputHandler;
class KingdomCreationService;
class KingdomData;
class KingdomDataRepository;
class KingdomDataService;
class KingdomNavigationHandler;
class MessagingService;
class SceneLoadingService;
class TownNavigationHandler;
class TutorialService;

/// Turns the saved game into the running world, then opens the view that was left last.
class BaseHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Scenes that stay loaded under every view.
    Q_PROPERTY(QList<int> baseScenes MEMBER _baseScenes)
    /// The item for popups, which lies above all views.
    Q_PROPERTY(QObject* popupPlace MEMBER _popupPlace)
    /// Whether something covers the whole game. The back key must then close nothing below it.
    Q_PROPERTY(bool covered MEMBER _covered)
public:
    void Construct(KingdomDataRepository& kingdom, KingdomCreationService& creation, KingdomDataService& kingdomService,
                   SceneLoadingService& scenes, TownNavigationHandler& towns, KingdomNavigationHandler& map,
                   TutorialService& tutorials, MessagingService& messages, KeyInputHandler& keys,
                   BackActionService& backActions);

protected:
    INJECT(BaseHandler)
    void started() override;

private:
    void resolveNavigation() const;
    SceneLoadingOperations firstView() const;

    /// The region and the town that a new game opens.
    static constexpr RegionName startRegion = RegionName::GrasRegion;
    static constexpr auto startTown = "GrasSettingTown1";
    QList<int> _baseScenes; ///< of GeneralSceneName
    QObject* _popupPlace = nullptr;
    bool _covered = false;

    KingdomData* _kingdom = nullptr;
    KingdomDataService* _kingdomService = nullptr;
    SceneLoadingService* _scenes = nullptr;
    TownNavigationHandler* _towns = nullptr;
    KingdomNavigationHandler* _map = nullptr;
    MessagingService* _messages = nullptr;
};

}
