#pragma once

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// A popup in which an advisor explains why something doesn't work, or what comes later.
class AdvisorPopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString advice MEMBER _advice NOTIFY adviceChanged)
public:
    /// The kinds of advice. Their names lead to the looks and texts.
    enum class ConstructionOption {
        Unset = 0,
        KingdomLevelDescription = 1,
        KingdomViewLocked = 2,
        NotEnoughBuldingMaterial = 3,
        NotEnoughWorkersForRetraining = 4,
        IncreaseVIPLevelForMoreUses = 5,
        NotEnoughProductionForTimeWarp = 6,
        NotEnoughWorkersForDistribution = 7,
        NotEnoughMoneyForMultiBuild = 8,
        UseInTownHall = 9,
        DragonIslandTeaser = 10,
        IslandSettingTeaser = 11,
        NoManagerInDragonBossTown = 12,
        NoManagerInTropicalSettingBossTown = 13,
        CredentialsWrong = 14,
        ChooseAliasChat = 21,
        ChooseAlias = 20,
    };
    Q_ENUM(ConstructionOption)

    struct ConstructionData {
        ConstructionOption Option;
    };

    void Construct(const ConstructionData& data) {
        _advice = enumName(data.Option);
        emit adviceChanged();
    }

signals:
    void adviceChanged();

protected:
    INJECT(AdvisorPopupViewModel)
    QString subject() const override { return _advice; }

private:
    QString _advice;
};

}
