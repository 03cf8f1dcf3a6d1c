#pragma once

#include "events/wonders/model/Wonder.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class DataSaveHandler;
class RewardService;
class WonderRepository;

/// Shows how the player did in a season that is over, and pays for it once. Closing it collects, too.
class WonderRewardPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int grade MEMBER _grade NOTIFY changed)
    /// 1 is the first place.
    Q_PROPERTY(QString place MEMBER _place NOTIFY changed)
    Q_PROPERTY(QString endDate MEMBER _endDate NOTIFY changed)
    /// The WonderRewardEntry of the player's rank, if there is one.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY changed)
    Q_PROPERTY(bool collected MEMBER _collected NOTIFY collectedChanged)
public:
    struct ConstructionData {
        WonderSeasonPtr Season;
        /// 0 is the first place.
        int Rank;
    };

    void Construct(const ConstructionData& data, WonderRepository& wonders, RewardService& rewards,
                   const CurrencyFormattingService& format, DataSaveHandler& saver);

    Q_INVOKABLE void collect();
    void close() override;

signals:
    void changed();
    void collectedChanged();
    /// These RewardDisplays are to fly. The look closes the popup when they have.
    void paid(const QVariantList& rewards);

protected:
    INJECT(WonderRewardPopup)

private:
    Wonder* _wonder = nullptr;
    RewardService* _rewards = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    DataSaveHandler* _saver = nullptr;
    int _seasonID = 0;
    RewardConfig _reward;

    int _grade = 0;
    QString _place, _endDate;
    QVariantList _entries;
    bool _collected = false;
};

}
