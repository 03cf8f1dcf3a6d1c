#pragma once

#include <QLocale>

namespace Quillmere::LanguageHelper {

/// The code of a language at the services, in upper case. Languages without a code get the English one.
QString GetLanguageCode(QLocale::Language language);
QList<QLocale::Language> GetAvailableLanguages();
/// The codes of all available languages.
QStringList GetAvailableLanguageCodes();
/// The code for the name that a desktop store gives a language, such as "koreana". "EN" for an unknown one.
QString GetSteamLanguageCode(const QString& name);
/// The locale for dates and numbers in this language. The first call determines it for the whole run.
QLocale GetDefaultCultureInfo(QLocale::Language language);

}
