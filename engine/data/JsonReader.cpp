#include "engine/data/JsonReader.h"

namespace Quillmere {

void JsonReader::fail(const QString& what) const {
    const QString place = path();
    throw JsonError((place.isEmpty() ? what : place + ": " + what).toStdString());
}

void JsonReader::expected(const char* kind) const {
    fail(QStringLiteral("%1 is expected, but there is %2.")
             .arg(QLatin1StringView(kind), QLatin1StringView(json.kindName())));
}

QString JsonReader::path() const {
    if (!_parent) return {};
    const QString parent = _parent->path();
    if (!_name) return parent + '[' + QString::number(_index) + ']';
    return parent.isEmpty() ? QString::fromUtf8(_name) : parent + '.' + QString::fromUtf8(_name);
}

}
