#include "ui/texts/LanguageHelper.h"

#include <QHash>
#include <algorithm>
#include <iterator>

namespace Quillmere::LanguageHelper {

namespace {

// The codes of the services, which differ from the standards for some languages.
constexpr struct {
    QLocale::Language language;
    const char* code;
} Languages[] = {
    {QLocale::Afrikaans, "AF"},
    {QLocale::Arabic, "AR"},
    {QLocale::Basque, "EU"},
    {QLocale::Belarusian, "BY"},
    {QLocale::Bulgarian, "BG"},
    {QLocale::Catalan, "CA"},
    {QLocale::Chinese, "ZH"},
    {QLocale::Czech, "CS"},
    {QLocale::Danish, "DK"},
    {QLocale::Dutch, "NL"},
    {QLocale::English, "EN"},
    {QLocale::Estonian, "ET"},
    {QLocale::Faroese, "FO"},
    {QLocale::Finnish, "FI"},
    {QLocale::French, "FR"},
    {QLocale::German, "DE"},
    {QLocale::Greek, "EL"},
    {QLocale::Hebrew, "IW"},
    {QLocale::Hungarian, "HU"},
    {QLocale::Icelandic, "IS"},
    {QLocale::Indonesian, "IN"},
    {QLocale::Italian, "IT"},
    {QLocale::Japanese, "JA"},
    {QLocale::Korean, "KO"},
    {QLocale::Latvian, "LV"},
    {QLocale::Lithuanian, "LT"},
    {QLocale::NorwegianBokmal, "NO"},
    {QLocale::Polish, "PL"},
    {QLocale::NorwegianNynorsk, "NO"},
    {QLocale::Portuguese, "BR"},
    {QLocale::Romanian, "RO"},
    {QLocale::Russian, "RU"},
    {QLocale::Bosnian, "HR"},
    {QLocale::Croatian, "HR"},
    {QLocale::Serbian, "HR"},
    {QLocale::Slovak, "SK"},
    {QLocale::Slovenian, "SL"},
    {QLocale::Spanish, "ES"},
    {QLocale::Swedish, "SV"},
    {QLocale::Thai, "TH"},
    {QLocale::Turkish, "TR"},
    {QLocale::Ukrainian, "UK"},
    {QLocale::Vietnamese, "VI"},
};

}

QString GetLanguageCode(QLocale::Language language) {
    const auto found = std::ranges::find(Languages, language, [](const auto& entry) { return entry.language; });
    return found == std::end(Languages) ? "EN" : found->code;
}

QList<QLocale::Language> GetAvailableLanguages() {
    QList<QLocale::Language> languages;
    for (const auto& entry : Languages)
        languages << entry.language;
    return languages;
}

QStringList GetAvailableLanguageCodes() {
    QStringList codes;
    for (const auto& entry : Languages)
        codes << entry.code;
    return codes;
}

QString GetSteamLanguageCode(const QString& name) {
    static const QHash<QString, QString> codes{
        {"arabic", "AR"},   {"bulgarian", "BG"}, {"schinese", "ZH"},  {"tchinese", "ZH"},   {"czech", "CS"},
        {"danish", "DK"},   {"dutch", "NL"},     {"english", "EN"},   {"finnish", "FI"},    {"french", "FR"},
        {"german", "DE"},   {"greek", "EL"},     {"hungarian", "HU"}, {"italian", "IT"},    {"japanese", "JA"},
        {"koreana", "KO"},  {"norwegian", "NO"}, {"polish", "PL"},    {"portuguese", "BR"}, {"brazilian", "BR"},
        {"romanian", "RO"}, {"russian", "RU"},   {"spanish", "ES"},   {"latam", "ES"},      {"swedish", "SV"},
        {"thai", "TH"},     {"turkish", "TR"},   {"ukrainian", "UK"}, {"vietnamese", "VI"}};
    return codes.value(name, "EN");
}

QLocale GetDefaultCultureInfo(QLocale::Language language) {
    static const QLocale culture(language);
    return culture;
}

}
