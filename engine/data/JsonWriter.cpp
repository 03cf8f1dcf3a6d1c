#include "engine/data/JsonWriter.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace Quillmere {

void JsonWriter::integer(qint64 value) {
    char digits[24];
    const auto end = std::to_chars(digits, std::end(digits), value).ptr;
    token({digits, end});
}

void JsonWriter::number(double value) { decimal(value); }

void JsonWriter::number(float value) { decimal(value); }

template<class Number>
void JsonWriter::decimal(Number value) {
    if (!std::isfinite(value)) {
        if (form == JsonForm::General) throw JsonError("A number that is not finite has no JSON form.");
        value = std::isnan(value) ? 0 : std::copysign(std::numeric_limits<Number>::max(), value);
    }
    char digits[32];
    char* end = std::to_chars(digits, std::end(digits) - 2, value).ptr;
    if (std::none_of(digits, end, [](char c) { return c == '.' || c == 'e'; })) {
        *end++ = '.';
        *end++ = '0';
    }
    token({digits, end});
}

void JsonWriter::text(QStringView value) {
    separate();
    quoted(value.toUtf8());
}

void JsonWriter::name(QByteArrayView name) {
    separate();
    quoted(name);
    _text += ':';
    _first = true;
}

void JsonWriter::writeType(const char* typeName) {
    if (!typeName) throw JsonError("This type has no name by which a reader could know it.");
    name("$type");
    text(QLatin1StringView(typeName).toString());
}

bool JsonWriter::refer(const void* object) {
    const auto found = std::ranges::find(_written, object, &Written::object);
    if (found == _written.end()) {
        _written.push_back({object, -1, {}});
        return false;
    }
    if (found->end < 0) throw JsonError("An object that contains itself has no JSON form.");
    if (found->id.isEmpty()) {
        found->id = QByteArray::number(++_ids);
        const QByteArray member = ",\"$id\":\"" + found->id + '"';
        const qsizetype place = found->end;
        _text.insert(place, member);
        for (Written& later : _written)
            if (later.end >= place) later.end += member.size();
    }
    beginObject();
    name("$ref");
    text(QString::fromLatin1(found->id));
    endObject();
    return true;
}

void JsonWriter::referable(const void* object) {
    std::ranges::find(_written, object, &Written::object)->end = _text.size() - 1;
}

void JsonWriter::separate() {
    if (!_first) _text += ',';
    _first = false;
}

void JsonWriter::token(QByteArrayView text) {
    separate();
    _text += text;
}

void JsonWriter::open(char bracket) {
    separate();
    _text += bracket;
    _first = true;
}

void JsonWriter::close(char bracket) {
    _text += bracket;
    _first = false;
}

void JsonWriter::quoted(QByteArrayView utf8) {
    _text += '"';
    const char* plain = utf8.begin();
    for (const char* at = plain; at != utf8.end(); ++at) {
        const auto byte = static_cast<unsigned char>(*at);
        if (byte >= ' ' && byte != '"' && byte != '\\') continue;
        _text.append(plain, at - plain);
        plain = at + 1;
        _text += '\\';
        switch (byte) {
        case '\n':
            _text += 'n';
            break;
        case '\r':
            _text += 'r';
            break;
        case '\t':
            _text += 't';
            break;
        case '"':
        case '\\':
            _text += char(byte);
            break;
        default:
            _text += "u00" + QByteArray(1, char(byte)).toHex();
        }
    }
    _text.append(plain, utf8.end() - plain);
    _text += '"';
}

}
