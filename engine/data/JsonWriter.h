#pragma once

#include "engine/data/JsonReader.h"

namespace Quillmere {

/// Writes compact JSON. Floating-point numbers always have a decimal point: 5.0.
class JsonWriter {
public:
    explicit JsonWriter(JsonForm form) : form(form) {}

    void null() { token("null"); }
    void boolean(bool value) { token(value ? "true" : "false"); }
    void integer(qint64 value);
    /// JSON has neither infinity nor NaN. The general form throws a JsonError; saved records, which must not be lost
    /// for one number, hold the greatest there is, or 0.
    void number(double value);
    void number(float value);
    void text(QStringView value);

    void beginObject() { open('{'); }
    void endObject() { close('}'); }
    void beginList() { open('['); }
    void endList() { close(']'); }
    void name(QByteArrayView name);

    /// Writes the member that names the value's type. Throws for types without a name.
    void writeType(const char* name);

    /// An object that is reached twice is written once, and referred to from the other places. refer() returns whether
    /// it has written such a reference; if not, the caller writes the object between these two calls.
    bool refer(const void* object);
    void referable(const void* object);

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

    struct Written {
        const void* object;
        qsizetype end; ///< where the object's closing bracket stands, -1 while the object is open
        QByteArray id;
    };

    QByteArray _text;
    bool _first = true;
    std::vector<Written> _written;
    int _ids = 0;
};

}
