#include "engine/data/JsonWriter.h"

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
    if (!std::isfinite(value)) throw JsonError("A number that is not finite has no JSON form.");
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
