#include "ui/texts/Localizer.h"

#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "ui/texts/LanguageHelper.h"

#include <QDir>
#include <QRegularExpression>

namespace Quillmere {

namespace {

/// The translation service marks a text that nobody has translated yet.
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
    choose(ShippedLanguages());
}

void Localizer::Load(const Languages& languages) {
    choose(languages);
    _ready = true;
    OnLocalizerReady();
}

void Localizer::choose(const Languages& languages) {
    const Texts* fallback = languages.find(FallbackLanguage);
    if (!fallback) throw std::runtime_error("The fallbackLanguage is not set on the server!");
    const Texts* chosen = languages.find(_languageCode);
    _texts.clear();
    for (const auto& [key, text] : chosen ? *chosen : *fallback) {
        const QString* instead = isMissing(text) ? fallback->find(key) : nullptr;
        _texts.insert(key, instead ? *instead : text);
    }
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
