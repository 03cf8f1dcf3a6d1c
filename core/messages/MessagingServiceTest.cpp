/*
 * Checks delivery by key, passing of records by reference, removal, and the refusal of mismatched
 * types. The fixture is the listener, and its methods write what they hear into heard, so that
 * order and number of calls can be compared. The type of a key holds only while somebody listens;
 * the last two tests show it being refused and then freed.
 */
#include "core/messages/MessagingService.h"
#include "core/messages/MessageKeys.h"

#include <QString>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct Town {
    Town() = default;
    // Without a copy constructor the bus passes Town as a mutable reference, which raiseLevel
    // needs.
    Town(const Town&) = delete;
    int level = 0;
};

struct MessagingServiceTest : testing::Test, Listener {
    void hear() { heard.push_back("hear"); }
    void hearOnce() {
        heard.push_back("once");
        // Removes itself while the broadcast that called it is still running.
        bus.RemoveListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hearOnce);
    }
    void hearOpen(bool open) { heard.push_back(open ? "open" : "closed"); }
    void hearScene(const QString& scene) { heard.push_back(scene); }
    void raiseLevel(Town& town) { ++town.level; }

    MessagingService bus;
    std::vector<QString> heard;
};

TEST_F(MessagingServiceTest, reachesThoseWhoListenUnderTheKey) {
    // No channel exists yet for this key, so the message is dropped without an error.
    bus.Broadcast(GeneralEvents::GameStarted);
    bus.AddListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hearOnce);
    bus.AddListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hear);
    bus.AddListener(GeneralEvents::SceneLoaded, this, &MessagingServiceTest::hearScene);
    bus.AddListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hearOpen);
    bus.Broadcast(GeneralEvents::GameStarted);
    // By now hearOnce is gone, so this round adds only the second "hear".
    bus.Broadcast(GeneralEvents::GameStarted);
    // A bare literal would be sent as a char array, not as a QString, and be refused.
    const QString scene = "Base";
    bus.Broadcast(GeneralEvents::SceneLoaded, scene);
    bus.Broadcast(GeneralEvents::MenuDisplay, true);
    EXPECT_THAT(heard, ElementsAre("once", "hear", "hear", "Base", "open"));
}

TEST_F(MessagingServiceTest, handsRecordsOverThemselves) {
    bus.AddListener(TownEvents::TownLevelChanged, this, &MessagingServiceTest::raiseLevel);
    Town town;
    bus.Broadcast(TownEvents::TownLevelChanged, town);
    // The listener changed this very object; a copy would have left the level at 0.
    EXPECT_EQ(town.level, 1);
}

TEST_F(MessagingServiceTest, oneRemovalLeavesOneOfTwo) {
    bus.AddListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hear);
    // The same method added twice is kept twice, and one removal takes away one of them.
    bus.AddListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hear);
    bus.RemoveListener(GeneralEvents::GameStarted, this, &MessagingServiceTest::hear);
    bus.Broadcast(GeneralEvents::GameStarted);
    EXPECT_THAT(heard, ElementsAre("hear"));
}

TEST_F(MessagingServiceTest, refusesOtherTypesWhileSomebodyListens) {
    const auto message = [](auto action) -> std::string {
        try {
            action();
        } catch (const std::logic_error& error) {
            // Both exception types derive from logic_error, so one handler serves adding, removing
            // and broadcasting.
            return error.what();
        }
        return "nothing thrown";
    };
    bus.AddListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hearOpen);
    // A plain bool parameter shows up as bool const& because the text names the type in which the
    // bus delivers it.
    EXPECT_EQ(message([&] { bus.AddListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hear); }),
              "Attempting to add listener with inconsistent signature for event type MenuDisplay. Current listeners "
              "have type void (bool const&) and listener being added has type void ()");
    EXPECT_EQ(message([&] { bus.RemoveListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hear); }),
              "Attempting to remove listener with inconsistent signature for event type MenuDisplay.Current listeners "
              "have type void (bool const&) and listener being removed has type void ()");
    // Types must match exactly: a float is not converted to bool, though C++ would allow it in a
    // call.
    EXPECT_EQ(message([&] { bus.Broadcast(GeneralEvents::MenuDisplay, 1.0f); }),
              "Broadcasting message \"MenuDisplay\" but listeners have a different signature than the broadcaster.");
    // The refused calls have left the first listener in place.
    bus.Broadcast(GeneralEvents::MenuDisplay, false);
    EXPECT_THAT(heard, ElementsAre("closed"));

    bus.RemoveListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hearOpen);
    // With the last listener gone, the broadcast returns before it compares types, so the float
    // passes unnoticed.
    bus.Broadcast(GeneralEvents::MenuDisplay, 1.0f);
    // The empty channel is replaced by one without arguments, so the signature refused above is
    // now accepted.
    bus.AddListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hear);
}

TEST_F(MessagingServiceTest, aListenerThatIsGoneFreesItsKey) {
    {
        // The handle ends with this block and takes the listener with it.
        const auto subscription = bus.subscribe(GeneralEvents::MenuDisplay, [](bool) {});
    }
    bus.AddListener(GeneralEvents::MenuDisplay, this, &MessagingServiceTest::hear);
    // Fits the new channel without arguments, though the key carried a bool before.
    bus.Broadcast(GeneralEvents::MenuDisplay);
    EXPECT_THAT(heard, ElementsAre("hear"));
}

}
}
