#include "ui/texts/Localizer.h"

#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "ui/texts/LanguageHelper.h"

#include <QDir>
#include <QRegularExpression>
#include <array>

namespace Quillmere {

namespace {

/// Whether the text is missing: the translation service sends a text that begins with "40" instead.
bool isMissing(const QString& text) { return text.startsWith("40"); }

}

Localizer::Languages Localizer::ShippedLanguages() {
    const ShippedFolder folder;
    Languages languages;
    for (const QString& name : QDir(folder.path({})).entryList({"texts.*.json"}))
        languages.set(name.section('.', 1, 1), fromJson<Texts>(folder.read(name)));
    return languages;
}

Localizer::Localizer(const QLocale& device)
    : _languageCode(LanguageHelper::GetLanguageCode(device.language()).toLower()) {
    hold(_shipped);
}

void Localizer::Load(const Languages& languages) {
    hold(languages);
    _ready = true;
    OnLocalizerReady();
}

void Localizer::hold(const Languages& languages) {
    if (!languages.contains(FallbackLanguage))
        throw std::runtime_error("The fallbackLanguage is not set on the server!");
    _languages = languages;
    choose(_languageCode);
}

QString Localizer::LanguageCode() const {
    return _languages.contains(_languageCode) ? _languageCode : QString(FallbackLanguage);
}

QStringList Localizer::GetAvailableLanguages() const {
    QStringList codes;
    for (const auto& [code, texts] : _languages)
        codes << code;
    return codes;
}

void Localizer::ChangeLanguage(const QString& code) {
    if (_languages.contains(code)) choose(code);
}

void Localizer::choose(const QString& code) {
    _texts.clear();
    // Later sources take precedence and replace the texts of earlier ones.
    for (const QString& language : {QString(FallbackLanguage), code})
        for (const Languages* source : std::array<const Languages*, 2>{&_shipped, &_languages})
            if (const Texts* texts = source->find(language))
                for (const auto& [key, text] : *texts)
                    if (!isMissing(text) || !_texts.contains(key)) _texts.insert(key, text);
}

QString Localizer::Localize(const QString& key) const {
    const auto found = _texts.constFind(key.trimmed());
    if (found != _texts.constEnd()) return *found;
    return _ready && !key.isEmpty() ? "translation not found for " + key.trimmed() : key;
}

QString Localizer::Localize(const QString& key, const QStringList& parameters) const {
    static const QRegularExpression placeholder("\\{(\\d{1,2})\\}");
    const QString text = Localize(key);
    QString filled;
    qsizetype end = 0;
    for (const QRegularExpressionMatch& match : placeholder.globalMatch(text)) {
        const QString parameter = parameters.value(match.captured(1).toInt());
        filled += text.mid(end, match.capturedStart() - end) + (parameter.isEmpty() ? "X" : parameter);
        end = match.capturedEnd();
    }
    return filled + text.mid(end);
}

}
