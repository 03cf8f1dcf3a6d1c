#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

class ConfigRepository;
class DataFolder;
class HttpClient;
struct TallowbyConfig;

/// Loads the newest texts from the translation service for the localizer, and stores them on the device.
class TranslationModule : public IModule, public Listener {
public:
    struct Settings {
        QString url; ///< of the service, without a path
    };

    TranslationModule(const Settings& settings, const TallowbyConfig& maker, ConfigRepository& configuration,
                      Localizer& localizer, HttpClient& http, const DataFolder& folder, ModuleManager& modules,
                      Routines& routines);
    ~TranslationModule() override;

    /// Registers itself as soon as the version of the texts is known.
    void Initialize();
    void OnRegister() override;

    /// Whether the service doesn't answer, or not validly. The player can then retry.
    bool IsInMaintenance() const { return _inMaintenance; }
    void Retry() { setInMaintenance(false); }
    Event<> OnMaintenanceChanged;

private:
    struct Texts;

    void registerWhenVersionIsKnown();
    Routine load();
    /// Requests a path from the service, and parses the answer by `read`. Repeats this until there is a valid answer.
    template<class Read>
    Async<std::invoke_result_t<Read, QByteArray>> ask(QString path, Read read);
    Texts heldTexts() const;
    void setInMaintenance(bool inMaintenance);

    const Settings& _settings;
    const TallowbyConfig& _maker;
    ConfigRepository& _configuration;
    Localizer& _localizer;
    HttpClient& _http;
    const DataFolder& _folder;
    ModuleManager& _modules;
    bool _inMaintenance = false;
    RoutineOwner _routines;
};

}
