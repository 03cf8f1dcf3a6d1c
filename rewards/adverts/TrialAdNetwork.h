#pragma once

#include "engine/platform/AdNetwork.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// Replaces the advert network where there is none. It loads nothing, and shows a sheet instead of a video.
class TrialAdNetwork : public AdNetwork {
public:
    void initialise(const QString&, bool) override { _initialised = true; }
    bool isReady(const QString&) const override { return _initialised && !_answer; }
    void show(const QString& placement, Delegate<Result> answer) override;

    /// Ends the current advert, if there is one.
    void end(Result result);

    Event<> begun;

private:
    bool _initialised = false;
    std::optional<Delegate<Result>> _answer;
};

/// The sheet that is shown instead of an advert. When its time is over the advert counts as watched; closing it earlier
/// skips the advert.
class TrialAdvert : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int length READ length CONSTANT)
    Q_PROPERTY(double secondsLeft MEMBER _secondsLeft NOTIFY ticked)
public:
    /// Shows the sheet over the game whenever the stand-in plays.
    struct Presenter : Listener {
        Presenter(Container& game, TrialAdNetwork* network);
    };

    void Construct(TrialAdNetwork& network) { _network = &network; }
    static int length() { return 5; }
    void close() override { end(AdNetwork::Result::Skipped); }

signals:
    void ticked();

protected:
    INJECT(TrialAdvert)
    void frame(double seconds) override;

private:
    void end(AdNetwork::Result result);

    TrialAdNetwork* _network = nullptr;
    double _secondsLeft = length();
};

}
