/*
 * Brings the localizer the texts that belong to the highest configuration version. Once that
 * version is known the module registers itself, and OnRegister starts load. This asks the service
 * for the date of the last change, compares it with the date of the held texts, downloads others
 * if needed, and passes the result to the localizer and the cache file. Both requests go through
 * ask, which stays in maintenance after a fault until Retry is called.
 */
#include "ui/texts/TranslationModule.h"

#include "core/configuration/ConfigRepository.h"
#include "core/configuration/TallowbyConfig.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/events/Guard.h"
#include "engine/network/HttpClient.h"
#include "engine/storage/Folder.h"

#include <limits>

namespace Quillmere {

namespace {

const QString cacheName = "translationData.txt";

// An empty date stands for "no date known". The time zone fields are carried along, but seconds()
// does not use them.
struct LastMod {
    QString date;
    QString timezone;
    QString timezone_type;
    DESCRIBE(date, timezone, timezone_type)

    /// The date as the service represents it: seconds since 1970 in 32 bits, or the smallest number without a date.
    qint64 seconds() const {
        using Limits = std::numeric_limits<qint32>;
        const QDateTime moment = QDateTime::fromString(date, Qt::ISODate);
        if (!moment.isValid()) return Limits::min();
        // The clamp keeps late dates within 32 bits: one in 2040 gives 2147483647.
        return std::clamp<qint64>(moment.toSecsSinceEpoch(), Limits::min(), Limits::max());
    }
};

struct TranslationVersion {
    QString version;
    bool active = false;
    LastMod last_translation_modification;
    DESCRIBE(version, active, last_translation_modification)
};

}

// Downloads and the cache file share this layout, so read checks both.
struct TranslationModule::Texts {
    Localizer::Languages content;
    LastMod last_modified;
    QString used_branches;
    QString lastLanguageCode;
    DESCRIBE(content, last_modified, used_branches, lastLanguageCode)

    static Texts read(const QByteArray& json) {
        auto texts = fromJson<Texts>(json);
        // As a JsonError, missing English is a fault to ask, which then waits for a retry, and a
        // reason for heldTexts to drop the cache.
        if (!texts.content.contains(Localizer::FallbackLanguage))
            throw JsonError("The fallbackLanguage is not set on the server!");
        return texts;
    }
};

TranslationModule::TranslationModule(const Settings& settings, const TallowbyConfig& maker,
                                     ConfigRepository& configuration, Localizer& localizer, HttpClient& http,
                                     const DataFolder& folder, ModuleManager& modules, Routines& routines)
    : _settings(settings),
      _maker(maker),
      _configuration(configuration),
      _localizer(localizer),
      _http(http),
      _folder(folder),
      _modules(modules),
      _routines(routines) {}

TranslationModule::~TranslationModule() {
    // The module may go before it was registered, or while another one is, and must not remove
    // that one.
    if (_modules.GetModule<TranslationModule>() == this) _modules.UnregisterModule<TranslationModule>();
}

void TranslationModule::Initialize() {
    // The version may be known already, in which case no event would come. Hence the direct call
    // after subscribing.
    _configuration.OnMaxConfigVersionChanged.add(this, &TranslationModule::registerWhenVersionIsKnown);
    registerWhenVersionIsKnown();
}

void TranslationModule::registerWhenVersionIsKnown() {
    if (!_configuration.MaxConfigVersion) return;
    // Unsubscribing first keeps a later change of the version from registering the module again.
    _configuration.OnMaxConfigVersionChanged.remove(this, &TranslationModule::registerWhenVersionIsKnown);
    _modules.RegisterModule(*this);
}

void TranslationModule::OnRegister() { _routines.start(load()); }

Routine TranslationModule::load() {
    const QString version = _configuration.MaxConfigVersion->ToString();
    // If several active entries have this version, the last one counts. If none has, the empty
    // LastMod gives -2147483648.
    const auto lastChange = [version](const QByteArray& answer) {
        LastMod last;
        for (const TranslationVersion& each : fromJson<std::vector<TranslationVersion>>(answer))
            if (each.active && each.version == version) last = each.last_translation_modification;
        return last.seconds();
    };
    const QString versions = "/api/project/" + _maker.apiKey + "/versions";
    const qint64 newest = co_await ask(versions, lastChange);

    Texts texts = heldTexts();
    // Texts with another date are replaced even if they are newer, for they may come from another server.
    const bool isKnown = newest > LastMod().seconds();
    // Shipped texts have no date and are always replaced. Dated ones stay if the service names no
    // date for this version.
    const bool isOld = texts.last_modified.date.isEmpty() || (isKnown && texts.last_modified.seconds() != newest);
    if (isOld) {
        // An empty list means that the service has nothing else to offer, so the held texts go on.
        // If those are the shipped ones, they are stored without a date, and the next start asks
        // again.
        const auto newer = [texts](const QByteArray& answer) {
            return answer.trimmed() == "[]" ? texts : Texts::read(answer);
        };
        // With the key K, version 1.2.3 and newest 1577836800 this becomes
        // "/api/project/all/K/1.2.3$1577836800".
        const QString path = QStringLiteral("/api/project/all/%1/%2$%3").arg(_maker.apiKey, version).arg(newest);
        texts = co_await ask(path, newer);
    }
    _localizer.Load(texts.content);
    texts.lastLanguageCode = _localizer.LanguageCode();
    // Errors such as a full disk are ignored, so that the player can still play. The next start loads the texts again.
    if (isOld) guarded([&] { _folder.write(cacheName, toJson(texts)); });
}

// Both parameters are taken by value: they live in the coroutine across its waits, and a retry
// needs them again.
template<class Read>
Async<std::invoke_result_t<Read, QByteArray>> TranslationModule::ask(QString path, Read read) {
    while (true) {
        // The request is made outside of the co_await expression, in which GCC 12 would destroy the texts in the braces
        // twice.
        const auto request = _http.ask({.url = _settings.url + path});
        const HttpClient::Answer answer = co_await request;
        QString fault = answer.error;
        if (answer.ok()) try {
                co_return read(answer.body);
            } catch (const JsonError& error) {
                // C++ allows no co_await inside a handler, so the message is carried out of it and
                // the waiting happens below.
                fault = error.what();
            }
        Log::error("The texts cannot be loaded: " + fault);
        Log::info("Show MaintenancePopup");
        setInMaintenance(true);
        co_await whileTrue([this] { return _inMaintenance; });
    }
}

/// The texts of the last download, or else the shipped ones.
TranslationModule::Texts TranslationModule::heldTexts() const {
    try {
        if (_folder.has(cacheName)) return Texts::read(_folder.read(cacheName));
    } catch (const std::exception& fault) {
        Log::warning(cacheName + " is not used: " + fault.what());
    }
    // The empty date makes load ask for a download.
    return {.content = Localizer::ShippedLanguages(), .last_modified = {}, .used_branches = {}, .lastLanguageCode = {}};
}

void TranslationModule::setInMaintenance(bool inMaintenance) {
    // The new state is stored before the event, so listeners read the right one. Setting the same
    // state twice raises nothing.
    if (std::exchange(_inMaintenance, inMaintenance) != inMaintenance) OnMaintenanceChanged();
}

}
