#pragma once

#include "core/kinds/UsageType.h"
#include "devtools/simulation/Diary.h"
#include "devtools/simulation/Gatherer.h"
#include "devtools/simulation/Lessons.h"
#include "devtools/simulation/Milestones.h"

#include <map>

namespace Quillmere {

class ProducerData;
struct ManagerPlan;

/// The visits of a player, and how cleverly they are used.
struct Habits {
    QString name;
    std::vector<double> visits; ///< hours of the day
    double minutes;
    double minutesOfFirstVisit;
    double tapsPerSecond;
    /// Whether the player buys the level that raises production most for its price, and not just the cheapest one.
    bool clever;
};

/// Follows the tutorial, builds what can be built, staffs it, buys levels, taps in between, plays action events, looks
/// after every town once a visit and founds the cheapest town in reach. Has managers do what would take many taps, and
/// leaves levels that change little to them.
class SimulatedPlayer {
public:
    SimulatedPlayer(SimulatedGame& game, Habits habits);

    void live(int days);
    const Milestones& milestones() const { return _milestones; }
    const std::vector<DiaryPage>& diary() const { return _diary; }

private:
    enum class Kind { Level, Worker };
    struct Offer {
        ProducerData* producer;
        double price;
        double growth = 0; ///< the share by which it raises the town's production
    };
    using Offers = std::vector<Offer>;

    void visit(double seconds);
    void openTown(TownData& town);
    void act();
    void playEvent();
    void hireManagers();
    static UsageType usageOf(Kind kind);
    /// Whether the town has a manager for such levels who can be asked again today.
    bool hasManager(Kind kind) const;
    /// Returns whether one of the managers had enough to do.
    bool askManagers();
    bool agree(const ManagerPlan& plan, Kind kind);
    void pass(double seconds);
    void tapFor(double seconds);

    void learn();
    bool hire();
    /// Buys an output level, or says in how many seconds the wished one can be paid.
    double spend();
    void buy(const Offer& offer, Kind kind);
    void countPurchase();
    void noteBuildings(int before);
    double growth(const Offer& offer, Kind kind);
    void rank(Offers& offers, Kind kind);
    Offers plots() const;

    void lookAtMap();
    TownData* cheapestSite() const;
    void playBossTown();

    void noteLevels(const TownData& town);
    void reach(const QString& milestone);
    /// Counts something new for the diary.
    void meetFirst() { ++_diary.back().firsts; }
    void closePage();
    QString nameOf(const TownData& town) const;

    SimulatedGame& _game;
    const Habits _habits;
    Lessons _lessons;
    Gatherer _gatherer;
    std::vector<DiaryPage> _diary;
    Milestones _milestones;
    OrderedMap<QString, QString> _texts;

    double _played = 0;
    double _busy = 0; ///< seconds until the player can do something else
    double _taps = 0; ///< the taps that are due, also parts of one
    double _lookedAtMap = 0;
    double _askedManagers = 0; ///< when the managers of the open town were last asked
    ProducerData* _selected = nullptr;
    ProducerType _hint = ProducerType::Undefined;
    Offers _levels;             ///< the best first; empty when they must be ranked anew
    bool _leavesLevels = false; ///< the town could pay for some, but the manager who builds will see to them
    std::map<const TownData*, double> _visited;
    std::vector<TownData*> _toVisit;
};

}
