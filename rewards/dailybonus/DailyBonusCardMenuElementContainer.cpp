#include "rewards/dailybonus/DailyBonusCardMenuElementContainer.h"

#include "engine/scene/Stage.h"
#include "rewards/dailybonus/DailyBonusCard.h"
#include "rewards/dailybonus/DailyBonusService.h"

namespace Quillmere {

void DailyBonusCardMenuElementContainer::created() {
    using Options = DailyBonusData::ObservableOptions;
    for (const QString& option :
         {Options::MonthlyDailyBonusCard, Options::BoughtDailyBonusCardAdded, Options::BoughtDailyBonusCardRemoved})
        _dailyBonus->addObserver(option, this, &DailyBonusCardMenuElementContainer::update);
}

DailyBonusData::Cards DailyBonusCardMenuElementContainer::cardsInOrder() const {
    DailyBonusData::Cards cards = _dailyBonus->BoughtDailyBonusCards();
    if (const DailyBonusData::Card monthly = _dailyBonus->MonthlyDailyBonusCard) cards.insert(cards.begin(), monthly);
    std::ranges::stable_partition(cards, [](const auto& card) { return !DailyBonusService::IsOver(*card); });
    return cards;
}

void DailyBonusCardMenuElementContainer::update() {
    const DailyBonusData::Cards cards = cardsInOrder();
    std::erase_if(_elements, [&](const Element& element) {
        if (std::ranges::count(cards, element.card)) return false;
        if (element.view) stage().frames().destroy(element.view->object());
        return true;
    });
    const QQuickItem* former = nullptr;
    for (const DailyBonusData::Card& card : cards) {
        QQuickItem& element = elementOf(card);
        if (former) element.stackAfter(former);
        former = &element;
    }
}

QQuickItem& DailyBonusCardMenuElementContainer::elementOf(const DailyBonusData::Card& card) {
    auto found = std::ranges::find(_elements, card, &Element::card);
    if (found == _elements.end()) {
        auto& view = create<DailyBonusMenuCardElement>(container(), _element, object(), DailyBonusData::Card(card));
        found = _elements.insert(found, {card, &view});
        follow(*card);
    }
    return *qobject_cast<QQuickItem*>(found->view->object());
}

void DailyBonusCardMenuElementContainer::follow(DailyBonusCardData& card) {
    card.RewardsClaimedAmount.observe(this, &DailyBonusCardMenuElementContainer::update);
    card.Expired.observe(this, &DailyBonusCardMenuElementContainer::update);
}

}
