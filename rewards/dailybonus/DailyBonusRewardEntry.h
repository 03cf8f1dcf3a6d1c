#pragma once

#include "engine/scene/Component.h"
#include "state/features/DailyBonusData.h"

#include <QVariantList>

namespace Quillmere {

class CurrencyFormattingService;
class DailyBonusService;
class PopupCreationService;
class PopupHandler;
struct CheatSettings;
struct DailyBonusCardTemplate;

/// The reward of one day on a card. A tap claims it when its day has come, and otherwise offers to buy it earlier. A
/// hidden reward must be unwrapped by some taps first.
class DailyBonusRewardEntry : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int index MEMBER _index)

    Q_PROPERTY(QVariantList rewards MEMBER _rewards NOTIFY constructed)
    /// The size of the reward, from 1 for small to 3 for large.
    Q_PROPERTY(int size MEMBER _size NOTIFY constructed)
    Q_PROPERTY(Quillmere::DailyBonusRewardEntry::State state MEMBER _state NOTIFY stateChanged)
    Q_PROPERTY(bool hidden MEMBER _hidden NOTIFY stateChanged)
    Q_PROPERTY(int scratches MEMBER _scratches NOTIFY scratched)
    /// The part of the day that is left until it can be claimed.
    Q_PROPERTY(double waiting MEMBER _waiting NOTIFY waitingChanged)
public:
    enum State {
        Later,
        Unreachable, ///< the card expires before
        Waiting,     ///< the next reward, which cannot be claimed today
        Claimable,
        Claimed,
    };
    Q_ENUM(State)

    void Construct(const DailyBonusData::Card& card, const DailyBonusCardTemplate& layout,
                   const DailyBonusService& service, PopupCreationService& popups, PopupHandler& popupHandler,
                   const CurrencyFormattingService& format, const CheatSettings* cheats);

    Q_INVOKABLE void tap();

signals:
    void constructed();
    void stateChanged();
    void waitingChanged();
    void scratched();
    void claimed();

protected:
    INJECT(DailyBonusRewardEntry)
    void started() override { frame(0); }
    void frame(double seconds) override;

private:
    State state() const;
    bool isHidden() const;
    bool isForSale() const;
    void scratch();
    void claim();

    DailyBonusData::Card _card;
    const DailyBonusService* _service = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    const CheatSettings* _cheats = nullptr;

    int _index = 0;
    static constexpr int giftStages = 2; ///< taps until only the last paper is left
    QVariantList _rewards;
    int _size = 1;
    State _state = Later;
    bool _hidden = false;
    int _scratches = 0;
    double _waiting = 0;
};

}
