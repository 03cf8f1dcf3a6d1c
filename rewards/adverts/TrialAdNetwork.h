#pragma once

#include "engine/platform/AdNetwork.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// Stands in where there is no advert network. It fetches nothing: a sheet takes the place of the video.
class TrialAdNetwork : public AdNetwork {
public:
    void initialise(const QString&, bool) override { _initialised = true; }
    bool isReady(const QString&) const override { return _initialised && !_answer; }
    void show(const QString& placement, Delegate<Result> answer) override;

    /// Ends the advert that is playing, if one is.
    void end(Result result);

    Event<> begun;

private:
    bool _initialised = false;
    std::optional<Delegate<Result>> _answer;
};

/// The sheet where an advert would play. Its end finishes the advert; closing it earlier skips it.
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
