#include "server/Endpoint.h"

#include "server/RawJson.h"

#include <QJsonDocument>
#include <cmath>

namespace Quillmere {

QString Call::parameter(const QString& name) const {
    if (!query.hasQueryItem(name)) throw Refusal(400, "A part of the query is missing.");
    return query.queryItemValue(name, QUrl::FullyDecoded);
}

double Call::number(const QString& name) const {
    bool isNumber = false;
    const double number = parameter(name).replace(',', '.').toDouble(&isNumber);
    if (!isNumber || !std::isfinite(number)) throw Refusal(400, "A part of the query is no number.");
    return number;
}

QJsonObject Call::json() const {
    const auto document = isStandardJson(body) ? QJsonDocument::fromJson(body) : QJsonDocument();
    if (!document.isObject()) throw Refusal(400, "The body is no JSON object.");
    return document.object();
}

QByteArray declined(const QString& reason) {
    return QJsonDocument(QJsonObject{{"success", false}, {"error", reason}}).toJson(QJsonDocument::Compact);
}

QByteArray success(QJsonObject answer) {
    answer["success"] = true;
    return QJsonDocument(answer).toJson(QJsonDocument::Compact);
}

}
