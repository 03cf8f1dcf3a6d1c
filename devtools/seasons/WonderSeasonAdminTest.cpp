/*
 * Drives the season admin page, created from QML, against a server that the fixture owns, and
 * checks the texts that the page shows. The page gets its services from a test device, so it acts
 * with the accounts of that device. A test sets inputs with type(), runs a command with after() or
 * push(), and compares the returned lines. Inputs stay on the page between these calls, so later
 * steps build on earlier ones.
 */
#include "devtools/seasons/WonderSeasonAdminController.h"
#include "engine/scene/Stage.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "engine/testing/ManualClock.h"
#include "online/testing/SeasonPlayer.h"
#include "server/ServerInUse.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::StartsWith;

struct WonderSeasonAdminTest : testing::Test {
    QQuickItem& open() {
        server.nameOperator(device.id);
        services.instance(stage);
        services.instance(server);
        services.instance(device.get<DataFolder>());
        services.instance(device.get<ProtectedPreferences>());
        services.instance(device.get<Vault>());
        services.instance(device.get<HttpClient>());
        QQmlComponent look(&stage);
        look.setData("import QtQuick; import Fernhallow.Devtools; Item { WonderSeasonAdminController {} }", {});
        return create<QQuickItem>(services, &look, &stage.root());
    }
    void type(const QVariantMap& input) {
        // The keys have to be names of the page's properties, since setProperty turns an unknown
        // name into a dynamic property.
        for (const auto& [name, value] : input.asKeyValueRange())
            admin.setProperty(qPrintable(name), value);
    }
    /// Runs the command, and returns the texts on the page; failures begin with "!".
    std::vector<std::string> after(void (WonderSeasonAdminController::*command)()) {
        (admin.*command)();
        // The command can still be running when the call returns, so the results are read only
        // once sendingRequest is false.
        comesTrue([this] { return !admin.property("sendingRequest").toBool(); });
        std::vector<std::string> lines;
        for (const QVariant& result : admin.property("results").toList())
            lines.push_back((result.toMap()["failed"].toBool() ? "!" : "") +
                            result.toMap()["text"].toString().toStdString());
        return lines;
    }
    std::vector<std::string> push() { return after(&WonderSeasonAdminController::pushSeasonData); }

    CapturedLog log;
    TemporaryFolder folder;
    Preferences preferences{folder};
    ServerInUse server{preferences, {folder.path("server")}};
    SeasonPlayer device{QUrl(server.url()).port()};
    ManualClock clock;
    Frames frames{clock};
    Container services;
    Stage stage{frames};
    // The initialiser calls open(), which uses the server, the device, the services and the stage,
    // so this has to be declared after them.
    WonderSeasonAdminController& admin = *findBelow<WonderSeasonAdminController>(&open());
};

TEST_F(WonderSeasonAdminTest, namesTheFirstFaultOfTheInput) {
    // Each step mends the fault that the last message named and so uncovers the next check. The ID
    // -1 passes as a whole number, and its range is checked only after both dates can be read. An
    // end on 5 March lies before the start on 6 March, while an end on the same day is accepted.
    const std::pair<QVariantMap, const char*> steps[] = {
        {{{"seasonID", "x"}}, "!The season ID is no whole number!"},
        {{{"seasonID", "-1"}, {"seasonStart", "06.03.2027"}}, "!No valid date"},
        {{{"seasonEnd", "2027-03-05"}}, "!The season ID has to be equal or larger than 0!"},
        {{{"seasonID", "2"}}, "!The season end date has to be larger than the season start date!"},
        {{{"seasonEnd", "6.3.2027"}}, "!You have to select at least one destinated server!"},
        {{{"sendToDev", true}}, "!You have to load a wonder season config before pushing data!"},
    };
    for (const auto& [input, message] : steps) {
        type(input);
        EXPECT_THAT(push(), ElementsAre(message));
    }
    // Nothing has written season.json yet, so loading it fails.
    EXPECT_THAT(after(&WonderSeasonAdminController::loadConfig), ElementsAre(StartsWith("!")));
    type({{"fileName", "season"}});
    EXPECT_THAT(after(&WonderSeasonAdminController::serializeConfig),
                ElementsAre("!The given FileNameInput is no File string!"));
}

TEST_F(WonderSeasonAdminTest, pushesWholeDaysAndShowsWhatEachServerSaid) {
    after(&WonderSeasonAdminController::serializeConfig);
    after(&WonderSeasonAdminController::loadConfig);
    EXPECT_EQ(admin.loadedConfig().size(), 53);
    device.current();
    type({{"seasonID", "7"},
          {"seasonStart", "05.03.2099"},
          {"seasonEnd", "05.03.2099"},
          {"sendToDev", true},
          {"sendToLive", true},
          {"liveServerURL", server.url()},
          {"devServerURL", "http://example.org"}});
    // Staging comes first, and its failure does not keep the push from the live server.
    EXPECT_THAT(push(),
                ElementsAre(StartsWith("!Staging: Failed to push season data: InternalError | The server needs"),
                            "Live: Successfully pushed season data for SeasonID 7"));

    const Season pushed = device.run(device.seasons().GetSeason(7)).seasons->at(0);
    // The expected day is the one that the page says it sends, not the one that was typed.
    EXPECT_EQ(QDateTime::fromMSecsSinceEpoch(qint64(pushed.seasonStart), Qt::UTC).toString("dd.MM.yyyy hh:mm:ss.zzz"),
              admin.universalStart() + " 00:00:00.000");
    // A day has 86,400,000 milliseconds, so a season that starts and ends on the same day lasts
    // until the last millisecond of it.
    EXPECT_EQ(pushed.seasonEnd - pushed.seasonStart, 86'399'999);
    EXPECT_THAT(after(&WonderSeasonAdminController::getAllLiveSeasons),
                ElementsAre("Successfully received all seasons | Count 3"));
    // The device has accounts for each server separately, and has none at this address.
    type({{"devServerURL", "http://127.0.0.1:1"}});
    EXPECT_THAT(after(&WonderSeasonAdminController::getAllDevSeasons),
                ElementsAre(StartsWith("!Failed to load all seasons: InternalError | This device has no account")));
}

}
}
