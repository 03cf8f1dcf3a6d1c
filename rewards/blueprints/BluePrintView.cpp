/*
 * Turns the state of one blueprint into the properties of a card and passes the player's actions
 * back. Set binds the card: listen subscribes to the blueprint's events, describe fills what
 * follows from its configuration, and refresh derives what changes in play. Later events come back
 * through refresh, which starts tick while an assembly runs. assemble, pay and claim change no
 * member here; the card follows through the events.
 */
#include "rewards/blueprints/BluePrintView.h"

#include "production/formatting/TimeFormattingService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/blueprints/ProducerBluePrintService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

#include <QFile>

namespace Quillmere {

namespace {

// QFile reads resources under ":/", while a QUrl needs "qrc:/". Sprite 7 with "old" is therefore
// looked up as a path ending in "7-old.png" and returned with "qrc" in front.
QUrl cardPicture(int sprite, const char* age) {
    const QString file = QStringLiteral(":/Fernhallow/content/pictures/blueprints/%1-%2.png").arg(sprite).arg(age);
    return QFile::exists(file) ? QUrl("qrc" + file) : QUrl();
}

// The first match wins: a claimed blueprint is Claimed whatever else holds, and the assembly is
// looked at only once the blueprint is complete.
BluePrintView::Phase phaseOf(const BluePrint& bluePrint) {
    if (bluePrint.IsClaimed()) return BluePrintView::Claimed;
    if (!bluePrint.IsComplete()) return BluePrintView::Collecting;
    if (bluePrint.IsAssembled()) return BluePrintView::Assembled;
    return bluePrint.IsAssembling() ? BluePrintView::Assembling : BluePrintView::Complete;
}

}

void BluePrintView::Construct(const BluePrintService& bluePrints, const ProducerBluePrintService& producers,
                              const TimeFormattingService& format, PopupCreationService& popups,
                              PopupHandler& popupHandler) {
    _producers = &producers;
    _format = &format;
    _popups = &popups;
    _popupHandler = &popupHandler;
    if (BluePrint* bluePrint = bluePrints.FindByID(_id)) Set(*bluePrint);
}

void BluePrintView::Set(BluePrint& bluePrint) {
    _bluePrint = &bluePrint;
    listen();
    describe();
    refresh();
}

void BluePrintView::listen() {
    // Drops earlier subscriptions, so that a second Set does not leave the card listening twice.
    stopListening();
    const auto refreshing = [this](auto&&...) { refresh(); };
    _bluePrint->OnUnlock.add(*this, refreshing);
    _bluePrint->OnAssemble.add(*this, refreshing);
    _bluePrint->OnFinish.add(*this, refreshing);
    _bluePrint->OnClaim.add(*this, [this](BluePrint&) {
        // Refreshing first lets the handlers of claimed read the new phase.
        refresh();
        if (isActive()) emit claimed();
    });
}

void BluePrintView::describe() {
    const BluePrintConfig& config = _bluePrint->Config;
    _oldPicture = cardPicture(config.sprite, "old");
    _newPicture = cardPicture(config.sprite, "new");
    _producerType = int(_producers->TradeOf(*_bluePrint));
    _partCount = int(config.parts.size());
    _bonus.clear();
    if (const auto level = _producers->GetVisualUpgradeLevel(*_bluePrint))
        _bonus = {QString::number(*level), QString::number(config.producerBoost)};
    emit described();
}

void BluePrintView::refresh() {
    stopRoutines();
    // enabled can come here while no blueprint is set.
    if (!_bluePrint) return;
    _phase = phaseOf(*_bluePrint);
    _foundParts.clear();
    _newParts.clear();
    for (const int part : _phase == Claimed ? std::vector<int>() : _bluePrint->FoundParts()) {
        _foundParts << part;
        if (_bluePrint->IsNewPart(part)) _newParts << part;
    }
    emit refreshed();
    if (_phase == Assembling) start(tick());
}

Routine BluePrintView::tick() {
    while (_bluePrint->IsAssembling()) {
        // With 30 seconds left of 120 the progress is 1 - 30 / 120 = 0.75. With a configured time
        // of 0 the divisor becomes 30 as well, which gives 0.
        const double left = totalSeconds(_bluePrint->RemainingAssembleDuration());
        // The configured time may have been shortened, even to 0, since the assembly started.
        _progress = 1 - left / std::max<double>(_bluePrint->Config.timeToAssemble, left);
        _timeLeft = _format->FormatTime(left, true);
        emit ticked();
        co_await seconds(0.5);
    }
    // The loop has ended because IsAssembling is false, so this refresh finds another phase and
    // starts no new tick.
    refresh();
}

void BluePrintView::turn() {
    _showBack = !_showBack;
    emit turned();
}

void BluePrintView::assemble() {
    if (_bluePrint) _bluePrint->Assemble();
}

void BluePrintView::pay() {
    if (!_bluePrint || !_bluePrint->IsAssembling()) return;
    _popupHandler->RequestDisplayPopup(_popups->CreateFinishBlueprintAssemblyPopup(*_bluePrint, &BluePrint::Finish));
}

void BluePrintView::claim() {
    if (_bluePrint) _bluePrint->Claim();
}

}
