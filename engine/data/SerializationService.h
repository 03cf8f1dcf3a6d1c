#pragma once

#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"

#include <QElapsedTimer>

namespace Quillmere {

/// Reads and writes plain data files, and logs how long that took.
class SerializationService {
public:
    template<class T>
    QByteArray Serialize(const T& value) const {
        return timed("Serialized", [&] { return toJson(value); });
    }
    template<class T>
    T Deserialize(const QByteArray& text) const {
        return timed("Deserialized", [&] { return fromJson<T>(text); });
    }

private:
    template<class Work>
    static auto timed(const char* done, Work work) {
        QElapsedTimer time;
        time.start();
        auto result = work();
        Log::info(QStringLiteral("Quillmere.SerializationService - %1 in %2ms")
                      .arg(QLatin1StringView(done))
                      .arg(time.elapsed()));
        return result;
    }
};

}
