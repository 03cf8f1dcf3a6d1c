#pragma once

#include <QString>
#include <optional>
#include <vector>

namespace Quillmere {

using AttributionParameters = std::vector<std::pair<QString, QString>>;

struct AttributionEvent {
    struct Revenue {
        double amount = 0;
        QString currency; ///< ISO 4217
        QString transactionId;
    };

    /// The token that the service has issued for this kind of event.
    QString token;
    AttributionParameters parameters = {};
    std::optional<Revenue> revenue = {};
};

/// The library of a service that counts what players do. By itself it sends nothing anywhere.
class AttributionService {
public:
    enum class Environment { Sandbox, Production };
    enum class LogLevel { Verbose = 1, Debug, Info, Warn, Error, Assert, Suppress };

    struct Configuration {
        QString appToken;
        /// The secret's id and its four parts. Never logged.
        std::vector<qint64> appSecret;
        Environment environment;
        LogLevel logLevel;
        /// Sent with every session.
        AttributionParameters sessionParameters;
    };

    virtual ~AttributionService() = default;

    virtual void start(const Configuration&) {}
    virtual void track(const AttributionEvent&) {}
};

}
