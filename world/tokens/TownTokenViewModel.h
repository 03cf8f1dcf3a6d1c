#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Ref.h"
#include "state/towns/ISelectableObject.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class PopupCreationService;
class RegionTownsService;
class RegionTownViewModelBlockableService;
class SoundService;
class TimeFormattingService;
class TownData;
class UnlockConditionsTemplateRepository;

/// One of the tokens that can stand at a town's place on the map of the kingdom. A tap performs the action that is
/// possible there.
class TownTokenViewModel : public Component, public ISelectableObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
public:
    /// The services that every token uses.
    struct Services {
        Services(RegionTownsService& towns, const ConfigService& config, KingdomDataRepository& kingdom,
                 const RegionTownViewModelBlockableService& blocking,
                 const UnlockConditionsTemplateRepository& unlockConditions, const TimeFormattingService& time,
                 PopupCreationService& popups, PopupHandler& popupHandler, SoundService* sound)
            : towns(towns),
              config(config),
              kingdom(kingdom),
              blocking(blocking),
              unlockConditions(unlockConditions),
              time(time),
              popups(popups),
              popupHandler(popupHandler),
              sound(sound) {}

        RegionTownsService& towns;
        const ConfigService& config;
        KingdomDataRepository& kingdom;
        const RegionTownViewModelBlockableService& blocking;
        const UnlockConditionsTemplateRepository& unlockConditions;
        const TimeFormattingService& time;
        PopupCreationService& popups;
        PopupHandler& popupHandler;
        SoundService* sound;
    };

    virtual void SetTownData(TownData& town) { _town = &town; }
    void Hide() { show(false); }
    void Show() { show(true); }

    void OnSelection() override;
    QString GetSelectableID() const override;

    /// Acts like a tap on the token, but without its sound, for buttons that have their own.
    Q_INVOKABLE void tap();

signals:
    void shownChanged();
    void tapped();

protected:
    void setServices(const Services& services) { _services = &services; }
    const Services& services() const { return *_services; }
    TownData& town() const { return *_town; }

    /// Performs the action of a tap, unless the tutorial blocks it.
    virtual void act() = 0;

    void open(PopupViewModel& popup) const { services().popupHandler.RequestDisplayPopup(popup); }

private:
    void show(bool shown);

    const Services* _services = nullptr;
    TownData* _town = nullptr;
    bool _shown = false;
};

}
