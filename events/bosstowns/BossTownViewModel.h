#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BossTownData;
class BossTownService;
class KingdomDataRepository;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class TimeFormattingService;
class TownData;
struct BossTownTemplates;

/// The state of a boss town's run, for looks. The town is that of the popup or view in which it stands, or the one that
/// the look names.
class BossTownViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString locationID MEMBER _locationID)
    /// Whether this is a boss town.
    Q_PROPERTY(bool present MEMBER _present NOTIFY changed)
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY changed)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY changed)
    /// The key of the text after a reset.
    Q_PROPERTY(QString resetKey MEMBER _resetKey NOTIFY changed)
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
    Q_PROPERTY(int highestLevel MEMBER _highestLevel NOTIFY changed)
    Q_PROPERTY(int rewardsToClaim MEMBER _rewardsToClaim NOTIFY changed)
    /// Whether the next region has been won. It is unlocked after the run, at the latest.
    Q_PROPERTY(bool regionWaits MEMBER _regionWaits NOTIFY changed)
    /// The percentage of its income that a neighbour loses at most when the town starts over.
    Q_PROPERTY(int neighboursLoss MEMBER _neighboursLoss NOTIFY changed)
    /// The remaining time of the run, or the duration of the next one.
    Q_PROPERTY(QString time MEMBER _time NOTIFY timeChanged)
    Q_PROPERTY(double timeLeft MEMBER _timeLeft NOTIFY timeChanged)
public:
    void Construct(BossTownData* given, TownData* openTown, const BossTownService& bossTowns,
                   KingdomDataRepository& kingdom, const BossTownTemplates& templates,
                   const TimeFormattingService& format, PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void openRewards();
    Q_INVOKABLE void openExtraTime();

signals:
    void changed();
    void timeChanged();

protected:
    INJECT(BossTownViewModel)
    void created() override;
    void enabled() override;

private:
    BossTownData* find() const;
    void update();
    Routine countDown();
    void showTime(double seconds, double share);

    BossTownData* _record = nullptr;
    TownData* _openTown = nullptr;
    const BossTownService* _bossTowns = nullptr;
    KingdomDataRepository* _kingdom = nullptr;
    const BossTownTemplates* _templates = nullptr;
    const TimeFormattingService* _format = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;

    QString _locationID;
    bool _present = false;
    QString _nameKey;
    QString _icon;
    QString _resetKey;
    int _level = 0;
    int _highestLevel = 0;
    int _rewardsToClaim = 0;
    bool _regionWaits = false;
    int _neighboursLoss = 0;
    QString _time;
    double _timeLeft = 1; ///< share of the run
};

}
