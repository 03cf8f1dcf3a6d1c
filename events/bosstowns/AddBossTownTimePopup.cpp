#include "events/bosstowns/AddBossTownTimePopup.h"

#include "core/templates/FeatureTemplates.h"
#include "engine/data/EnumNames.h"
#include "events/bosstowns/BossTownService.h"
#include "state/ConfigService.h"
#include "state/features/BossTownData.h"
#include "ui/popups/PopupCreationService.h"

#include <cmath>

namespace Quillmere {

void AddBossTownTimePopup::Construct(BossTownData& bossTown, const ConfigService& config,
                                     const BossTownService& service, const BossTownTemplates& templates) {
    _bossTown = &bossTown;
    _service = &service;
    _trackingId = "BuyBossTime_" + enumName(bossTown.BossTownType);
    _seconds = config.BossTownAdditionalTimeInSeconds();
    _textKey = templates.GetTemplateOf(bossTown.BossTownType).AddBossTownTimePopupDescriptionLocalisationKey;
    _hours = QString::number(std::floor(_seconds / 3600));
    _costs = std::floor(config.BossTownCostsToAddTime());
    bossTown.Active.observe(this, &AddBossTownTimePopup::closeAfterRun);
    emit changed();
}

void AddBossTownTimePopup::closeAfterRun() {
    if (!_bossTown->Active) StartOutAnimation();
}

void AddBossTownTimePopup::take() {
    _service->AddBossTownTime(*_bossTown, _seconds);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateAddBossTownTimePopup(BossTownData& bossTown) {
    return make("AddBossTownTimePopupLook.qml", bossTown);
}

}
