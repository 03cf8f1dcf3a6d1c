#pragma once

#include "core/configuration/TallowbyConfig.h"
#include "core/configuration/Version.h"
#include "engine/network/HttpClient.h"

#include <stdexcept>

namespace Quillmere {

struct Device;

/// The service that holds the configuration documents.
class TallowbyBackend {
public:
    enum class Error { HTTPError = 0, NetworkError = 1 };
    /// Thrown with the reason when the service sends no document. The message never holds the address, which contains
    /// the project's key.
    struct Failure : std::runtime_error {
        Failure(Error error, const QString& message) : std::runtime_error(message.toStdString()), error(error) {}
        Error error;
    };
    struct Settings {
        QString liveUrl;
        int timeOut = 20; ///< seconds
        QString editorUrl = liveUrl;
    };

    /// The length at which documents are cut in the log.
    static constexpr qsizetype LongestInLog = 400;

    TallowbyBackend(HttpClient& http, const Clock& clock, const Device& device, const TallowbyConfig& config,
                    const Settings& settings)
        : _http(http), _clock(clock), _device(device), _config(config), _settings(settings) {}
    virtual ~TallowbyBackend() = default;

    /// The document, the record of its version, and the records of all versions. Each call throws a Failure.
    Async<QByteArray> GetConfig(Version version) const { return getRequest(GetConfigUrl(version)); }
    Async<QByteArray> GetMeta(Version version) const { return getRequest(GetMetaUrl(version)); }
    Async<QByteArray> GetVersions() const { return getRequest(GetVersionsUrl()); }

    /// The HTTP status of the last answer, 0 when none came.
    int LastStatus() const { return _lastStatus; }

    /// Publishes a document. The key in the addresses only lets games read: this needs the service's write key.
    Async<QByteArray> SetConfig(Version version, QByteArray data, QString writeKey) const;
    /// Throws a Failure, with the service's reason if it gave one.
    static QByteArray bodyOf(const HttpClient::Answer& answer);

    QString SetConfigUrl() const { return _settings.editorUrl + "/api/project/config/import/json"; }
    QString GetConfigUrl(const Version& version) const;
    QString GetMetaUrl(const Version& version) const;
    /// The address contains the current hour, so that no cache answers for longer than that.
    QString GetVersionsUrl() const;

    /// Opens the page of the game in its store, if it is in one.
    void OpenMarket() const;

protected:
    virtual Async<QByteArray> getRequest(QString url) const;

private:
    HttpClient& _http;
    const Clock& _clock;
    const Device& _device;
    const TallowbyConfig& _config;
    const Settings& _settings;
    mutable int _lastStatus = 0;
};

}
