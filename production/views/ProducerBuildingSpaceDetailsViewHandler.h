#pragma once

#include "production/views/ProducerDetailsViewHandler.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;
class ProductionChainPathService;

/// The panel of a building space, where a producer can be built.
class ProducerBuildingSpaceDetailsViewHandler : public ProducerDetailsViewHandler {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const ProducerTemplateRepository& templates,
                   const ProducerUpgradeService& upgrades, const CurrencyFormattingService& format,
                   const ProductionChainPathService& paths, PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void build();

protected:
    INJECT(ProducerBuildingSpaceDetailsViewHandler)
    bool suits(const ProducerData& producer) const override;
    void addDataObserver() override;

private:
    void onOutputLevelChange();
    void showWhatToBuildFirst() const;

    const ProductionChainPathService* _paths = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
};

}
