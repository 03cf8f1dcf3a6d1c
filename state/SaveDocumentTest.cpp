/*
 * Checks that a saved game survives a round trip and that damage to it is noticed. Vandal produces
 * damaged text, either from one record or from the whole serialized document, and the tests then
 * load it and look at the captured log, the exceptions and the kingdom's contents. A fault may end
 * in a JsonError or a log line, but a load without either must leave the same towns and producers
 * as the undamaged game.
 */
#include "engine/data/JsonWriter.h"
#include "engine/testing/CapturedLog.h"
#include "state/saving/DocumentCheck.h"
#include "state/testing/FullKingdom.h"

#include <gtest/gtest.h>

#include <random>

namespace Quillmere {
namespace {

/// Spoils a text as broken disks, bad connections and curious players do. The same in every run.
class Vandal {
public:
    // One text in eight is damaged blindly, which mostly tests the parser. The others get one
    // wrong value inside well-formed JSON, which gets past more of the parsing and reaches the
    // code that reads members.
    QString spoil(const QString& text) { return chance(8) ? spoilCharacters(text) : spoilValues(text); }

private:
    bool chance(int of) { return below(of) == 0; }
    int below(int limit) { return int(_random() % unsigned(limit)); }

    QString spoilCharacters(QString text) {
        // Since below(3) gives 0 to 2 and the loop runs down to 0 inclusive, a text gets one to
        // three edits. Truncation can leave it empty, and below(0) would then divide by zero,
        // hence the second condition.
        for (int i = below(3); i >= 0 && !text.isEmpty(); --i) {
            const int at = below(text.size());
            const int length = below(20);
            // The chained chances give each edit the same share: 1/4 truncates, 1/3 of the
            // remaining 3/4 removes, half of the remaining 1/2 inserts, and the last 1/4
            // overwrites one character.
            if (chance(4))
                text.truncate(at);
            else if (chance(3))
                text.remove(at, length);
            else if (chance(2))
                text.insert(at, text.mid(below(text.size()), length));
            else
                text[at] = QChar(below(128));
        }
        return text;
    }

    QString spoilValues(const QString& text) {
        Json json = Json::parse(text.toUtf8());
        Json* value = &json;
        // Walks down from the root through random children until it meets a scalar or an empty
        // container, or stops early with a chance of one in eight after each step. An early stop
        // replaces a whole subtree instead of a leaf.
        while (Json* inner = anyWithin(*value)) {
            value = inner;
            if (chance(8)) break;
        }
        *value = {};
        constexpr auto Mark = "\"$spoiled\"";
        // The replacement goes in as a marker string first, because some of them, such as unclosed
        // brackets, cannot be held in a Json tree. After writing, the marker is exchanged in the
        // text together with its quotes, so the replacement stands there as raw JSON.
        value->value = std::string("$spoiled");
        JsonWriter writer(JsonForm::Versioned);
        dataType<Json>().write(&json, writer);
        return QString::fromUtf8(writer.take()).replace(Mark, anything());
    }

    Json* anyWithin(Json& json) {
        if (auto* list = std::get_if<Json::List>(&json.value); list && !list->empty())
            return &(*list)[below(list->size())];
        if (auto* object = std::get_if<Json::Object>(&json.value); object && !object->empty())
            return &(*object)[below(object->size())].value;
        return nullptr;
    }

    QString anything() {
        // Nesting this deep would overflow the stack of a reader that recurses without a limit.
        static const QString deep = QString(200'000, '[');
        static const QString deepObject = QStringLiteral("{\"a\":").repeated(100'000);
        static const QStringList values = {"true",
                                           "-1",
                                           "1e308",
                                           "1e999",
                                           "99999999999999999999",
                                           "2147483648",
                                           "\"\"",
                                           "\"x\"",
                                           "[]",
                                           "{}",
                                           "[null]",
                                           "{\"$version\":\"UserData_v99\"}",
                                           "{\"$version\":7}",
                                           "{\"$ref\":\"1\"}",
                                           "{\"$id\":\"1\"}",
                                           "{\"$content\":{}}",
                                           "[{\"Key\":1,\"Value\":null}]",
                                           "[{\"Key\":\"x\"}]",
                                           "{\"x\":null}",
                                           "\"9999-99-99T99:99:99Z\"",
                                           deep,
                                           deepObject};
        return values[below(values.size())];
    }

    std::mt19937 _random{20240229};
};

TEST(SaveDocument, ComesBackWithEveryRecord) {
    const LocalData document = fullKingdom();
    TestKingdom game(document);
    for (SavedData* repository : game.container.get<SaveOrder>().repositories)
        repository->LoadData();
    for (const auto& [key, text] : game.save().Data)
        EXPECT_EQ(text, document.Data.at(key)) << key.toStdString();
}

TEST(SaveDocument, NamesTheRecordThatIsDamagedOrFromANewerGame) {
    const LocalData whole = fullKingdom(1);
    const TestKingdom clock;
    const CapturedLog log;
    for (const auto& [key, text] : whole.Data) {
        SCOPED_TRACE(key.toStdString());
        // Each round damages a fresh copy, so exactly one record is bad and the expected list has
        // one key.
        LocalData document = whole;
        document.Data.set(key, text.left(text.size() / 2));
        EXPECT_EQ(unreadableRecords(document), QStringList(key));
        EXPECT_FALSE(isFromNewerGame(document));

        const qsizetype layout = text.indexOf("_v");
        if (layout < 0) continue;
        // Puts a 9 before the layout number, so that \_v2 becomes \_v92, a layout higher than the
        // game knows. Such a record counts as newer, not as unreadable.
        document.Data.set(key, QString(text).insert(layout + 2, "9"));
        EXPECT_EQ(unreadableRecords(document), QStringList());
        EXPECT_TRUE(isFromNewerGame(document));
        // Without the underscore the layout name no longer has its expected form, so the record
        // counts as damaged and not as newer.
        document.Data.set(key, QString(text).replace(layout, 2, "-v"));
        EXPECT_EQ(unreadableRecords(document), QStringList(key));
        EXPECT_FALSE(isFromNewerGame(document));
    }
}

/// With damaged records the game must either go on, or report the fault and leave the stored records unchanged.
TEST(SaveDocument, IsNeverLostWithoutAWord) {
    const LocalData whole = fullKingdom(1);
    const auto producers = TestKingdom(whole).countProducers();
    Vandal vandal;
    int unnoticed = 0;
    for (int i = 0; i < 3000; ++i) {
        LocalData document = whole;
        // The index runs round the records, so each of them is spoiled in turn.
        auto& [key, text] = *(document.Data.begin() + i % document.Data.size());
        text = vandal.spoil(text);
        SCOPED_TRACE((key + ": " + text.left(2000)).toStdString());

        // A new log for each round, opened before the kingdom is built, ties every captured line
        // to this one document.
        CapturedLog log;
        TestKingdom game(document);
        for (SavedData* repository : game.container.get<SaveOrder>().repositories) {
            try {
                repository->LoadData();
            } catch (const JsonError&) {
                EXPECT_FALSE(log.lines.empty());
            }
        }
        game.save();
        if (!log.lines.empty()) continue;
        ++unnoticed;
        EXPECT_EQ(game.kingdom.Data().GetTownDatas().size(), 2);
        EXPECT_EQ(game.countProducers(), producers);
    }
    // Guards against a test that proves nothing: if nearly every round logged something, the two
    // comparisons above would hardly ever run.
    EXPECT_GT(unnoticed, 100);
}

TEST(SaveDocument, IsReadOrRefusedAsAWhole) {
    const QString whole = StringSerializationAPI::Serialize(fullKingdom(1));
    Vandal vandal;
    const CapturedLog log;
    int read = 0;
    int refused = 0;
    for (int i = 0; i < 2000; ++i) {
        try {
            // Adds one only for a non-null result, so a null document counts neither as read nor
            // as refused.
            read += StringSerializationAPI::Deserialize<LocalData>(vandal.spoil(whole)) != nullptr;
        } catch (const JsonError&) {
            ++refused;
        }
    }
    EXPECT_GT(read, 0);
    EXPECT_GT(refused, 0);
}

}
}
