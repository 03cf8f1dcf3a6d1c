#pragma once

#include <QLocale>

namespace Quillmere::LanguageHelper {

/// The code under which services know a language, in upper case. Those without one are served in English.
QString GetLanguageCode(QLocale::Language language);
QList<QLocale::Language> GetAvailableLanguages();
/// One for each of those languages.
QStringList GetAvailableLanguageCodes();
/// The code for the name that a desktop store gives a language, such as "koreana". "EN" for an unknown one.
QString GetCodeOfStoreLanguage(const QString& name);
/// How the language's home writes dates and numbers. The first call decides it for the whole run.
QLocale GetDefaultCultureInfo(QLocale::Language language);

}
