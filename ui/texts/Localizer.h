#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/events/Event.h"

#include <QHash>
#include <QLocale>
#include <QStringList>

namespace Quillmere {

/// The game's texts in the player's language.
/// The shipped texts answer at once, until the newest ones are known and it is ready.
class Localizer {
public:
    using Texts = OrderedMap<QString, QString>;
    /// By language code in lower case.
    using Languages = OrderedMap<QString, Texts>;

    /// Stands in for languages that are missing, and for texts that are.
    static constexpr auto FallbackLanguage = "en";
    /// The texts that came with the game.
    static Languages ShippedLanguages();

    explicit Localizer(const QLocale& device);

    bool IsReady() const { return _ready; }
    Event<> OnLocalizerReady;

    QString Localize(const QString& key) const;
    /// Fills the placeholders {0}, {1} and so on; "X" stands where a parameter is missing or empty.
    QString Localize(const QString& key, const QStringList& parameters) const;

    /// Takes the newest texts and is ready. What they do not have comes from those that came with the game, as an older
    /// server has no texts for what is new in a game. Throws when they lack the language that stands in for others.
    void Load(const Languages& languages);

    /// The codes of the languages that it holds.
    QStringList GetAvailableLanguages() const;
    /// Texts that are asked for from now on come in this language, if it is held. Nobody is told.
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
