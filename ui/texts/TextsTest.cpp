#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "ui/texts/Localizer.h"

#include <QDirIterator>
#include <QRegularExpression>
#include <gmock/gmock.h>
#include <set>

namespace Quillmere {
namespace {

using testing::IsEmpty;

Localizer::Texts shipped(const QString& language) {
    return fromJson<Localizer::Texts>(ShippedFolder().read("texts." + language + ".json"));
}

std::set<std::string> placeholders(const QString& text) {
    std::set<std::string> found;
    for (const auto& match : QRegularExpression("\\{\\d+\\}").globalMatch(text))
        found.insert(match.captured().toStdString());
    return found;
}

/// The keys that looks and content name in full.
std::set<std::string> namedKeys() {
    static const QRegularExpression inLooks("Localized\\s*\\{[^{}]*\\bkey:\\s*\"([^\"]+[^\".])\"");
    static const QRegularExpression inContent("\"\\w*Loca(?:lisationKey|Key|ID)\"\\s*:\\s*\"([^\"]+)\"");
    std::set<std::string> keys;
    QDirIterator files(":/Fernhallow", {"*.qml", "*.json"}, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        QFile file(files.next());
        EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << qPrintable(file.fileName());
        const QString text = QString::fromUtf8(file.readAll());
        const auto& pattern = file.fileName().endsWith(".qml") ? inLooks : inContent;
        for (const auto& match : pattern.globalMatch(text))
            keys.insert(match.captured(1).toStdString());
    }
    return keys;
}

TEST(TextsTest, everyLanguageSaysTheSame) {
    const auto languages = Localizer::ShippedLanguages();
    const auto& english = languages.at("en");
    for (const auto& [code, texts] : languages)
        for (const auto& [key, text] : texts) {
            SCOPED_TRACE(qPrintable(code + ": " + key));
            ASSERT_TRUE(english.contains(key)) << "is missing in English";
            EXPECT_EQ(placeholders(text), placeholders(english.at(key)));
            EXPECT_TRUE(!text.isEmpty() && !text.startsWith("40")) << "would not be shown";
        }
    for (const auto& [key, text] : english)
        EXPECT_TRUE(languages.at("de").contains(key)) << qPrintable(key) << " is missing in German";
}

TEST(TextsTest, whatLooksAndContentNameIsThere) {
    const auto english = shipped("en");
    for (const std::string& key : namedKeys())
        EXPECT_TRUE(english.contains(QString::fromStdString(key))) << key << " has no text";
}

}
}
