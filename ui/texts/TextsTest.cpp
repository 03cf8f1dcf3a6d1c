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
    const auto english = shipped("en"), german = shipped("de");
    for (const auto& [key, text] : english) {
        const QString* translation = german.find(key);
        ASSERT_TRUE(translation) << qPrintable(key) << " is missing in German";
        EXPECT_EQ(placeholders(*translation), placeholders(text)) << qPrintable(key);
        for (const QString& shown : {text, *translation})
            EXPECT_TRUE(!shown.isEmpty() && !shown.startsWith("40")) << qPrintable(key) << " would not be shown";
    }
    EXPECT_EQ(german.size(), english.size());
}

TEST(TextsTest, whatLooksAndContentNameIsThere) {
    const auto english = shipped("en");
    for (const std::string& key : namedKeys())
        EXPECT_TRUE(english.contains(QString::fromStdString(key))) << key << " has no text";
}

}
}
