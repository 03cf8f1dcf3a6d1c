/*
 * Keeps the three wheel choices and the alias type in the stored PlayerAlias, and derives names
 * and pictures from them on each call. Setters write first and notify afterwards, so observers
 * that read back get the new value. They also announce the derived properties: a new name key
 * changes PlayerName, a new portrait changes ImageKey. For Facebook, the current profile takes
 * precedence over the stored one.
 */
#include "online/alias/PlayerAliasViewModel.h"

#include "online/social/SocialConnectsService.h"
#include "online/social/SocialProfile.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

PlayerAliasViewModel::PlayerAliasViewModel(PlayerAliasRepository& alias, const Localizer& localizer,
                                           const SocialProfile& socialProfile)
    : _alias(alias.Data()), _localizer(localizer), _socialProfile(socialProfile) {
    using Names = PropertyNames;
    // Holds every name that the setters pass to notifyObservers, so a new property needs its entry
    // here too.
    for (const QString& name : {Names::AliasType, Names::PrefixNameId, Names::PostfixNameId, Names::ImageName,
                                Names::PlayerName, Names::ImageKey})
        AddObservableOption(name);
}

void PlayerAliasViewModel::SetAliasType(Quillmere::AliasType type) {
    _alias.SetAliasType(type);
    // Listeners of this event run before the social profile is stored, the observers below after
    // it.
    OnAliasTypeChanged(type);
    if (type == AliasType::Facebook)
        _alias.SetSocialDefault(SocialDefault{_socialProfile.Name, _socialProfile.ImageURL});
    notifyObservers(PropertyNames::AliasType);
    notifyObservers(PropertyNames::PlayerName);
    notifyObservers(PropertyNames::ImageKey);
}

void PlayerAliasViewModel::SetNamePrefixId(const QString& id) {
    _alias.ChosenWheelPrefixId = id;
    notifyObservers(PropertyNames::PrefixNameId);
    notifyObservers(PropertyNames::PlayerName);
}

void PlayerAliasViewModel::SetNamePostfixId(const QString& id) {
    _alias.ChosenWheelPostfixId = id;
    notifyObservers(PropertyNames::PostfixNameId);
    notifyObservers(PropertyNames::PlayerName);
}

void PlayerAliasViewModel::SetImageName(const QString& id) {
    _alias.ChosenWheelImageName = id;
    notifyObservers(PropertyNames::ImageName);
    notifyObservers(PropertyNames::ImageKey);
}

QString PlayerAliasViewModel::PlayerName() const {
    switch (AliasType()) {
    case AliasType::Facebook:
        return socialAlias().Name;
    case AliasType::Wheel:
        return _localizer.Localize(NamePrefixId()) + " " + _localizer.Localize(NamePostfixId());
    // Covers None and also types without a name source here, such as GooglePlus.
    default:
        return _localizer.Localize("alias.nameunknown");
    }
}

QString PlayerAliasViewModel::BackendUserName() const {
    switch (AliasType()) {
    case AliasType::Wheel:
        // Gives both keys in one text, such as account.wheel.names.1;account.wheel.surnames.9.
        return SocialConnectsService::GetBackendnameFromWheelname(NamePrefixId(), NamePostfixId());
    case AliasType::None:
        Log::error("Can't create backendname.");
        return {};
    default:
        return PlayerName();
    }
}

QString PlayerAliasViewModel::ImageKey() const {
    return AliasType() == AliasType::Facebook || AliasType() == AliasType::Wheel ? Image() : QString();
}

QString PlayerAliasViewModel::Image() const {
    return AliasType() == AliasType::Facebook ? socialAlias().ImageUrl : ImageName();
}

/// The profile of the current sign-in, or else the stored one.
SocialDefault PlayerAliasViewModel::socialAlias() const {
    SocialDefault alias = _alias.SocialDefault().value_or(SocialDefault());
    // Name and address fall back separately: a current name without an address is combined with
    // the stored address.
    if (!_socialProfile.Name.isEmpty()) alias.Name = _socialProfile.Name;
    if (!_socialProfile.ImageURL.isEmpty()) alias.ImageUrl = _socialProfile.ImageURL;
    return alias;
}

}
