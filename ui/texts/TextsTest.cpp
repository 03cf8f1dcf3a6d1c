/*
 * Compares the shipped texts of all languages with each other, and with the keys that the shipped
 * QML and JSON files name. Those files are searched by regular expressions, so a key is checked
 * only where it is written in a form that the patterns know.
 */
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "ui/texts/Localizer.h"

#include <QDirIterator>
#include <QRegularExpression>
#include <gtest/gtest.h>
#include <set>

namespace Quillmere {
namespace {

Localizer::Texts shipped(const QString& language) {
    return fromJson<Localizer::Texts>(ShippedFolder().read("texts." + language + ".json"));
}

// The result is a set, so a translation may reorder or repeat its placeholders: "{1} of {0}, {1}"
// gives {0} and {1}.
std::set<std::string> placeholders(const QString& text) {
    std::set<std::string> found;
    for (const auto& match : QRegularExpression("\\{\\d+\\}").globalMatch(text))
        found.insert(match.captured().toStdString());
    return found;
}

/// What the pattern captures in the shipped files of a kind.
std::set<std::string> captured(const QString& files, const char* pattern) {
    const QRegularExpression expression(pattern);
    std::set<std::string> found;
    // The path starts with ":/", so this walks through the resources built into the program, not a
    // folder on disk.
    QDirIterator all(":/Fernhallow", {files}, QDir::Files, QDirIterator::Subdirectories);
    while (all.hasNext()) {
        QFile file(all.next());
        EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << qPrintable(file.fileName());
        for (const auto& match : expression.globalMatch(QString::fromUtf8(file.readAll())))
            found.insert(match.captured(1).toStdString());
    }
    return found;
}

TEST(TextsTest, everyLanguageSaysTheSame) {
    const auto languages = Localizer::ShippedLanguages();
    const auto& english = languages.at("en");
    for (const auto& [code, texts] : languages)
        for (const auto& [key, text] : texts) {
            SCOPED_TRACE(qPrintable(code + ": " + key));
            // This must end the test on failure, for the next line looks up the same key in
            // English.
            ASSERT_TRUE(english.contains(key)) << "is missing in English";
            EXPECT_EQ(placeholders(text), placeholders(english.at(key)));
            EXPECT_TRUE(!text.isEmpty() && !text.startsWith("40")) << "would not be shown";
        }
    // The opposite direction is asked of German alone. Other languages may lack a key.
    for (const auto& [key, text] : english)
        EXPECT_TRUE(languages.at("de").contains(key)) << qPrintable(key) << " is missing in German";
}

TEST(TextsTest, noLineBreaksBetweenANumberAndItsUnit) {
    // "{0} h" fails, but "{0} houses" passes, since the letter must end the word. A no-break space
    // passes too, because the pattern holds a plain one.
    for (const auto& [code, texts] : Localizer::ShippedLanguages())
        for (const auto& [key, text] : texts)
            EXPECT_FALSE(text.contains(QRegularExpression("\\{\\d+\\} (%|[hs]\\b)"))) << qPrintable(code + ": " + key);
}

TEST(TextsTest, whatLooksAndContentNameIsThere) {
    // The first pattern passes over a key that ends with a dot, such as "producer.", as it is no
    // full name. The second accepts field names such as "titleLocaKey" or "nameLocalizationID".
    const std::pair<const char*, const char*> namesInFull[] = {
        {"*.qml", R"re(Localized\s*\{[^{}]*\bkey:\s*"([^"]+[^".])")re"},
        {"*.json", R"re("\w*Loca(?:li[sz]\w*)?(?:Key|ID)"\s*:\s*"([^"]+)")re"},
    };
    const auto english = shipped("en");
    for (const auto& [files, pattern] : namesInFull) {
        const auto keys = captured(files, pattern);
        // Without this, a pattern that matches nothing would let the loop below pass unnoticed.
        EXPECT_FALSE(keys.empty()) << files << " names no key in the way that this test looks for";
        for (const std::string& key : keys)
            EXPECT_TRUE(english.contains(QString::fromStdString(key))) << key << " has no text";
    }
}

}
}
