/*
 * Pins down which text Localizer gives for a key: one in the player's language, else the English
 * one, with the shipped texts serving before and behind loaded ones. The tests build a Localizer
 * for a fixed language and, where needed, hand Load small maps from language code to keys and
 * texts. The codes of LanguageHelper and a change of language are checked as well.
 */
#include "ui/texts/Localizer.h"
#include "ui/texts/LanguageHelper.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(LocalizerTest, answersWithShippedTextsUntilTheNewestHaveCome) {
    Localizer localizer(QLocale::German);
    EXPECT_FALSE(localizer.IsReady());
    EXPECT_EQ(localizer.Localize("producer.Mill"), "Windmühle");
    EXPECT_EQ(localizer.Localize("app.motto"), "app.motto");

    QString heard;
    // The handler asks for a text itself, so it hears "Bau!" only if the new texts are in place
    // before the event is raised.
    const auto subscription = localizer.OnLocalizerReady.subscribe([&] { heard = localizer.Localize("app.motto"); });
    localizer.Load({{"en", {{"app.motto", "Build!"}}}, {"de", {{"app.motto", "Bau!"}}}});
    EXPECT_TRUE(localizer.IsReady());
    EXPECT_EQ(heard, "Bau!");
    EXPECT_EQ(localizer.Localize(" app.motto\n"), "Bau!");
    EXPECT_EQ(localizer.Localize("producer.Mill"), "Windmühle") << "an older server does not know it";
    EXPECT_EQ(localizer.Localize("producer.Moon "), "translation not found for producer.Moon");
    EXPECT_EQ(localizer.Localize(""), "");
}

TEST(LocalizerTest, fallsBackToEnglish) {
    const Localizer::Texts english{{"a", "One"}, {"b", "Two"}, {"d", "Four"}};
    Localizer icelander(QLocale::Icelandic);
    icelander.Load({{"de", {{"a", "Eins"}}}, {"en", english}});
    EXPECT_EQ(icelander.Localize("a"), "One");

    Localizer german(QLocale::German);
    // German "404" counts as no text and gives way to "One", while "4" is kept. "c" has no English
    // text, and its "40" is returned.
    german.Load({{"de", {{"a", "404"}, {"b", "4"}, {"c", "40"}}}, {"en", english}});
    EXPECT_EQ(german.Localize("a"), "One");
    EXPECT_EQ(german.Localize("b"), "4");
    EXPECT_EQ(german.Localize("c"), "40");
    EXPECT_EQ(german.Localize("d"), "Four");

    // Texts without an English entry are refused, and the localizer still answers afterwards.
    EXPECT_THROW(german.Load({{"de", english}}), std::runtime_error);
    EXPECT_EQ(german.Localize("a"), "One");
}

TEST(LocalizerTest, fillsNumberedPlaceholders) {
    Localizer localizer(QLocale::English);
    localizer.Load({{"en", {{"a", "{1} of {0}{2}, {x} {"}}}});
    // Inserted arguments are not searched again, so the "{1}" put in for {0} stays. {2} has no
    // argument and becomes X, and braces without a number are left alone.
    EXPECT_EQ(localizer.Localize("a", {"{1}", "3"}), "3 of {1}X, {x} {");
    EXPECT_EQ(localizer.Localize("a", {"", "3"}), "3 of XX, {x} {");
    EXPECT_EQ(localizer.Localize("a"), "{1} of {0}{2}, {x} {");
}

TEST(LanguageHelperTest, knowsTheCodesOfServices) {
    EXPECT_EQ(LanguageHelper::GetLanguageCode(QLocale::Portuguese), "BR");
    EXPECT_EQ(LanguageHelper::GetLanguageCode(QLocale::Hebrew), "IW");
    EXPECT_EQ(LanguageHelper::GetLanguageCode(QLocale::Vietnamese), "VI");
    EXPECT_EQ(LanguageHelper::GetLanguageCode(QLocale::Zulu), "EN");
}

TEST(LanguageChangeTest, takesOnlyALanguageThatIsHeld) {
    Localizer localizer{QLocale(QLocale::English)};
    EXPECT_TRUE(localizer.GetAvailableLanguages().contains("de"));
    localizer.ChangeLanguage("de");
    // An unknown code leaves German in use.
    localizer.ChangeLanguage("nowhere");
    EXPECT_EQ(localizer.Localize("time.days"), "Tage");
}

}
}
