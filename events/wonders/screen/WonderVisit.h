#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class Wonder;
class WonderRepository;
class WonderService;
class WonderViewModel;

/// Runs while the wonder screen is shown: marks it as visited, updates the current season, and shows the reward popups
/// of finished seasons one after the other.
class WonderVisit : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(WonderRepository& wonders, WonderService& service, WonderViewModel& viewModel,
                   PopupCreationService& popups, PopupHandler& popupHandler);

protected:
    INJECT(WonderVisit)
    void enabled() override { start(visit()); }

private:
    Routine visit();
    bool isRewardDue(const Wonder& wonder) const;
    Async<bool> offerReward(int seasonID);

    WonderRepository* _wonders = nullptr;
    WonderService* _service = nullptr;
    WonderViewModel* _viewModel = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    Ref<PopupViewModel> _popup;
};

}
