/*
 * Plays the small scenes of particular tutorial steps: coins fly in, money and workers are handed
 * over, the camera moves. In begin a part hooks a handler to a moment of its step, such as its
 * closing, display or solving. The handler packs the designer's values into lambdas and passes
 * them with delays to TutorialJobs. These lambdas copy the values and refer only to long-lived
 * services, never to the part, so a job may run after the step has gone. Keep to that when adding
 * a job: a captured this could dangle.
 */
#include "core/kinds/ProducerType.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/views/SelectedProducer.h"
#include "progression/tutorial/TutorialCamera.h"
#include "progression/tutorial/TutorialGifts.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/tutorial/TutorialJobs.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/camera/CameraService.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {
namespace {

/// What the scripts of steps work with.
struct TutorialScript : TutorialPart {
    // Takes references that the scripts pass on into their delayed jobs, so these three objects
    // must outlive not just the part but also the jobs it has started.
    TutorialScript(TutorialJobs& jobs, TutorialGifts& gifts, TutorialCamera& camera)
        : jobs(jobs), gifts(gifts), camera(camera) {}

    TutorialJobs& jobs;
    const TutorialGifts& gifts;
    const TutorialCamera& camera;
};

/// The first coins, and a look at the first field.
struct WelcomeTutorialViewModel : TutorialScript {
    using TutorialScript::TutorialScript;

    TutorialTown town;
    double _spawnMoneyAfterSeconds = 0.5;
    double _moneyAnimationTimeInSeconds = 0.75;
    double _moneyAmount = 50;
    // Sets only how many coins are seen flying. What the town receives is _moneyAmount, so the two
    // can be tuned apart: by default 5 coins stand for 50 money.
    double _particlesAmount = 5;
    double _focusFirstBuildingAfterSeconds = 2;
    FocusProducer _focusProducerScript;

    void describe(Members& members) {
        members("_spawnMoneyAfterSeconds", _spawnMoneyAfterSeconds);
        members("_moneyAnimationTimeInSeconds", _moneyAnimationTimeInSeconds);
        members("_moneyAmount", _moneyAmount);
        members("_particlesAmount", _particlesAmount);
        members("_focusFirstBuildingAfterSeconds", _focusFirstBuildingAfterSeconds);
        members("_focusProducerScript", _focusProducerScript);
        town.describe(members);
    }
    void begin(TutorialViewModel& step) override {
        // The effects are checked here once. If they are not to be applied, OnClose is never
        // connected, and neither the money nor the look at the field happens.
        if (step.ApplyTutorialEffects()) step.OnClosing.add(this, &WelcomeTutorialViewModel::OnClose);
    }
    void OnClose() {
        const auto fly = [&gifts = gifts, count = _particlesAmount] { gifts.flyMoney(count); };
        // The town and the amount are copied when the step closes, and the money is added only
        // when the job runs. Until then the town's balance is unchanged.
        const auto give = [&gifts = gifts, town = town, amount = _moneyAmount] {
            gifts.give(town, SoftCurrency::Money, amount);
        };
        jobs.start({{_spawnMoneyAfterSeconds, fly, true}, {_moneyAnimationTimeInSeconds, give}});
        // Started as a list of its own, so the camera's delay is set independently of the two
        // money steps.
        const auto focus = [&camera = camera, producer = _focusProducerScript] { camera.Focus(producer); };
        jobs.start({{_focusFirstBuildingAfterSeconds, focus}});
    }
};

/// Shows where the mill belongs, and sees to it that it can be paid.
struct BuildMillPopupTutorialViewModel : TutorialScript {
    BuildMillPopupTutorialViewModel(TutorialJobs& jobs, TutorialGifts& gifts, TutorialCamera& camera,
                                    ConfigService& config)
        : TutorialScript(jobs, gifts, camera), config(config) {}

    const ConfigService& config;
    TutorialTown town;
    double _zoomOutTimeOffset = 0;
    CameraFocusPointID _focusPointID = CameraFocusPointID::Producer;
    float _scrollTime = 0.75;
    float _zoomTime = 0.75;
    // Must be set to a producer that the town has data for. OnClose looks it up and dereferences
    // the result without a check.
    ProducerType _producerToBuildID = ProducerType::Undefined;
    double _currencyAnimationTimeInSeconds = 1;
    double _moneyParticlesAmount = 10;

    void describe(Members& members) {
        members("_zoomOutTimeOffset", _zoomOutTimeOffset);
        members("_focusPointID", _focusPointID);
        members("_scrollTime", _scrollTime);
        members("_zoomTime", _zoomTime);
        members("_producerToBuildID", _producerToBuildID);
        members("_currencyAnimationTimeInSeconds", _currencyAnimationTimeInSeconds);
        members("_moneyParticlesAmount", _moneyParticlesAmount);
        town.describe(members);
    }
    void begin(TutorialViewModel& step) override {
        if (!step.ApplyTutorialEffects()) return;
        step.OnClosing.add(this, &BuildMillPopupTutorialViewModel::OnClose);
        // OnClose is connected above, before this check, so a step that is shown again or already
        // solved still tops up the money when it closes. It only skips the camera move.
        if (!step.isNew() || step.TutorialData().Solved) return;
        // The times are packed into the camera parameter now, while the town itself is looked up
        // by the job. The selection is cleared there too, directly before the camera moves, so it
        // stays in place during the delay.
        const auto show = [&gifts = gifts, &camera = camera, town = town, point = _focusPointID,
                           way = CameraFocusParameter{.ZoomTime = _zoomTime, .ScrollTime = _scrollTime}] {
            camera.deselect(gifts.town(town));
            camera.Focus(point, way);
        };
        jobs.start({{_zoomOutTimeOffset, show}});
    }
    void OnClose() {
        const auto fly = [&gifts = gifts, count = _moneyParticlesAmount] { gifts.flyMoney(count); };
        const auto give = [&gifts = gifts, &config = config, town = town, wanted = _producerToBuildID] {
            const TownData& data = gifts.town(town);
            // Price and balance are read when the job runs, so money earned or spent during the
            // animation is taken into account.
            const double price = config.ProducerMoneyCost(*data.GetProducerDataOfLocation(wanted), 0);
            // Gives just what is lacking. With a price of 200 and 150 in the town it gives 50;
            // with 250 in the town the difference is -50, and the maximum with 0 keeps the gift
            // from taking money away. The coins fly in either case, as their number doesn't depend
            // on this amount.
            gifts.give(town, SoftCurrency::Money, std::max(0., price - data.GetCurrency(SoftCurrency::Money)));
        };
        jobs.start({{0, fly, true}, {_currencyAnimationTimeInSeconds, give}});
    }
};

/// Flies over the town to the wood.
struct BuildWoodcutterPopupTutorialViewModel : TutorialScript {
    using TutorialScript::TutorialScript;

    TutorialTown town;
    double _zoomOutTimeOffset = 0;
    float _scrollTimeOne = 0.75;
    float _zoomTimeOne = 0.75;
    double _timeOffsetOne = 0.75;
    FocusProducer _producerFocus;

    void describe(Members& members) {
        members("_zoomOutTimeOffset", _zoomOutTimeOffset);
        members("_scrollTimeOne", _scrollTimeOne);
        members("_zoomTimeOne", _zoomTimeOne);
        members("_timeOffsetOne", _timeOffsetOne);
        members("_producerFocus", _producerFocus);
        town.describe(members);
    }
    void begin(TutorialViewModel& step) override {
        if (step.ApplyTutorialEffects()) step.OnClosing.add(this, &BuildWoodcutterPopupTutorialViewModel::OnClose);
    }
    void OnClose() {
        // Clears the selection at once, before either camera move is scheduled, and so without
        // waiting for _zoomOutTimeOffset.
        camera.deselect(gifts.town(town));
        // The first of two moves: out to the overview of the town, with both zoom and scroll
        // easing in and out. The second goes on to the producer. If _timeOffsetOne is changed,
        // compare it with _zoomTimeOne and _scrollTimeOne, which say how long this first move
        // takes; all three are 0.75 by default.
        const auto overview = [&camera = camera,
                               way = CameraFocusParameter{.ZoomTime = _zoomTimeOne,
                                                          .ScrollTime = _scrollTimeOne,
                                                          .ZoomEaseMode = QEasingCurve::InOutQuad,
                                                          .ScrollEaseMode = QEasingCurve::InOutQuad}] {
            camera.Focus(CameraFocusPointID::TownOverview, way);
        };
        const auto focus = [&camera = camera, producer = _producerFocus] { camera.Focus(producer); };
        jobs.start({{_zoomOutTimeOffset, overview, true}, {_timeOffsetOne, focus}});
    }
};

/// The first workers, with some money and diamonds.
struct SetWorkerTutorialViewModel : TutorialScript {
    SetWorkerTutorialViewModel(TutorialJobs& jobs, TutorialGifts& gifts, TutorialCamera& camera,
                               HardCurrencyService& diamonds)
        : TutorialScript(jobs, gifts, camera), diamonds(diamonds) {}

    const HardCurrencyService& diamonds;
    TutorialTown town;
    double _spawnCurrencyAfterSeconds = 0.5;
    double _currencyAnimationTimeInSeconds = 0.75;
    double _moneyParticlesAmount = 5;
    double _workerParticlesAmount = 3;
    double _diamondsParticlesAmount = 2;
    double _workerAmount = 3;
    double _moneyAmount = 300;
    double _diamondsAmount = 2;

    void describe(Members& members) {
        members("_spawnCurrencyAfterSeconds", _spawnCurrencyAfterSeconds);
        members("_currencyAnimationTimeInSeconds", _currencyAnimationTimeInSeconds);
        members("_moneyParticlesAmount", _moneyParticlesAmount);
        members("_workerParticlesAmount", _workerParticlesAmount);
        members("_diamondsParticlesAmount", _diamondsParticlesAmount);
        members("_workerAmount", _workerAmount);
        members("_moneyAmount", _moneyAmount);
        members("_diamondsAmount", _diamondsAmount);
        town.describe(members);
    }
    // Relies on OnFirstDisplay alone to give the gift once. Neither isNew() nor
    // ApplyTutorialEffects() is asked, so connecting grant to another signal would need a check of
    // its own.
    void begin(TutorialViewModel& step) override { step.OnFirstDisplay.add(this, &SetWorkerTutorialViewModel::grant); }
    void grant() {
        // Here diamonds is the number of icons that fly. In the next lambda the same name is the
        // service that books them.
        const auto fly = [&gifts = gifts, money = _moneyParticlesAmount, workers = _workerParticlesAmount,
                          diamonds = _diamondsParticlesAmount] {
            gifts.flyMoney(money);
            gifts.flyWorkers(workers);
            gifts.flyDiamonds(diamonds);
        };
        // Workers and money go to the given town, whereas diamonds are added through their own
        // service without naming a town. The amounts are separate from the icons: by default 3
        // workers, 300 money and 2 diamonds, shown as 3, 5 and 2 icons.
        const auto give = [&gifts = gifts, &diamonds = diamonds, town = town, workers = _workerAmount,
                           money = _moneyAmount, stones = _diamondsAmount] {
            gifts.give(town, SoftCurrency::Worker, workers);
            gifts.give(town, SoftCurrency::Money, money);
            diamonds.AddHardCurrency(stones);
        };
        jobs.start({{_spawnCurrencyAfterSeconds, fly, true}, {_currencyAnimationTimeInSeconds, give}});
    }
};

/// The first worker comes walking to the building that he was hired for.
struct SetWorkerFingerTutorialViewModel : TutorialPart {
    SetWorkerFingerTutorialViewModel(TutorialJobs& jobs, KingdomDataRepository& kingdom,
                                     BuildingViewModelHandler& buildings)
        : jobs(jobs), kingdom(kingdom.Data()), buildings(buildings) {}

    TutorialJobs& jobs;
    const KingdomData& kingdom;
    const BuildingViewModelHandler& buildings;
    double _secondstTillWorkerSpawns = 0;
    DESCRIBE(_secondstTillWorkerSpawns)

    void begin(TutorialViewModel& step) override {
        // Runs while the step is being torn down. The outer lambda may use this because it is
        // called at that moment; the job inside may run later and therefore gets only the kingdom
        // and the buildings. That is also why spawn is static.
        step.OnDestructStart.add(*this, [this] {
            jobs.start({{_secondstTillWorkerSpawns,
                         [&kingdom = kingdom, &buildings = buildings] { spawn(kingdom, buildings); }, true}});
        });
    }
    static void spawn(const KingdomData& kingdom, const BuildingViewModelHandler& buildings) {
        // Town and selection are read when the job runs, not when the step goes. If there is no
        // current town, no selected producer or no view of its building by then, no worker
        // appears.
        const TownData* town = kingdom.LoadedScenesData->CurrentTown;
        const ProducerData* employer = town ? selectedProducer(*town) : nullptr;
        const ProducerViewModel* building =
            employer ? buildings.GetViewModelForLocationID(employer->ProducerTypeID) : nullptr;
        if (!building) return;
        const QVector3D door = building->object()->property("position").value<QVector3D>() + QVector3D(0, 0, 7);
        // Three points that lead to the door, the farthest first. For a building at the origin
        // they are (22, 0, 10), (9, 0, 9) and (0, 0, 7), so the worker approaches along x while z
        // falls slightly.
        const QList<QVector3D> way{door + QVector3D(22, 0, 3), door + QVector3D(9, 0, 2), door};
        building->stage().make(
            "Newcomer.qml", building->container(),
            {.place = placeOf(building->object()), .properties = {{"path", QVariant::fromValue(way)}}});
    }
};

struct FirstSelectSawmillTutorial : TutorialScript {
    using TutorialScript::TutorialScript;

    double _focusAfterSeconds = 0.66;
    FocusProducer _focusProducerScript;
    DESCRIBE(_focusAfterSeconds, _focusProducerScript)

    void begin(TutorialViewModel& step) override {
        // Connected to the start of the display without asking whether the step is new or its
        // effects apply, so the camera also moves for a step that was seen before.
        step.OnDisplayStart.add(*this, [this] {
            const auto focus = [&camera = camera, producer = _focusProducerScript] { camera.Focus(producer); };
            jobs.start({{_focusAfterSeconds, focus}});
        });
    }
};

struct FirstSelectTownHallTutorial : TutorialScript {
    using TutorialScript::TutorialScript;

    double _focusAfterSeconds = 0.66;
    float _zoomTime = 1;
    DESCRIBE(_focusAfterSeconds, _zoomTime)

    void begin(TutorialViewModel& step) override {
        step.OnDisplayStart.add(*this, [this] {
            // Needs no producer, as the camera finds the town hall itself. The designer sets just
            // the delay and the zoom time.
            jobs.start({{_focusAfterSeconds, [&camera = camera, time = _zoomTime] { camera.FocusTownHall(time); }}});
        });
    }
};

struct FocusProducerOnTutorialSolve : TutorialScript {
    using TutorialScript::TutorialScript;

    double _delay = 0.33;
    FocusProducer _focusProducer;
    DESCRIBE(_delay, _focusProducer)

    void begin(TutorialViewModel& step) override { step.OnSolved.add(this, &FocusProducerOnTutorialSolve::StartFocus); }
    void StartFocus() {
        // The delay counts from the solving of the step, not from its display, and the producer is
        // copied so that the job doesn't need this part.
        jobs.start({{_delay, [&camera = camera, producer = _focusProducer] { camera.Focus(producer); }}});
    }
};

struct FocusRegionTownOnTutorialSolve : TutorialPart {
    FocusRegionTownOnTutorialSolve(TutorialJobs& jobs, CameraService& camera, ScreenPositionsRepository& positions)
        : jobs(jobs), camera(camera), positions(positions) {}

    TutorialJobs& jobs;
    const CameraService& camera;
    const ScreenPositionsRepository& positions;
    QString _townID;
    double _delay = 0.33;
    float _tweenDuration = 1;
    DESCRIBE(_townID, _delay, _tweenDuration)

    void begin(TutorialViewModel& step) override {
        step.OnSolved.add(this, &FocusRegionTownOnTutorialSolve::StartFocus);
    }
    void StartFocus() {
        // The key is put together when the step is solved, from the name of the enum value, an
        // underscore and _townID. The position is looked up only when the job runs.
        const auto focus = [&camera = camera, &positions = positions, time = _tweenDuration,
                            town = enumName(ScreenPositionKey::RegionTown) + "_" + _townID] {
            // Without a known position for the town the camera stays where it is, and the job ends
            // quietly. An empty or misspelt _townID therefore shows up only as a missing camera
            // move.
            if (positions.HasKey(town))
                camera.MoveTo(positions.GetPosition(town).WorldPosition, time, QEasingCurve::OutSine);
        };
        jobs.start({{_delay, focus}});
    }
};

}

// TutorialScript is left out on purpose of this list, as it is just the shared base and has no
// begin of its own here. A new script must be added to be available to steps.
void addScriptedParts(TutorialPartKinds& kinds) {
    kinds.add<WelcomeTutorialViewModel, BuildMillPopupTutorialViewModel, BuildWoodcutterPopupTutorialViewModel,
              SetWorkerTutorialViewModel, SetWorkerFingerTutorialViewModel, FirstSelectSawmillTutorial,
              FirstSelectTownHallTutorial, FocusProducerOnTutorialSolve, FocusRegionTownOnTutorialSolve>();
}

}
