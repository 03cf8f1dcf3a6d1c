#pragma once

#include "ui/popups/PopupViewModel.h"

#include <QVariantList>

namespace Quillmere {

class BossTownData;
class BossTownService;
class ConfigService;
class CurrencyFormattingService;
struct RewardConfig;

/// The popup with all rewards of a boss town's run, by the levels that they need.
class BossTownRewardsPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    /// The entries. Each has a `level`, and either `rewards` or the next `region` to unlock. It is `claimable`,
    /// `claimed` or neither.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY entriesChanged)
    /// The level that unlocks the next region. Negative when there is none, or when it is already unlocked.
    Q_PROPERTY(int regionLevel MEMBER _regionLevel NOTIFY entriesChanged)
    /// The first that is not claimed yet.
    Q_PROPERTY(int nextEntry MEMBER _nextEntry NOTIFY entriesChanged)
public:
    void Construct(BossTownData& bossTown, const ConfigService& config, const BossTownService& service,
                   const CurrencyFormattingService& format);

    /// Claims an entry. Ignored before the town has reached its level, or when it was claimed before.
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
