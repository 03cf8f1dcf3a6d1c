/*
 * Checks when observers are called and what developers are told of misuse. A small kingdom with
 * two options is changed through its members, while the fixture listens and collects the shown
 * values, the names from PropertyChanged and the log. Two tests declare many options late, so that
 * the list of options has to grow while observers are already registered.
 */
#include "core/observable/Observable.h"
#include "engine/testing/CapturedLog.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;

struct Kingdom : ObservableObject {
    struct ObservableOptions {
        // The key differs from the member's name, which shows that observers are given the key.
        static inline const QString Diamonds = QStringLiteral("HardCurrency");
        static inline const QString Level = QStringLiteral("Level");
    };
    using ObservableObject::notifyObservers;

    Observable<double> Diamonds{this, ObservableOptions::Diamonds};
    Observable<int> Level{this, ObservableOptions::Level, 1};
};
using Options = Kingdom::ObservableOptions;

struct ObservableObjectTest : testing::Test, Listener {
    void showDiamonds() { shown.push_back(kingdom.Diamonds); }
    void showLevel() { shown.push_back(kingdom.Level); }
    void note(ObservableObject& sender, const QString& name) {
        EXPECT_EQ(&sender, &kingdom);
        names << name;
    }

    Kingdom kingdom;
    std::vector<double> shown;
    QStringList names;
    CapturedLog log;
};

// Diamonds start at 0 and Level at 1. Setting 0 therefore tells nobody, then 40, 40 - 15 = 25 and
// 1 + 1 = 2 are shown. The value is stored before observers are called, so they read the new one.
TEST_F(ObservableObjectTest, notifiesAnOptionOnlyWhenItsValueReallyChanges) {
    kingdom.addObserver(Options::Diamonds, this, &ObservableObjectTest::showDiamonds);
    kingdom.addObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    kingdom.PropertyChanged.add(this, &ObservableObjectTest::note);
    kingdom.Diamonds = 0;
    kingdom.Diamonds = 40;
    kingdom.Diamonds -= 15;
    kingdom.Level = kingdom.Level + 1;
    EXPECT_THAT(shown, ElementsAre(40, 25, 2));
    EXPECT_THAT(names, ElementsAre("HardCurrency", "HardCurrency", "Level"));
    EXPECT_THAT(log.lines, IsEmpty());
}

// Each misuse leaves one line in the log, in the order of the calls. The second registration is
// ignored, so 5 is shown once, and after the removal 6 reaches nobody.
TEST_F(ObservableObjectTest, tellsDevelopersOfMisuseAndIgnoresIt) {
    kingdom.addObserver("Gold", this, &ObservableObjectTest::showLevel);
    kingdom.notifyObservers("Gold");
    kingdom.AddObservableOption(Options::Level);
    kingdom.addObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    kingdom.addObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    kingdom.Level = 5;
    kingdom.removeObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    kingdom.removeObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    kingdom.Level = 6;
    EXPECT_THAT(shown, ElementsAre(5));
    EXPECT_THAT(log.lines,
                ElementsAre(EndsWith("'Gold' is no observer option!"), EndsWith("'Gold' is no observer option!"),
                            EndsWith("ObservableModel already has observable option: Level"),
                            HasSubstr("ObservableModel already contains callback: Quillmere::"),
                            HasSubstr("ObservableModel does not contain callback: Quillmere::")));
}

// A hundred further options make the vector move its entries, and the observer must move along
// with its option.
TEST_F(ObservableObjectTest, optionsThatAreDeclaredLaterLeaveObserversInPlace) {
    kingdom.addObserver(Options::Level, this, &ObservableObjectTest::showLevel);
    for (int i = 0; i < 100; ++i)
        kingdom.AddObservableOption(QString::number(i));
    kingdom.Level = 7;
    EXPECT_THAT(shown, ElementsAre(7));
}

// Here the list grows in the middle of a notification, and the observer adds a second callback to
// the very option that is being notified. The new callback must miss the change under way and hear
// the next one.
TEST_F(ObservableObjectTest, anOptionDeclaredByAnObserverServesFromThenOn) {
    struct Watcher : Listener {
        void declare() {
            for (int i = 0; i < 100; ++i)
                kingdom->AddObservableOption(QString::number(i));
            kingdom->addObserver(Options::Level, this, &Watcher::count);
        }
        void count() { ++counted; }
        Kingdom* kingdom;
        int counted = 0;
    } watcher;
    // Must be set before Level changes, because declare() uses the pointer.
    watcher.kingdom = &kingdom;
    kingdom.addObserver(Options::Level, &watcher, &Watcher::declare);
    kingdom.Level = 2;
    EXPECT_EQ(watcher.counted, 0);
    // Taken out so that the second change only counts. Otherwise it would declare the same hundred
    // options again and log each of them.
    kingdom.removeObserver(Options::Level, &watcher, &Watcher::declare);
    kingdom.Level = 3;
    EXPECT_EQ(watcher.counted, 1);
}

}
}
