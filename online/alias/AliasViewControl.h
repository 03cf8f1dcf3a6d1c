#pragma once

#include "core/kinds/AliasType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class BackendUser;
class ConfigService;
class PlayerAliasViewModel;
class UnlockedDataService;
struct CheatSettings;
struct PortraitDatabase;

/// Lets the player put an alias together on three wheels, and choose which kind of alias others see.
class AliasViewControl : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The values of the wheels: keys of texts, and the ids of the unlocked portraits.
    Q_PROPERTY(QStringList names MEMBER _names NOTIFY wheelsChanged)
    Q_PROPERTY(QStringList surnames MEMBER _surnames NOTIFY wheelsChanged)
    Q_PROPERTY(QStringList portraits MEMBER _portraits NOTIFY wheelsChanged)
    Q_PROPERTY(bool offersRetiredKind MEMBER _offersRetiredKind NOTIFY wheelsChanged)
    Q_PROPERTY(QString name MEMBER _name NOTIFY aliasChanged)
    Q_PROPERTY(QString surname MEMBER _surname NOTIFY aliasChanged)
    Q_PROPERTY(QString portrait MEMBER _portrait NOTIFY aliasChanged)
    Q_PROPERTY(Quillmere::AliasType aliasType MEMBER _aliasType NOTIFY aliasChanged)
public:
    void Construct(PlayerAliasViewModel& alias, const ConfigService& config, const PortraitDatabase& portraits,
                   const UnlockedDataService& unlocked, const CheatSettings* cheats, const BackendUser* account);

    // When a player without an alias turns a wheel, the wheel alias becomes the alias in use.
    Q_INVOKABLE void chooseName(const QString& id);
    Q_INVOKABLE void chooseSurname(const QString& id);
    Q_INVOKABLE void choosePortrait(const QString& id);

    Q_INVOKABLE void use(Quillmere::AliasType type);
    /// Stops using the alias of a network from which the player has signed out.
    Q_INVOKABLE void giveUp(Quillmere::AliasType type);

signals:
    void wheelsChanged();
    void aliasChanged();

protected:
    INJECT(AliasViewControl)
    void enabled() override;

private:
    void fillMissing();
    void wheelTurned();
    void show();

    PlayerAliasViewModel* _alias = nullptr;
    const PortraitDatabase* _database = nullptr;
    const UnlockedDataService* _unlocked = nullptr;
    const BackendUser* _account = nullptr;
    QStringList _names, _surnames, _portraits;
    QString _name, _surname, _portrait;
    AliasType _aliasType = AliasType::None;
    bool _offersRetiredKind = false;
};

}
