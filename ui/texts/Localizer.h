#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/events/Event.h"

#include <QHash>
#include <QLocale>
#include <QStringList>

namespace Quillmere {

/// The game's texts in the player's language. The shipped texts are available at once. They are used until the newest
/// ones have loaded.
class Localizer {
public:
    using Texts = OrderedMap<QString, QString>;
    /// The texts by language code in lower case.
    using Languages = OrderedMap<QString, Texts>;

    /// The language that replaces missing languages and missing texts.
    static constexpr auto FallbackLanguage = "en";
    /// The texts that came with the game.
    static Languages ShippedLanguages();

    explicit Localizer(const QLocale& device);

    bool IsReady() const { return _ready; }
    Event<> OnLocalizerReady;

    QString Localize(const QString& key) const;
    /// Fills the placeholders {0}, {1} and so on; "X" stands where a parameter is missing or empty.
    QString Localize(const QString& key, const QStringList& parameters) const;

    /// Sets the newest texts. Missing ones are taken from the shipped texts, for an older server has no texts for new
    /// features. Throws when the fallback language is missing.
    void Load(const Languages& languages);

    /// The player's language if the loaded texts have it, otherwise the fallback language.
    QString LanguageCode() const;
    /// The codes of the languages that it holds.
    QStringList GetAvailableLanguages() const;
    /// Sets the language of later queries, if it is available. Existing texts are not updated.
    void ChangeLanguage(const QString& code);

private:
    void hold(const Languages& languages);
    void choose(const QString& code);

    const Languages _shipped = ShippedLanguages();
    QString _languageCode;
    Languages _languages;
    QHash<QString, QString> _texts;
    bool _ready = false;
};

}
