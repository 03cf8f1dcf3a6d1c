/*
 * Pages for trying out storage, serialization, encryption, the picture cache and some small
 * helpers by hand. A tester adds its buttons in its constructor, and their functions mostly work
 * on the tester's own members, so they must not outlive it. SaveLoadTest, DictTest and
 * EncryptionTest also run a round trip as soon as they are made. storageTesters gives the pages
 * their titles.
 */
#include "core/configuration/ConfigRepository.h"
#include "devtools/library/AdvancedEncryptionModule.h"
#include "devtools/library/ChecksumCheckerModule.h"
#include "devtools/library/Extensions.h"
#include "devtools/library/JsonWorkaround.h"
#include "devtools/library/ListContainer.h"
#include "devtools/library/SaveLoadModule.h"
#include "devtools/library/TextureCache.h"
#include "devtools/pages/Tester.h"
#include "devtools/samples/Converter.h"
#include "devtools/samples/SaveData.h"
#include "engine/data/MD5Helper.h"
#include "rewards/inventory/GenericInventory.h"
#include "state/saving/LocalDataRepository.h"

namespace Quillmere {

namespace {

struct SaveLoadTest : Tester {
    SaveLoadTest(const DataFolder& folder, Preferences& preferences, ModuleManager& modules)
        : values(folder, preferences, modules, "samples/values.txt", "samples/values.old") {
        // The module manager comes from outside and may already hold the module, for example after
        // this page was opened before, so it is registered only when missing.
        if (!modules.GetModule<ChecksumCheckerModule>()) modules.RegisterModule<ChecksumCheckerModule>();
        // SaveLoad throws every failure, so the round trip runs inside attempt.
        attempt([&] { saveAndLoad({folder, "samples/save-data.json"}); });
        button("Key-value file", [this] {
            values.Set("stringKey", QString("helloWorld"));
            // Counts up from the stored number, so that repeated presses give different contents
            // to save.
            values.Set("intKey", values.Get<int>("intKey") + 1);
            values.Save();
            return values.SaveString().trimmed();
        });
        // Refers to the caller's folder, which has to outlive this page. The repositories are made
        // anew at each press.
        button("Encrypted save file", [&folder] {
            const DataFolder samples(folder.path("samples"));
            LocalDataRepository file(samples);
            SaveLoadService(file).Set(QString("helloWorld"), "stringKey");
            file.Save(true);
            // The value is read through a second repository on the same folder, so that it does
            // not come from the memory of the first.
            LocalDataRepository again(samples);
            return file.FilePath() + ": " + *SaveLoadService(again).Get<QString>("stringKey");
        });
    }

    // Stores one value of each type that SaveData can hold. Get throws if a key is gone or came
    // back with another type, so the last two lines appear only if the types survived the file.
    void saveAndLoad(const SaveLoad& file) {
        SaveData data;
        data.Set("stringKey", "helloWorld");
        data.Set("intKey", 1);
        data.Set("dictKey", SaveData::Numbers{{"test1", 1}, {"test2", 2}});
        say(QStringLiteral("SaveData has %1 entries").arg(data.Count()));
        file.Save(data);
        const SaveData loaded = file.Load();
        say("Loaded Data");
        say("stringKey = " + loaded.Get<QString>("stringKey"));
        say("dictkey count = " + QString::number(loaded.Get<SaveData::Numbers>("dictKey").size()));
    }

    SaveLoadAndBackup values;
};

// A type with a single dictionary, which DictTest sends to JSON and back.
struct DictBla {
    OrderedMap<QString, QString> dict = {{"hello", "world"}};

    DESCRIBE(dict)
};

struct DictTest : Tester {
    DictTest() {
        const SerializationService service{};
        // The second line is read from the deserialized copy, so it shows "world" only if the
        // entry survived both directions.
        const QByteArray json = service.Serialize(DictBla());
        say("Json " + json);
        say("DictBla " + service.Deserialize<DictBla>(json).dict.at("hello"));
        button("Read loosely", [this] { return JsonWorkaround::encode(JsonWorkaround::decode(loose.text)); });
    }

    // The text is deliberately malformed: a doubled comma, and none before "more" or between 1 and
    // 2. A strict JSON parser would refuse it.
    Field loose{this, "text", R"({"dict":{"hello":"world",,} "more":[1 2]})"};
};

struct EncryptionTest : Tester {
    explicit EncryptionTest(const DataFolder& folder) {
        // Shows the version from the loaded config, not from the one in memory, so the line
        // depends on the file.
        attempt([&] {
            const FileRepository<Config> repository(folder, "samples/config.tide");
            Config config;
            config.configVersion = Version::FromApplication();
            repository.Save(config);
            say("Config Version " + repository.Load().configVersion.ToString());
        });
        // The result replaces the typed text and is also what the button returns. Decrypt can thus
        // follow directly with the same password, while a second Encrypt works on text that is
        // already encrypted.
        button("Encrypt", [this] { return text.text = module.EncryptString(text.text, password.text, true); });
        button("Decrypt", [this] { return text.text = module.DecryptString(text.text, password.text, true); });
    }

    const AdvancedEncryptionModule module;
    Field text{this, "text", "The mill turns."}, password{this, "password", {}, Field::Secret};
};

// The text of the url field is the key for adding, looking up and downloading. After "Add a plain
// picture", "Look up" with the same text should give "64 x 48"; another text asks for another
// entry.
struct PictureCacheTester : Tester {
    explicit PictureCacheTester(Container& game) : cache(game.make<TextureCache>()) {
        cache->LoadCache("Samples");
        button("Add a plain picture", [this] {
            QImage picture(64, 48, QImage::Format_RGB888);
            picture.fill(Qt::darkGreen);
            cache->AddToCache(url.text, picture);
        });
        button("Download", [this] { return download(); });
        button("Look up", [this] {
            const auto picture = cache->TryGetCachedEntity(url.text);
            return picture ? QStringLiteral("%1 x %2").arg(picture->width()).arg(picture->height()) : "Not cached";
        });
        button("CleanUpCache", [this] { cache->CleanUpCache(); });
        button("ClearCache", [this] { cache->ClearCache(); });
    }

    // Ends early for an address that is cached already. Otherwise it waits for the download, with
    // a date one day ahead, and reports only a failure.
    Routine download() {
        if (cache->HasCached(url.text)) co_return say("It is cached already.");
        const bool hasCome =
            co_await cache->DownloadAndCache(url.text, DateTime(QDateTime::currentDateTime().addDays(1)));
        if (!hasCome) fail("No picture came.");
    }

    const std::unique_ptr<TextureCache> cache;
    Field url{this, "url", "http://127.0.0.1/mill.jpg"};
};

struct SmallPiecesTester : Tester {
    SmallPiecesTester() {
        // The list buttons say nothing themselves. Their messages come from these two events, so a
        // line appears only when the list reports a change.
        list.OnItemAdded.add(*this, [this](const QString& item) { say("Added " + item); });
        list.OnItemRemoved.add(*this, [this](const QString& item) { say("Removed " + item); });
        button("Convert V1 to V4", [this] {
            const Morvish::V4 converted = Morvish::Convert({number.number()});
            return QStringLiteral("s = %1, blargh = %2").arg(converted.s).arg(converted.blargh);
        });
        // toFloat gives 0 for text that is no number, so such input is rounded as 0.
        button("Round to fives", [this] { return RoundToNextNumberStep(number.text.toFloat(), 5); });
        button("MD5", [this] { return MD5Helper::CalculateHash(text.text); });
        button("Mask", [this] { return QString(Mask(text.text).toHex()); });
        button("Halve saturation", [this] { return ChangeSaturation(QColor(text.text), 0.5).name(); });
        button("Add to list", [this] { list.AddItem(text.text); });
        button("Remove from list", [this] { list.RemoveItem(text.text); });
        button("Use a power-up", [this] {
            // front needs at least one item, so an empty bag first gets a new Lantern.
            if (bag.Count() == 0) bag.Add(std::make_shared<PowerUp>("Lantern", "lantern", 3, [](Item&) {}));
            bag.Use(bag.Items().front());
        });
    }

    // Makes a callback that puts the given words before the item's name. It keeps only the
    // pointer, so the text has to outlive the bag, as a string literal does.
    PowerUpInventory::Callback telling(const char* done) {
        return [this, done](PowerUpInventory&, PowerUp& item) { say(done + item.DisplayName()); };
    }

    ListContainer<QString> list;
    PowerUpInventory bag{telling("Added "), telling("Removed "), telling("Used ")};
    // One text serves several buttons. Its default is a colour because "Halve saturation" reads it
    // as one, while MD5, Mask and the list take it as plain text.
    Field number{this, "number", "7"}, text{this, "text", "#d1603d"};
};

}

TesterKinds storageTesters() {
    return {
        testerKind<SaveLoadTest>("Save and load"),     testerKind<DictTest>("Dictionary"),
        testerKind<EncryptionTest>("Encryption"),      testerKind<PictureCacheTester>("Picture cache"),
        testerKind<SmallPiecesTester>("Small pieces"),
    };
}

}
