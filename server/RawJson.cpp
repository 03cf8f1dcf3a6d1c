#include "server/RawJson.h"

namespace Quillmere {

QByteArrayView rawMember(QByteArrayView object, QByteArrayView name) {
    QByteArrayView member;
    qsizetype start = 0;
    int depth = 0;
    for (qsizetype at = 0; at < object.size(); ++at) {
        switch (object[at]) {
        case '"':
            while (object[++at] != '"')
                if (object[at] == '\\') ++at;
            break;
        case '{':
        case '[':
            if (++depth == 1) start = at + 1;
            break;
        case ':':
            if (depth != 1) break;
            member = object.sliced(start, at - start).trimmed();
            start = at + 1;
            break;
        case '}':
        case ']':
            if (depth-- != 1) break;
            [[fallthrough]];
        case ',':
            if (depth > 1) break;
            if (member.size() == name.size() + 2 && member.sliced(1, name.size()) == name)
                return object.sliced(start, at - start).trimmed();
            start = at + 1;
            break;
        }
    }
    return {};
}

QByteArray withRawMember(QByteArray object, QByteArrayView name, QByteArrayView value) {
    const QByteArrayView old = rawMember(object, name);
    if (!old.isNull()) return object.replace(old.data() - object.constData(), old.size(), value);
    const qsizetype end = object.lastIndexOf('}');
    const bool first = object.first(end).trimmed().endsWith('{');
    return object.insert(end, (first ? "\"" : ",\"") + name.toByteArray() + "\":" + value.toByteArray());
}

}
