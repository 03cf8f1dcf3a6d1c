#pragma once

#include "state/features/DailyBonusData.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class DailyBonusService;
class PopupCreationService;
class PopupHandler;
class TimeFormattingService;

/// The view of one card with all its rewards.
class DailyBonusCard : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int days MEMBER _days NOTIFY constructed)
public:
    void Construct(const DailyBonusData::Card& card);

signals:
    void constructed();

protected:
    INJECT(DailyBonusCard)

private:
    int _days = 0;
};

/// The state of a card, for looks.
class DailyBonusCardStatus : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool monthly MEMBER _monthly NOTIFY changed)
    Q_PROPERTY(bool claimable MEMBER _claimable NOTIFY changed)
    Q_PROPERTY(bool completed MEMBER _completed NOTIFY changed)
    Q_PROPERTY(bool expired MEMBER _expired NOTIFY changed)
    Q_PROPERTY(int claimed MEMBER _claimed NOTIFY changed)
    Q_PROPERTY(int days MEMBER _days NOTIFY changed)
    /// The time until the card expires.
    Q_PROPERTY(QString timeLeft MEMBER _timeLeft NOTIFY timeLeftChanged)
public:
    void Construct(const DailyBonusData::Card& card, const TimeFormattingService& format);

signals:
    void changed();
    void timeLeftChanged();

protected:
    INJECT(DailyBonusCardStatus)
    void created() override;
    void started() override { frame(0); }
    void frame(double seconds) override;

private:
    void update();

    DailyBonusData::Card _card;
    const TimeFormattingService* _format = nullptr;
    bool _monthly = false;
    bool _claimable = false;
    bool _completed = false;
    bool _expired = false;
    int _claimed = 0;
    int _days = 0;
    QString _timeLeft;
};

/// A card in the list of all cards. Its opened view closes when this entry is removed.
class DailyBonusMenuCardElement : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const DailyBonusData::Card& card, DailyBonusDataRepository& dailyBonus,
                   const DailyBonusService& service, PopupCreationService& popups, PopupHandler& popupHandler);

    const DailyBonusData::Card& CardData() const { return _card; }

    /// Opens the card's view. Ignored for a card without further rewards.
    Q_INVOKABLE void open();
    Q_INVOKABLE void remove();

protected:
    INJECT(DailyBonusMenuCardElement)
    void tornDown() override;

private:
    DailyBonusData::Card _card;
    DailyBonusData* _dailyBonus = nullptr;
    const DailyBonusService* _service = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    Ref<PopupViewModel> _currentCard;
};

}
