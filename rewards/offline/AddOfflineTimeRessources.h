#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BossTownData;
class BossTownDataRepository;
class OfflineTimeService;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class TownData;
class TownTemplateRepository;

/// Pays the stored earnings to the open town: at once after a short absence, otherwise with a popup.
class AddOfflineTimeRessources : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town, OfflineTimeService& offlineTime, PopupCreationService& popups,
                   PopupHandler& popupHandler, const TownTemplateRepository& templates,
                   BossTownDataRepository& bossTowns);

signals:
    /// Emitted when the earnings were paid without a popup.
    void paid();

protected:
    INJECT(AddOfflineTimeRessources)
    void created() override;
    void started() override { check(); }

private:
    void check();
    bool isRunOver() const;
    Routine pay();

    TownData* _town = nullptr;
    const BossTownData* _bossTown = nullptr;
    OfflineTimeService* _offlineTime = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    static constexpr double addEarningsDelay = 3;
    Ref<PopupViewModel> _currentPopup;
};

}
