#pragma once

#include "state/kingdom/PlayerAlias.h"

namespace Quillmere {

class Localizer;
struct SocialProfile;

/// The name and the picture by which other players know this one. Every setter notifies, also of the same value.
class PlayerAliasViewModel : public ObservableObject {
public:
    struct PropertyNames {
        static inline const QString AliasType = QStringLiteral("AliasType");
        static inline const QString PrefixNameId = QStringLiteral("PrefixNameId");
        static inline const QString PostfixNameId = QStringLiteral("PostfixNameId");
        static inline const QString ImageName = QStringLiteral("ImageName");
        static inline const QString PlayerName = QStringLiteral("PlayerName");
        static inline const QString ImageKey = QStringLiteral("ImageKey");
    };

    PlayerAliasViewModel(PlayerAliasRepository& alias, const Localizer& localizer, const SocialProfile& socialProfile);

    Event<Quillmere::AliasType> OnAliasTypeChanged;

    Quillmere::AliasType AliasType() const { return _alias.AliasType(); }
    /// Choosing the social network also stores its current profile, for later runs without a sign-in.
    void SetAliasType(Quillmere::AliasType type);

    // The values of the three wheels, even when another kind of alias is in use.
    const QString& NamePrefixId() const { return _alias.ChosenWheelPrefixId; }
    const QString& NamePostfixId() const { return _alias.ChosenWheelPostfixId; }
    const QString& ImageName() const { return _alias.ChosenWheelImageName; }
    void SetNamePrefixId(const QString& id);
    void SetNamePostfixId(const QString& id);
    void SetImageName(const QString& id);

    /// The player's name in the language of the game.
    QString PlayerName() const;
    /// The name that is sent: each reader translates the two keys of a wheel alias.
    QString BackendUserName() const;
    /// The picture that is sent: the id of a portrait or an address. Empty without an alias.
    QString ImageKey() const;
    /// The picture key to show to the player; without an alias that of the wheel.
    QString Image() const;

private:
    SocialDefault socialAlias() const;

    PlayerAlias& _alias;
    const Localizer& _localizer;
    const SocialProfile& _socialProfile;
};

}
