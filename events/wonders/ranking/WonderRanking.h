#pragma once

#include "ui/lists/VerticalAsyncScroller.h"

namespace Quillmere {

class Localizer;
class SeasonBackend;
class WonderService;
class WonderViewModel;
struct Rank;

/// One player in the ranking.
struct WonderRankingItemArgs {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(qint64 rank MEMBER Rank)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(int kingdomLevel MEMBER KingdomLevel)
    Q_PROPERTY(int buildingMaterial MEMBER BuildingMaterial)
    Q_PROPERTY(QString imageKey MEMBER ImageKey)
    Q_PROPERTY(bool isMyRanking MEMBER IsMyRanking)
    Q_PROPERTY(int colours READ colours)
public:
    /// The rank; 1 is the first place.
    qint64 Rank = 1;
    QString Name;
    int KingdomLevel = 0;
    int BuildingMaterial = 0;
    /// The id of a portrait, or the address of a picture.
    QString ImageKey;
    bool IsMyRanking = false;

    /// The index of the row's RankColours.
    int colours() const { return int(Rank <= 3 ? Rank - 1 : 3 + Rank % 2); }
    bool operator==(const WonderRankingItemArgs&) const = default;
};

/// The donations of all players in the selected season, best first, and the player's own place.
class WonderRanking : public VerticalAsyncScroller {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::WonderRankingItemArgs mine MEMBER _mine NOTIFY mineChanged)
public:
    void Construct(SeasonBackend& backend, WonderViewModel& viewModel, WonderService& service,
                   const Localizer& localizer);

    /// The player's own entry. Its material is empty until the first donation.
    const WonderRankingItemArgs& Mine() const { return _mine; }

signals:
    void mineChanged();

protected:
    INJECT(WonderRanking)
    void created() override;
    Async<QVariantList> LoadItems(int startIndex, int number) override;

private:
    Routine LoadMyInfo(int seasonID);
    WonderRankingItemArgs CreateRankingArgsFromResponse(const Rank& record, qint64 position) const;
    void setMine(const WonderRankingItemArgs& mine);

    SeasonBackend* _backend = nullptr;
    WonderViewModel* _viewModel = nullptr;
    WonderService* _service = nullptr;
    const Localizer* _localizer = nullptr;
    WonderRankingItemArgs _mine;
};

}
