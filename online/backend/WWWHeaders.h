#pragma once

#include "engine/network/HttpClient.h"

/// For callers that build the headers of a request themselves. Each operation gives back the table that it was given.
namespace Quillmere::WWWHeaders {

using Table = decltype(HttpClient::Request::headers);

inline QByteArray CreateAuthorization(const QString& userName, const QString& password) {
    return "Basic " + (userName + ':' + password).toLatin1().toBase64();
}

inline Table& AddHeaderField(Table& headers, const QByteArray& fieldName, const QByteArray& value) {
    headers.emplace_back(fieldName, value);
    return headers;
}

inline Table& AddAuthorizationHeader(Table& headers, const QString& userName, const QString& password) {
    return AddHeaderField(headers, "Authorization", CreateAuthorization(userName, password));
}

inline Table& AddCookieHeader(Table& headers, const QByteArray& cookie) {
    return AddHeaderField(headers, "Cookie", cookie);
}

}
