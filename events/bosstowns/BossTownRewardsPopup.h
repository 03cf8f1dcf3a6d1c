#pragma once

#include "ui/popups/PopupViewModel.h"

#include <QVariantList>

namespace Quillmere {

class BossTownData;
class BossTownService;
class ConfigService;
class CurrencyFormattingService;
struct RewardConfig;

/// Lists what a boss town pays in a run, by the levels that it must reach for it.
class BossTownRewardsPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    /// Each has a `level` and `rewards`, or is the way to the next `region`. They are `claimable`, `claimed` or
    /// neither.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY entriesChanged)
    /// Opens the next region. Negative when there is none, or when it is open.
    Q_PROPERTY(int regionLevel MEMBER _regionLevel NOTIFY entriesChanged)
    /// The first that is not claimed yet.
    Q_PROPERTY(int nextEntry MEMBER _nextEntry NOTIFY entriesChanged)
public:
    void Construct(BossTownData& bossTown, const ConfigService& config, const BossTownService& service,
                   const CurrencyFormattingService& format);

    /// Nothing happens before the town has reached the level, or when that was claimed already.
    Q_INVOKABLE void claim(int entry);

signals:
    void entriesChanged();

protected:
    INJECT(BossTownRewardsPopup)

private:
    struct Entry {
        int level;
        const RewardConfig* reward = nullptr; ///< none for the region
        bool repeats = false;
    };
    std::vector<Entry> sortedEntries() const;
    void update();
    bool isClaimed(const Entry& entry) const;
    bool isClaimable(const Entry& entry) const;

    BossTownData* _bossTown = nullptr;
    const ConfigService* _config = nullptr;
    const BossTownService* _service = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    QVariantList _entries;
    int _regionLevel = -1;
    int _nextEntry = 0;
};

}
