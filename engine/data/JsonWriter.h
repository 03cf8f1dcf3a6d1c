#pragma once

#include "engine/data/JsonReader.h"

namespace Quillmere {

/// Writes compact JSON. Floating-point numbers always show that they are: 5.0.
class JsonWriter {
public:
    explicit JsonWriter(JsonForm form) : form(form) {}

    void null() { token("null"); }
    void boolean(bool value) { token(value ? "true" : "false"); }
    void integer(qint64 value);
    /// Throws a JsonError for infinity and NaN, which JSON cannot say.
    void number(double value);
    void number(float value);
    void text(QStringView value);

    void beginObject() { open('{'); }
    void endObject() { close('}'); }
    void beginList() { open('['); }
    void endList() { close(']'); }
    void name(QByteArrayView name);

    QByteArray take() { return std::move(_text); }

    const JsonForm form;

private:
    void separate();
    void token(QByteArrayView text);
    void open(char bracket);
    void close(char bracket);
    void quoted(QByteArrayView utf8);
    template<class Number>
    void decimal(Number value);

    QByteArray _text;
    bool _first = true;
};

}
