/*
 * Mirrors the player's alias for QML and passes the player's choices back to the view model.
 * Construct must run before enabled, which rebuilds the portrait wheel, fills empty choices and
 * publishes the result. A choice is written to the view model alone, whose PropertyChanged event
 * then calls show to refresh the mirrored fields.
 */
#include "online/alias/AliasViewControl.h"

#include "core/cheats/CheatSettings.h"
#include "engine/data/EnumNames.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/alias/PortraitDatabase.h"
#include "state/ConfigService.h"
#include "state/features/UnlockedDataService.h"

namespace Quillmere {

namespace {

/// Takes the number's remainder for a place on the wheel, and leaves the rest of the number for the next wheel.
QString takeFrom(const QStringList& values, quint64& number) {
    if (values.isEmpty()) return {};
    const quint64 size = values.size();
    // The exchange hands back the old number for the remainder, while number becomes the quotient.
    // With 23 and wheels of 4 and 3 values, the first wheel gets index 3 and leaves 5, the second
    // gets index 2 and leaves 1.
    return values[qsizetype(std::exchange(number, number / size) % size)];
}

}

void AliasViewControl::Construct(PlayerAliasViewModel& alias, const ConfigService& config,
                                 const PortraitDatabase& portraits, const UnlockedDataService& unlocked,
                                 const CheatSettings* cheats, const BackendUser* account) {
    _alias = &alias;
    _database = &portraits;
    _unlocked = &unlocked;
    _account = account;
    _names = config.WheelNames();
    _surnames = config.WheelSurnames();
    _offersRetiredKind = cheats && cheats->CheatsEnabled;
    alias.PropertyChanged.add(*this, [this](ObservableObject&, const QString&) { show(); });
}

void AliasViewControl::enabled() {
    _portraits.clear();
    for (const PortraitData& portrait : _database->Portraits)
        if (portrait.AutomaticallyUnlocked || _unlocked->IsUnlocked(portrait.Id)) _portraits << portrait.Id;
    fillMissing();
    // Setters called by fillMissing lead to show, but an alias that is already complete sets
    // nothing and needs this call.
    show();
    emit wheelsChanged();
}

/// Turns the wheels on which nothing was chosen to a place that follows from the account's id, a number. So players who
/// leave them as they are still differ.
void AliasViewControl::fillMissing() {
    // Without an account, or with an id that is not a number, this is 0 and picks the first value
    // of each wheel.
    quint64 number = _account ? _account->UserId.get().toULongLong() : 0;
    // All three are taken even if a wheel is already set, so one choice does not shift the places
    // of the others.
    const QString portrait = takeFrom(_portraits, number), name = takeFrom(_names, number),
                  surname = takeFrom(_surnames, number);
    // An id that the database does not know counts as missing too, not just an empty one.
    if (!_database->Find(_alias->ImageName())) _alias->SetImageName(portrait);
    if (_alias->NamePrefixId().isEmpty()) _alias->SetNamePrefixId(name);
    if (_alias->NamePostfixId().isEmpty()) _alias->SetNamePostfixId(surname);
}

void AliasViewControl::chooseName(const QString& id) {
    _alias->SetNamePrefixId(id);
    wheelTurned();
}

void AliasViewControl::chooseSurname(const QString& id) {
    _alias->SetNamePostfixId(id);
    wheelTurned();
}

void AliasViewControl::choosePortrait(const QString& id) {
    _alias->SetImageName(id);
    wheelTurned();
}

void AliasViewControl::wheelTurned() {
    if (_alias->AliasType() == AliasType::None) _alias->SetAliasType(AliasType::Wheel);
}

void AliasViewControl::use(AliasType type) {
    if (type == _alias->AliasType()) return;
    Log::info((type == AliasType::GooglePlus ? "Google" : enumName(type)) + " is Active");
    _alias->SetAliasType(type);
}

void AliasViewControl::giveUp(AliasType type) {
    if (type == _alias->AliasType()) use(AliasType::Wheel);
}

void AliasViewControl::show() {
    _name = _alias->NamePrefixId();
    _surname = _alias->NamePostfixId();
    _portrait = _alias->ImageName();
    _aliasType = _alias->AliasType();
    emit aliasChanged();
}

}
