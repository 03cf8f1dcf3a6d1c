#pragma once

#include "engine/scene/Component.h"
#include "state/features/DailyBonusData.h"

class QQuickItem;

namespace Quillmere {

class DailyBonusMenuCardElement;

/// Lists the player's cards on the item on which it stands: the monthly one first, and finished ones last.
class DailyBonusCardMenuElementContainer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The look of one card.
    Q_PROPERTY(QString element MEMBER _element)
public:
    void Construct(DailyBonusDataRepository& dailyBonus) { _dailyBonus = &dailyBonus.Data(); }

protected:
    INJECT(DailyBonusCardMenuElementContainer)
    void created() override;
    void started() override { update(); }

private:
    struct Element {
        DailyBonusData::Card card;
        Ref<DailyBonusMenuCardElement> view;
    };

    void update();
    void follow(DailyBonusCardData& card);
    DailyBonusData::Cards cardsInOrder() const;
    QQuickItem& elementOf(const DailyBonusData::Card& card);

    DailyBonusData* _dailyBonus = nullptr;
    QString _element = "DailyBonusCardElement.qml";
    std::vector<Element> _elements;
};

}
