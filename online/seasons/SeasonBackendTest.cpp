/*
 * Sends each request of SeasonBackend once through a RequestHandler to a local scripted server,
 * then compares what the server recorded with the expected methods, paths, tokens and bodies.
 */
#include "online/seasons/SeasonBackend.h"

#include "online/backend/JWTUtil.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

TEST(SeasonBackendTest, asksInTheFormThatAnyBackendExpects) {
    // One scripted answer serves all eight requests. It has no records, which is why the two texts
    // checked below are "null".
    const ScriptedServer server({{200, R"({"success":true})"}});
    TestDevice device(server.serverPort());
    device.get<JWTUtil>().SaveUserToken("token");
    SeasonBackend seasons(device.get<RequestHandler>());

    EXPECT_EQ(device.run(seasons.GetCurrentSeason()).ToString(), "null");
    device.run(seasons.GetSeason(7));
    device.run(seasons.GetAllSeasons(1'539'129'600'000));
    EXPECT_EQ(device.run(seasons.GetRank(7)).ToString(), "null");
    device.run(seasons.GetRanks(7, 0, 20));
    device.run(seasons.AddScore(7, 5));
    // The end lies one millisecond after the start, so a time that was rounded on its way into the
    // JSON would show.
    device.run(seasons.AddSeason(7, 1'539'129'600'000, 1'539'129'600'001, "{}"));
    device.run(seasons.UpdateSeason(7, 1, 2, "{}"));

    // ElementsAre also checks order and number, so an extra or repeated request fails the test.
    EXPECT_THAT(server.requests,
                testing::ElementsAre(
                    "GET /ranking/getCurrentSeason Bearer token", "GET /ranking/getSeason?seasonID=7 Bearer token",
                    "GET /ranking/getAllSeasons?seasonStart=1539129600000 Bearer token",
                    "GET /user/getSeasonRank?seasonID=7 Bearer token",
                    "GET /ranking/getSeasonRanks?seasonID=7&from=0&count=20 Bearer token",
                    R"(POST /user/addSeasonScore Bearer token [{"seasonID":7,"score":5,"#type":"AddScoreRequest"}])",
                    R"(PUT /ranking/addSeason Bearer token [{"seasonID":7,"seasonStart":1539129600000.0,)"
                    R"("seasonEnd":1539129600001.0,"reward":"{}","#type":"AddSeasonRequest"}])",
                    R"(PUT /ranking/updateSeason Bearer token [{"seasonID":7,"seasonStart":1.0,"seasonEnd":2.0,)"
                    R"("reward":"{}","#type":"AddSeasonRequest"}])"));
}

}
}
