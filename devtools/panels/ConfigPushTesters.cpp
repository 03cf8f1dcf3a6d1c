#include "core/configuration/ConfigRepository.h"
#include "devtools/calls/RequestLibrary.h"
#include "devtools/pages/Tester.h"
#include "server/ServerInUse.h"
#include "server/ServerSecrets.h"

namespace Quillmere {

namespace {

/// The common base of both tools: the document that the developer edits, and the key to publish it.
struct ConfigPusher : Tester {
    explicit ConfigPusher(Container& game) : folder(game.get<DataFolder>()), server(game.get<ServerInUse>()) {}

    /// The write key. The key of the game's own server is never sent to another one.
    QString key() const {
        const bool takesOwn = writeKey.text.isEmpty() && server.isOwn();
        return takesOwn ? QString(writeKeyOf(DataFolder(folder.path("server")))) : writeKey.text;
    }

    const DataFolder& folder;
    const ServerInUse& server;
    const SerializationService serialization{};
    const FileRepository<Config> decryptedRepository{folder, "pushed-config.json", false};
    Field writeKey{this, "write key of another server", {}, Field::Secret};
};

struct PushTallowbyConfig : ConfigPusher {
    PushTallowbyConfig(Container& game, const TallowbyBackend& backend, const ConfigRepository& loaded)
        : ConfigPusher(game), backend(backend) {
        status = "Get a version, decrypt it, edit " + decryptedRepository.FilePath() +
                 ", encrypt it and push it under a new version. The next start loads it.";
        setVersion(Version::FromString("0.1.15"));
        button("Version in use", [&] { setVersion(loaded.CurrentConfigVersion.value()); });
        button("Get", [this] { return reporting(Get()); });
        button("Decrypt", [this] {
            decryptedRepository.Save(encryptedRepository.Load());
            say("Result : Decrypt");
        });
        button("Encrypt", [this] {
            encryptedRepository.Save(decryptedRepository.Load());
            say("Result : Encrypt");
        });
        button("Next version", [this] { increment.text = QString::number(increment.strictNumber() + 1); });
        button("Push", [this] { return reporting(Push()); });
    }

    Async<QString> Get() {
        const QByteArray text = co_await backend.GetConfig(versionFromInput());
        const Config config = serialization.Deserialize<Config>(text);
        encryptedRepository.Save(config);
        co_return "Get " + config.configVersion.ToString();
    }

    Async<QString> Push() {
        if (!encryptedRepository.HasFile())
            throw TallowbyBackend::Failure(TallowbyBackend::Error::NetworkError, "There is no encrypted file.");
        Config config = encryptedRepository.Load();
        config.configVersion = versionFromInput();
        Log::info("with version " + config.configVersion.ToString());
        co_await backend.SetConfig(config.configVersion, serialization.Serialize(config), key());
        co_return "Push " + config.configVersion.ToString();
    }

    Routine reporting(Async<QString> command) {
        try {
            const QString result = co_await command;
            say("Result : " + result);
        } catch (const TallowbyBackend::Failure& failure) {
            fail(failure.error == TallowbyBackend::Error::HTTPError ? "Error : HTTPError" : "Error : NetworkError");
            say(failure.what());
        }
    }

    Version versionFromInput() const { return {major.strictNumber(), minor.strictNumber(), increment.strictNumber()}; }
    void setVersion(const Version& version) {
        major.text = QString::number(version.major);
        minor.text = QString::number(version.minor);
        increment.text = QString::number(version.increment);
    }

    const TallowbyBackend& backend;
    const FileRepository<Config> encryptedRepository{folder, "pushed-config.tide"};
    Field major{this, "major"}, minor{this, "minor"}, increment{this, "increment"};
};

struct PushConfig : ConfigPusher {
    PushConfig(Container& game, HttpClient& http, const Device& device) : ConfigPusher(game) {
        status = "Pushes " + decryptedRepository.FilePath() + " under the game's version with this increment.";
        button("Push", [&] {
            const RequestLibrary::Backend backend({http, server.url(), key()}, device);
            return backend.SetConfig(version.strictNumber(), serialization.Serialize(decryptedRepository.Load()));
        });
        button("GenerateDefault", [this] { outcome = Outcome::Undecided; });
    }

    Field version{this, "version", "16"};
};

}

TesterKinds configPushTesters() {
    return {testerKind<PushTallowbyConfig>("Configuration"), testerKind<PushConfig>("Push by number")};
}

}
