#pragma once

#include <QLocale>

namespace Quillmere::LanguageHelper {

/// The code under which services know a language, in upper case. Those without one are served in English.
QString GetLanguageCode(QLocale::Language language);

}
