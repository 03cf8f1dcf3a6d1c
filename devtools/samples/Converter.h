#pragma once

#include <QLocale>

/// A sample of a record that is converted one version at a time.
namespace Quillmere::Morvish {

struct V1 {
    int a = 0;
};
struct V2 {
    double b = 0;
};
struct V3 {
    QString s;
};
struct V4 {
    QString s;
    int blargh = 0;
};

inline V2 V1ToV2Converter(const V1& from) { return {double(from.a)}; }
inline V3 V2ToV3Converter(const V2& from) {
    QLocale device;
    device.setNumberOptions(QLocale::OmitGroupSeparator);
    return {device.toString(from.b, 'f', QLocale::FloatingPointShortest)};
}
inline V4 V3ToV4Converter(const V3& from) { return {from.s, 0}; }

inline V4 Convert(const V1& from) { return V3ToV4Converter(V2ToV3Converter(V1ToV2Converter(from))); }

}
