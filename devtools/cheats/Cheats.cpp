/*
 * Offers the cheats through keys and through buttons in the side menu, both driven by one table.
 * Every frame the key handler runs the rows whose keys are down, while the menu lists the labelled
 * rows and runs one by its label. Both check that cheats are enabled before they run anything. The
 * panel only tracks whether the buttons should be visible.
 */
#include "devtools/cheats/Cheats.h"

#include "devtools/cheats/CheatService.h"
#include "engine/input/Input.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <QKeySequence>

namespace Quillmere {

namespace {

// One way to trigger a cheat. A row may have a key, a label or both.
struct Cheat {
    // WhileHeld runs the cheat again in each frame, so the total depends on the frame rate.
    // OncePerPress runs it only in a frame in which the key went down.
    enum Repeat { WhileHeld, OncePerPress };

    QString label; ///< of its button, empty without one
    int key;
    // A plain function pointer is enough, because the arguments are part of the function that the
    // template below creates.
    void (*run)(CheatService&);
    Repeat repeat = WhileHeld;
};

// Rows with this value are skipped by Tick, and their buttons show an empty key text.
constexpr int NoKey = 0;

// Makes one function for each pair of method and arguments, all with the same signature. For
// example, cheat<&CheatService::AddDiamonds, 1000> calls service.AddDiamonds(1000). Methods with
// different parameters can thus share one table.
template<auto operation, auto... arguments>
void cheat(CheatService& service) {
    (service.*operation)(arguments...);
}

/// Keys that are down together act in this order. Amounts of money are single-precision numbers.
const Cheat allCheats[] = {
    {"", Qt::Key_1, cheat<&CheatService::AddMoneyToCurrentTown, 1e6f>},
    {"", Qt::Key_2, cheat<&CheatService::AddMoneyToCurrentTown, 1e9f>},
    {"", Qt::Key_3, cheat<&CheatService::AddMoneyToCurrentTown, 1e12f>},
    {"Money 1e15", Qt::Key_4, cheat<&CheatService::AddMoneyToCurrentTown, 1e15f>},
    {"", Qt::Key_5, cheat<&CheatService::AddMoneyToCurrentTown, 1e18f>},
    {"Money 1e21", Qt::Key_6, cheat<&CheatService::AddMoneyToCurrentTown, 1e21f>},
    {"", Qt::Key_7, cheat<&CheatService::AddMoneyToCurrentTown, 1e24f>},
    {"", Qt::Key_8, cheat<&CheatService::AddMoneyToCurrentTown, 1e27f>},
    {"", Qt::Key_9, cheat<&CheatService::AddMoneyToCurrentTown, 1e30f>},
    {"Workers", Qt::Key_W, cheat<&CheatService::AddWorkersToCurrentTown>},
    {"Town level", NoKey, cheat<&CheatService::AddLevelToCurrentTown>},
    {"1000 diamonds", Qt::Key_D, cheat<&CheatService::AddDiamonds, 1000>},
    {"", Qt::Key_R, cheat<&CheatService::RemoveCurrenciesExeptGloryAndBuildingmaterial>},
    {"Material", Qt::Key_B, cheat<&CheatService::AddBuildingMaterial>},
    {"Unblock all", Qt::Key_U, cheat<&CheatService::UnlockAllBlockables>, Cheat::OncePerPress},
    {"", Qt::Key_X, cheat<&CheatService::BlockAll>},
    {"Solve tutorial", Qt::Key_T, cheat<&CheatService::SolveTutorial>},
    {"Items", Qt::Key_I, cheat<&CheatService::AddInventoryItems>},
    {"10 blueprint parts", NoKey, cheat<&CheatService::AddBlueprints>},
    {"Wonder points", Qt::Key_Y, cheat<&CheatService::AddWonderPoints, 100>},
    {"Reset uses", Qt::Key_Backspace, cheat<&CheatService::ResetUses>},
    {"500 VIP points", NoKey, cheat<&CheatService::AddVIPPoints, 500>},
    {"No VIP points", NoKey, cheat<&CheatService::RemoveAllVIPPoints>},
    {"Unlock managers", NoKey, cheat<&CheatService::UnlockManagerForCurrentTown>},
    {"Warp 30 min", NoKey, cheat<&CheatService::TimeWarpRegionFor, 1800>},
    {"Warp 1 h", NoKey, cheat<&CheatService::TimeWarpRegionFor, 3600>},
    {"Warp 5 h", NoKey, cheat<&CheatService::TimeWarpRegionFor, 18'000>},
    {"Warp 24 h", NoKey, cheat<&CheatService::TimeWarpRegionFor, 86'400>},
    {"End boss run", NoKey, cheat<&CheatService::ResetBossTownTimerOfCurrentTown>},
    {"Reset boss rewards", NoKey, cheat<&CheatService::ResetBossTownRewards>},
    {"Unlock next region", NoKey, cheat<&CheatService::UnlockNextSetting>},
    {"Buy 10 levels", NoKey, cheat<&CheatService::AddLevelToSelectedProducer, 10>},
    {"Buy 100 levels", NoKey, cheat<&CheatService::AddLevelToSelectedProducer, 100>},
    {"Premium day", NoKey, cheat<&CheatService::AddDaysToPremium, 1>},
};

}

void CheatHandler::Tick() {
    if (!_cheats.CheatsEnabled()) return;
    const Presses& keys = _input.keys();
    // Doesn't stop at the first match, so several keys can act in one frame.
    for (const Cheat& row : allCheats) {
        if (row.key == NoKey) continue;
        // A key may go down and up again between two frames.
        if (keys.wentDown(row.key) || (row.repeat == Cheat::WhileHeld && keys.isHeld(row.key))) row.run(_cheats);
    }
}

// Gives the labelled rows in table order, even while cheats are disabled; press() is what refuses
// then.
QVariantList SideMainMenuCheatHandler::buttons() {
    QVariantList buttons;
    for (const Cheat& row : allCheats)
        if (!row.label.isEmpty())
            buttons << QVariantMap{{"label", row.label}, {"key", QKeySequence(row.key).toString()}};
    return buttons;
}

void SideMainMenuCheatHandler::press(const QString& label) {
    // The label is the only link between a button and its row. Labels must be unique, since the
    // first match runs, and an unknown label does nothing.
    const auto row = std::ranges::find(allCheats, label, &Cheat::label);
    if (_cheats->CheatsEnabled() && row != std::end(allCheats)) row->run(*_cheats);
}

// Must run before the first frame, which reads the kingdom through this pointer. The permission is
// copied, so a later change of the setting doesn't reach the panel.
void CheatPanel::Construct(KingdomDataRepository& kingdom, const CheatService& cheats) {
    _kingdom = &kingdom.Data();
    _allowCheats = cheats.CheatsEnabled();
}

void CheatPanel::frame(double) {
    const bool shown = _allowCheats && _kingdom->SideMenuOpen;
    // exchange() stores the new value and returns the old one, so the signal is sent only when the
    // visibility changes, not in every frame.
    if (std::exchange(_shown, shown) != shown) emit shownChanged();
}

// Registers the key handling alone; the menu's handler and the panel aren't set up here.
void installCheats(Container& game) {
    game.single<CheatService>();
    game.single<CheatHandler>().tick(&CheatHandler::Tick);
}

}
