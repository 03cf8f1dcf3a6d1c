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
    /// Without the PIN and the token.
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

/// For those who are told of the end of a sign-in. Who waits for it gets the User, or a LoginError is thrown.
class ILoginCallback {
public:
    virtual ~ILoginCallback() = default;

    virtual void OnSignIn(const User& userData) = 0;
    /// The profile holds what is known of who failed to sign in.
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
