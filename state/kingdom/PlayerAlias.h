#pragma once

#include "core/kinds/AliasType.h"
#include "core/kinds/SocialKey.h"
#include "core/observable/Observable.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

/// The profile of a social network, as it was when the player chose it for an alias.
struct SocialDefault {
    QString Name;
    QString ImageUrl;
    Quillmere::SocialKey SocialKey = Quillmere::SocialKey::Facebook;

    void describe(Members& members) {
        members("_name", Name);
        members("_imageUrl", ImageUrl);
        members("_socialKey", SocialKey);
    }
};

/// The name and picture under which other players see this one.
class PlayerAlias : public ObservableObject {
public:
    static constexpr auto SerializationKey = "PlayerAlias";
    static constexpr RecordLayout Layout{"PlayerAlias", 1};
    struct PropertyNames {
        static inline const QString AliasType = QStringLiteral("AliasType");
        static inline const QString SocialDefault = QStringLiteral("SocialDefault");
    };

    PlayerAlias() {
        AddObservableOption(PropertyNames::AliasType);
        AddObservableOption(PropertyNames::SocialDefault);
    }

    /// The id of a picture that ships with the game.
    QString ChosenWheelImageName;
    /// The keys of the texts that make up the name.
    QString ChosenWheelPrefixId;
    QString ChosenWheelPostfixId;

    Quillmere::AliasType AliasType() const { return _aliasType; }
    const std::optional<Quillmere::SocialDefault>& SocialDefault() const { return _socialDefault; }
    /// Notifies the observers even when the type stays the same, for the social profile may have changed.
    void SetAliasType(Quillmere::AliasType type) {
        _aliasType = type;
        notifyObservers(PropertyNames::AliasType);
    }
    void SetSocialDefault(const std::optional<Quillmere::SocialDefault>& profile) {
        _socialDefault = profile;
        notifyObservers(PropertyNames::SocialDefault);
    }

    void describe(Members& members) {
        members("_chosenWheelImageName", ChosenWheelImageName);
        members("_chosenWheelPrefixId", ChosenWheelPrefixId);
        members("_chosenWheelPostfixId", ChosenWheelPostfixId);
        members("_aliasType", _aliasType);
        members("_socialDefault", _socialDefault);
    }

private:
    Quillmere::AliasType _aliasType = Quillmere::AliasType::None;
    std::optional<Quillmere::SocialDefault> _socialDefault;
};

class PlayerAliasRepository : public GenericDataRepository<PlayerAlias> {
public:
    explicit PlayerAliasRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, PlayerAlias::SerializationKey) {}
};

}
