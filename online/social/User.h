#pragma once

#include "engine/data/Describe.h"

#include <QObject>
#include <optional>

namespace Quillmere {

/// A player's profile as a social network delivers it.
struct User {
    QString userId;
    std::optional<int> pin;
    QString socialContext, socialProfileId, userName, firstName, lastName, email, gender, locale, pictureURL,
        profileLink, token;

    static User CreateDummy();
    /// The profile as text for the log, without the PIN and the token.
    QString ToString() const;

    DESCRIBE(socialContext, pin, socialProfileId, userName, firstName, lastName, email, profileLink, pictureURL, gender,
             locale, token)
};

/// Why a sign-in to a social network failed.
class LoginError {
    Q_GADGET
public:
    enum class ErrorType { HTTPError, NetworkError, ALREADY_LOGGEDIN, USER_CANCELD_LOGIN };
    Q_ENUM(ErrorType)

    std::optional<ErrorType> Type = {};
    QString Message = {};
    QString Body = {};

    /// Empty when the error has no kind.
    QString KindName() const;
    QString ToString() const { return QString("Error %1 - %2 - %3").arg(KindName(), Message, Body); }
};

/// The interface for callers that need a callback at the end of a sign-in. A caller that awaits it gets the User or a
/// LoginError.
class ILoginCallback {
public:
    virtual ~ILoginCallback() = default;

    virtual void OnSignIn(const User& userData) = 0;
    /// The profile holds the known data of the player whose sign-in has failed.
    virtual void OnError(const User& userData, const QString& error) = 0;
};

/// A stored pair of credentials.
struct Auth {
    QString Id;
    std::optional<int> Pin;

    void describe(Members& members) {
        members("id", Id);
        members("pin", Pin);
    }
};

}
