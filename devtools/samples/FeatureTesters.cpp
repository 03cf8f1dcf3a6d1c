#include "devtools/looks/ObjectToTextureRenderer.h"
#include "devtools/looks/TextureActions.h"
#include "devtools/pages/Tester.h"
#include "devtools/samples/Awards.h"
#include "engine/storage/Folder.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/model/ProductionBonusService.h"
#include "production/workers/WorkerManagerService.h"
#include "progression/achievements/Achievements.h"
#include "progression/notifications/NotificationHandler.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/shop/CurrencyList.h"
#include "ui/texts/LanguageHelper.h"
#include "ui/texts/Localizer.h"

#include <QBuffer>

namespace Quillmere {

namespace {

struct AchievementTester : Tester {
    explicit AchievementTester(Achievements& achievements) : achievements(achievements) {
        list();
        button("Report", [this] { advance(&Achievements::Report); });
        button("Increment", [this] { advance(&Achievements::Increment); });
    }

    void advance(void (Achievements::*operation)(const QString&, double)) {
        if (!achievements.Ids().contains(id.text)) return fail("There is no achievement " + id.text);
        (achievements.*operation)(id.text, amount.number());
        say(id.text + " completed : " + (achievements.LoadLast(id.text)->Completed() ? "True" : "False"));
        list();
    }

    void list() {
        for (const QString& each : achievements.Ids())
            if (const Achievement* goal = achievements.LoadLast(each))
                say(QStringLiteral("%1 %2: %3 of %4")
                        .arg(each)
                        .arg(goal->Level())
                        .arg(goal->Current(), 0, 'f', 0)
                        .arg(goal->Max(), 0, 'f', 0));
    }

    Achievements& achievements;
    Field id{this, "id", Achievements::ACHIEVEMENT_TAPS_ON_TAP_BUTTON}, amount{this, "amount", "10"};
};

template<class Service>
struct TimedBonusTester : Tester {
    explicit TimedBonusTester(Service& service) : service(service) {
        service.OnBonusTimeExtended.add(*this, [this](auto&, auto&) { say(typeName<Service>() + " Time " + left()); });
        button("GrantBonus", [this] {
            const DateTime before = this->service.BonusExpirationDate();
            this->service.GrantBonus();
            if (this->service.BonusExpirationDate() == before) fail("Nothing was granted.");
        });
    }

    void frame() override { status = left() + " seconds"; }
    QString left() const { return QString::number(service.BonusDuration(), 'f', 0); }

    Service& service;
};

/// Prints two running times, by the monotonic clock and by the device's. They stay equal as long as nobody changes the
/// device's clock.
struct TimeTest : Tester {
    TimeTest(const TimeSyncService& time, const Clock& clock) : time(time), clock(clock) {}

    void frame() override {
        if (clock.seconds() < nextReport) return;
        nextReport = clock.seconds() + 1;
        say("Time since startup " + QString::number(clock.seconds() - startDelta));
        say("Time subtraction " + QString::number(sinceSynchronisation()));
    }
    double sinceSynchronisation() const { return totalSeconds(DateTime(clock.utc()) - time.ServerTime()); }

    const TimeSyncService& time;
    const Clock& clock;
    const double startDelta = clock.seconds() - sinceSynchronisation();
    double nextReport = 0;
};

struct NotificationTester : Tester {
    explicit NotificationTester(NotificationHandler& notifier) {
        notifier.OnNotificationAction.add(*this, [this](const QString& action) { say("Received " + action); });
        button("OnAction", [&] { notifier.OnAction(identifier.text); });
    }

    Field identifier{this, "identifier", "collect"};
};

struct AwardTester : Tester {
    AwardTester() {
        awards.AddAward(std::make_unique<Click10TimesAward>());
        awards.AddAward(std::make_unique<Click20TimesAward>());
        button("Click", [this] { Click(); });
    }

    void Click() {
        statistics.TrackClicks(1);
        awards.Check(statistics);
        for (const auto& award : awards.awards) {
            if (award->IsComplete(statistics) && !award->IsClaimed()) award->Claim();
            lines << award->ToString() + ' ' +
                         (award->IsClaimed() ? "claimed" : QString::number(award->Progress(statistics)));
        }
    }

    Awards awards;
    QMStatistics statistics;
};

struct RenderAndSave : Tester {
    explicit RenderAndSave(const DataFolder& folder) {
        directory.text = folder.path("renders");
        button("Convert", [this] { Convert(objects.text.split(',')); });
        button("Combine", [this] { Combine(objects.text.split(',')); });
    }

    /// The first object, with the others small along its lower edge.
    void Combine(const QStringList& looks) {
        QImage picture = renderer.Render(looks[0].trimmed());
        const int small = picture.width() / 4;
        for (int i = 1; i < looks.size(); ++i)
            picture = TextureActions::Combine(
                picture, TextureActions::ScaleBilinear(renderer.Render(looks[i].trimmed()), small, small),
                QPointF((i - 1) * small, picture.height() - small), true);
        save(picture, filePrefix.text + "s.png");
    }

    void Convert(const QStringList& looks) {
        for (qsizetype i = 0; i < looks.size(); ++i)
            save(renderer.Render(looks[i].trimmed()), filePrefix.text + QString::number(i) + ".png");
    }

    void save(const QImage& picture, const QString& name) {
        const DataFolder folder(directory.text);
        QBuffer file;
        if (!picture.save(&file, "PNG")) return fail("There is no picture for " + name);
        folder.write(name, file.data());
        say("RenderAndSave - Saved to " + folder.path(name));
    }

    const ObjectToTextureRenderer renderer{
        .cameraPosition = {-18, 22, -24}, .lightPosition = {-10, 30, -20}, .focus = {0, 4, 0}};
    Field objects{this, "objects", "Mill.qml,Bakery.qml"}, directory{this, "directory"},
        filePrefix{this, "filePrefix", "building"};
};

/// Switches the worker manager between distributing the workers and making them faster.
struct WorkerManagerTester : Tester {
    explicit WorkerManagerTester(WorkerManagerService::Settings& settings) : settings(settings) {
        button("Toggle", [this] {
            this->settings.UseDistributeWorkersFunctionality = !this->settings.UseDistributeWorkersFunctionality;
        });
    }

    void frame() override {
        status = settings.UseDistributeWorkersFunctionality ? "The manager shares workers out."
                                                            : "The manager spurs workers on.";
    }

    WorkerManagerService::Settings& settings;
};

struct LanguageTester : Tester {
    explicit LanguageTester(Localizer& localizer) {
        say("Languages with texts: " + localizer.GetAvailableLanguages().join(", "));
        say(QStringLiteral("%1 languages with a code: %2")
                .arg(LanguageHelper::GetAvailableLanguages().size())
                .arg(LanguageHelper::GetAvailableLanguageCodes().join(", ")));
        button("ChangeLanguage", [&, this] { localizer.ChangeLanguage(language.text); });
        button("GetSteamLanguageCode", [this] { return LanguageHelper::GetSteamLanguageCode(store.text); });
        button("GetDefaultCultureInfo", [this] {
            const QLocale::Language asked = QLocale(language.text).language();
            const QLocale culture = LanguageHelper::GetDefaultCultureInfo(asked);
            say(LanguageHelper::GetLanguageCode(asked) + ": " + culture.name() + ", " + culture.toString(1234.5) +
                ", " + culture.toString(QDate::currentDate(), QLocale::ShortFormat));
        });
    }

    Field language{this, "language", "de"}, store{this, "name at a desktop store", "koreana"};
};

struct FormattingTester : Tester {
    explicit FormattingTester(const CurrencyFormattingService& amounts) {
        button("FormatCurrency", [&, this] { return amounts.FormatCurrency(amount.text.toDouble()); });
        button("FormatAsInt", [&, this] { return amounts.FormatAsInt(amount.text.toDouble()); });
        button("Time span", [this] {
            using Time = TimeFormattingService;
            const auto span = std::chrono::seconds(amount.number());
            return QStringLiteral("%1 days, %2 weeks, %3 months, %4 years; largest unit: %5; the clock shows %6")
                .arg(Time::ToDays(amount.text.toFloat()))
                .arg(Time::weeks(span))
                .arg(Time::months(span))
                .arg(Time::years(span))
                .arg(Time::GetLargestDateTimeUnit(span))
                .arg(Time::Format(span, Time::Hour | Time::Minute | Time::Second));
        });
        button("Price", [this] { return amount.text + ' ' + CurrencyList::GetSymbol(currency.text); });
        button("GetCountryCode", [this] { return CurrencyList::GetCountryCode(country.text); });
    }

    Field amount{this, "amount", "1234567"}, currency{this, "currency", "EUR"}, country{this, "language", "ENU"};
};

}

TesterKinds featureTesters() {
    return {
        testerKind<AchievementTester>("Achievements"),
        testerKind<TimedBonusTester<EventfulDaysService>>("Eventful days"),
        testerKind<TimedBonusTester<ProductionBonusService>>("Production bonus"),
        testerKind<TimeTest>("Time"),
        testerKind<NotificationTester>("Notification actions"),
        testerKind<AwardTester>("Awards"),
        testerKind<RenderAndSave>("Render and save"),
        testerKind<WorkerManagerTester>("Worker manager"),
        testerKind<LanguageTester>("Languages"),
        testerKind<FormattingTester>("Formatting"),
    };
}

}
