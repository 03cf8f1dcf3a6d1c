#include "online/alias/AliasViewControl.h"

#include "core/cheats/CheatSettings.h"
#include "engine/data/EnumNames.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/alias/PortraitDatabase.h"
#include "state/ConfigService.h"
#include "state/features/UnlockedDataService.h"

namespace Quillmere {

namespace {

/// The value that a wheel shows when none has been chosen.
QString middleOf(const QStringList& values) { return values.value((values.size() - 1) / 2); }

}

void AliasViewControl::Construct(PlayerAliasViewModel& alias, const ConfigService& config,
                                 const PortraitDatabase& portraits, const UnlockedDataService& unlocked,
                                 const CheatSettings* cheats) {
    _alias = &alias;
    _database = &portraits;
    _unlocked = &unlocked;
    _names = config.WheelNames();
    _surnames = config.WheelSurnames();
    _offersRetiredKind = cheats && cheats->CheatsEnabled;
    alias.PropertyChanged.add(*this, [this](ObservableObject&, const QString&) { show(); });
}

void AliasViewControl::enabled() {
    _portraits.clear();
    for (const PortraitData& portrait : _database->Portraits)
        if (portrait.AutomaticallyUnlocked || _unlocked->IsUnlocked(portrait.Id)) _portraits << portrait.Id;
    if (!_database->Find(_alias->ImageName())) _alias->SetImageName(middleOf(_portraits));
    if (_alias->NamePrefixId().isEmpty()) _alias->SetNamePrefixId(middleOf(_names));
    if (_alias->NamePostfixId().isEmpty()) _alias->SetNamePostfixId(middleOf(_surnames));
    show();
    emit wheelsChanged();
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
