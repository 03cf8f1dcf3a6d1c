#pragma once

#include "app/Game.h"
#include "engine/data/EnumNames.h"
#include "engine/testing/Clicks.h"
#include "engine/testing/Reach.h"
#include "engine/testing/SilentFaults.h"
#include "engine/testing/TemporaryFolder.h"
#include "engine/testing/VisibleModels.h"
#include "production/currencies/SoftCurrencyService.h"
#include "progression/tutorial/TutorialService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/news/HiddenNews.h"
#include "ui/popups/PopupViewModel.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QEventLoop>
#include <QJsonArray>
#include <QJsonDocument>
#include <QMouseEvent>
#include <QQuickItem>
#include <QTimer>
#include <QtGui/qtestsupport_gui.h>
#include <functional>
#include <gtest/gtest.h>
#include <optional>

namespace Quillmere {

/// Keeps events of the screen's real pointer from a window. That pointer enters and leaves with the windows of other
/// tests, and a button whose pointer leaves between press and release is not clicked.
class Undisturbed : public QObject {
    bool eventFilter(QObject*, QEvent* event) override {
        const QEvent::Type type = event->type();
        return event->spontaneous() &&
               (event->isInputEvent() || type == QEvent::Enter || type == QEvent::Leave || type == QEvent::FocusOut);
    }
};

/// The real game with its server, controlled by simulated input. Every logged fault fails the test, unless it is
/// expected by `faults`. Suites of played tests must be named `...PlayedTest`, so that only few run in parallel.
struct PlayedGame {
    PlayedGame() {
        qputenv("XDG_DATA_HOME", folder.path("").toUtf8());
        // A first start looks for the save file of an earlier installation, and finds none.
        faults.expect("Loading _backupdata failed");
        faults.expect("Both LocalData and its Backup failed");
        // Qt WebEngine 6.4 warns of three of its own types when the first page loads it.
        faults.expect("You should not use it as a QML type");
    }
    ~PlayedGame() {
        game.reset();
        for (const QString& fault : faults.unexpected())
            ADD_FAILURE() << qPrintable(fault);
    }

    /// Returns whether the condition becomes true in time. On a busy machine there is more time, for the limit also
    /// counts frames. On failure a picture of the window is saved.
    template<class Condition>
    bool waitFor(Condition condition) {
        QElapsedTimer time;
        time.start();
        const int first = pictures;
        while (!condition()) {
            if (time.hasExpired(pictures - first < 600 ? 240'000 : 60'000)) return keepLatePicture(), false;
            // An event loop like the game's, for only there does Qt delete objects by deleteLater().
            QEventLoop loop;
            QTimer::singleShot(2, &loop, &QEventLoop::quit);
            loop.exec();
        }
        return true;
    }
    /// Waits until the place no longer moves, for panels slide in and the camera glides.
    std::optional<QPointF> waitForStill(const std::function<std::optional<QPointF>()>& find) {
        std::optional<QPointF> place;
        const bool isStill = waitFor([&] {
            const auto former = std::exchange(place, find());
            watch(200);
            return place && former == place;
        });
        return isStill ? place : std::nullopt;
    }
    void rest(int milliseconds) {
        QElapsedTimer time;
        time.start();
        waitFor([&] { return time.hasExpired(milliseconds); });
    }
    /// Lets the game run for this time, and for at least some frames, for on a slow machine animations take longer.
    void watch(int milliseconds, int least = 4) {
        const int first = pictures;
        rest(milliseconds);
        waitFor([&] { return pictures >= first + least; });
    }

    static void dismissNews() {
        Preferences preferences{DataFolder()};
        const QJsonDocument news = QJsonDocument::fromJson(ShippedFolder().read("news.json"));
        for (const QJsonValue& entry : news["game"].toArray())
            HiddenNews(preferences).add(entry.toObject());
    }

    void launch() {
        if (!readsNews) dismissNews();
        game.emplace(*edition);
        game->window().installEventFilter(&undisturbed);
        QObject::connect(&game->window(), &QQuickWindow::afterAnimating, [this] { ++pictures; });
        game->window().resize(firstSize);
    }
    void start() {
        launch();
        ASSERT_TRUE(waitFor([&] { return game->isPlaying(); }));
        if (!isPupil) base().get<TutorialService>().SolveTutorials();
        watch(1000);
    }
    void keepPicture(const char* name) { game->window().grabWindow().save(QString(PICTURES "/game-%1.png").arg(name)); }
    void keepLatePicture() {
        if (!game) return;
        keepPicture(qPrintable(QString("late-") + testing::UnitTest::GetInstance()->current_test_info()->name()));
    }
    /// Saves a picture in each shape of the window, some time after resizing it. The wide shape is the last one, and
    /// stays.
    void keepPictures(const QString& name, int milliseconds = 400) {
        for (const QSize size : {QSize(360, 640), QSize(608, 1080), QSize(640, 360), QSize(1280, 720)}) {
            game->window().resize(size);
            watch(milliseconds);
            keepPicture(qPrintable(QString("%1-%2").arg(name).arg(size.width())));
        }
    }

    /// A move, press or release of the pointer.
    void point(QEvent::Type type, QPointF place, Qt::MouseButtons held = Qt::NoButton) {
        if (usesFinger) {
            if (type == QEvent::MouseButtonPress) touch({{QEventPoint::Pressed, place}});
            if (type == QEvent::MouseMove && held) touch({{QEventPoint::Updated, place}});
            if (type == QEvent::MouseButtonRelease) touch({{QEventPoint::Released, place}});
            return;
        }
        const Qt::MouseButton button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, place, game->window().mapToGlobal(place), button, held, Qt::NoModifier);
        QCoreApplication::sendEvent(&game->window(), &event);
    }
    /// Sends events of fingers on a touch screen through Qt, as real ones are. A finger of unknown state is not there.
    void touch(const std::vector<std::pair<QEventPoint::State, QPointF>>& fingers) {
        static const QPointingDevice* touchScreen = QTest::createTouchDevice();
        QList<QEventPoint> points;
        int id = 0;
        for (const auto& [state, place] : fingers)
            if (++id; state != QEventPoint::Unknown)
                points << QEventPoint(id, state, place, game->window().mapToGlobal(place));
        qt_handleTouchEventv2(&game->window(), touchScreen, points);
    }
    void tap(QPointF place, int hold = 100, int pause = 700) {
        for (const QEvent::Type type : {QEvent::MouseMove, QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            point(type, place, type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton);
            rest(hold);
        }
        if (pause) watch(pause);
    }
    /// Taps 30 times a second for a moment. On a slow machine many taps come between two frames.
    void tapQuickly(QPointF place) {
        QElapsedTimer time;
        time.start();
        rest(100);
        for (qint64 taps = time.elapsed() * 30 / 1000; taps > 0; --taps) {
            point(QEvent::MouseButtonPress, place, Qt::LeftButton);
            point(QEvent::MouseButtonRelease, place);
        }
    }
    /// Drags with the pointer, which rests for `hold` milliseconds before the release. With 0 the drag ends with a
    /// fling.
    void drag(QPointF from, QPointF by, int hold = 400) {
        constexpr int steps = 8;
        point(QEvent::MouseMove, from);
        point(QEvent::MouseButtonPress, from, Qt::LeftButton);
        for (int step = 1; step <= steps; ++step) {
            rest(20);
            point(QEvent::MouseMove, from + by * step / steps, Qt::LeftButton);
        }
        rest(hold);
        point(QEvent::MouseButtonRelease, from + by);
    }
    void key(int key, Qt::KeyboardModifiers modifiers = {}, const QString& text = {}, int hold = 0) {
        for (const QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, modifiers, text);
            QCoreApplication::sendEvent(&game->window(), &event);
            rest(hold);
        }
    }
    /// Presses a key for each character. Qt WebEngine ends the program when one key brings more than three.
    void type(const QString& text) {
        for (const QChar character : text)
            key(Qt::Key_unknown, {}, character);
    }
    void tapBuilding(ProducerType type) {
        const auto& positions = view().get<ScreenPositionsRepository>();
        const auto place = waitForStill([&]() -> std::optional<QPointF> {
            if (!positions.HasKey(enumName(type))) return std::nullopt;
            return positions.GetPosition(enumName(type)).ScreenPosition.toPointF();
        });
        ASSERT_TRUE(place);
        ASSERT_TRUE(waitFor([&] {
            tap(*place);
            return town().ObjectSelectionData->SelectedObject != nullptr;
        }));
    }
    bool offers(const QString& text) { return find(*game->window().contentItem(), text); }
    bool isGone(const QString& text) {
        return waitFor([&] { return !offers(text); });
    }
    /// Presses a control, and repeats that until it reports a click, for something may cover it at the last moment.
    void press(const QString& text) {
        ASSERT_TRUE(waitFor([&] {
            QPointer<QQuickItem> control;
            const auto place = waitForStill([&]() -> std::optional<QPointF> {
                control = findInReach(text);
                return control ? std::optional(centreOf(*control)) : std::nullopt;
            });
            if (!place || !control) return false;
            const Clicks clicks(*control);
            tap(*place, 50, 0);
            for (int i = 0; i < 10 && !clicks.heard(); ++i)
                watch(20, 1);
            return clicks.heard();
        })) << qPrintable(text);
        watch(500);
    }
    void goBack() {
        key(Qt::Key_Escape, {}, {}, 100);
        watch(600);
    }
    /// The controls that bear this text, icon or price, or are made from this look.
    static QList<QQuickItem*> findAll(QQuickItem& place, const QString& name) {
        if (!place.isVisible() || !place.isEnabled()) return {};
        const auto bears = [&](const char* property) { return place.property(property) == name; };
        const bool isControl = place.metaObject()->indexOfSignal("clicked()") >= 0;
        if (isControl && (bears("text") || bears("icon") || bears("price") || lookOf(place) == name)) return {&place};
        QList<QQuickItem*> found;
        for (QQuickItem* child : place.childItems())
            found << findAll(*child, name);
        return found;
    }
    static QQuickItem* find(QQuickItem& place, const QString& name) { return findAll(place, name).value(0); }
    /// The first such control that nothing covers.
    QQuickItem* findInReach(const QString& name) {
        const QList<QQuickItem*> controls = findAll(screen(), name);
        const auto found =
            std::ranges::find_if(controls, [](const QQuickItem* control) { return isInReach(*control); });
        return found == controls.end() ? nullptr : *found;
    }
    /// Whether something visible has this text.
    bool reads(const QString& text) { return shownWith("text", text); }
    QQuickItem* shownWith(const char* property, const QString& value) {
        QQuickItem* found = nullptr;
        forEachBelow(screen(), [&](QObject& object) {
            auto* item = qobject_cast<QQuickItem*>(&object);
            if (!found && item && item->isVisible() && item->property(property) == value) found = item;
        });
        return found;
    }
    template<class T>
    T* shown() {
        return findBelow<T>(&screen());
    }

    /// Whether nothing covers the town or the map.
    bool isFree() {
        const QQuickItem* menu = find(screen(), "menu");
        return game->isPlaying() && menu && isInReach(*menu) && !shown<PopupViewModel>();
    }
    void growTo(TownData& town, int level) {
        while (town.Level < level) {
            const double missing = base().get<ConfigService>().TownLayoutGloryToLevel(town, town.Level) -
                                   town.GetCurrency(SoftCurrency::Glory);
            base().get<SoftCurrencyService>().AddCurrency(town, SoftCurrency::Glory,
                                                          std::max(missing, 0.0) * 1.001 + 1);
        }
    }

    int visibleModels() { return visibleModelsOf(*game->window().contentItem()); }

    Container& base() { return game->scenes().find("Base")->container(); }
    Container& view() { return game->scenes().find("TownView")->container(); }
    QQuickItem& screen() { return *game->window().contentItem(); }
    KingdomData& kingdom() { return base().get<KingdomDataRepository>().Data(); }
    TownData& town() { return view().get<TownData>(); }
    int levelOf(ProducerType type) { return town().GetProducerDataOfLocation(type)->OutputLevel; }
    double money() { return town().GetCurrency(SoftCurrency::Money); }

    SilentFaults faults;
    Edition* edition = &Edition::forPlayers();
    TemporaryFolder folder;
    Undisturbed undisturbed;
    std::optional<Game> game;
    /// The number of frames that the game has begun to draw.
    int pictures = 0;
    /// The size of the window at every start. A small one is drawn much faster.
    QSize firstSize{1280, 720};
    /// Whether the player goes through the tutorial, which is skipped otherwise.
    bool isPupil = false;
    bool readsNews = false;
    /// Whether to use a finger instead of the mouse.
    bool usesFinger = false;
};

}
