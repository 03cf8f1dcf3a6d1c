#include "rewards/adverts/TrialAdNetwork.h"

#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void TrialAdNetwork::show(const QString&, Delegate<Result> answer) {
    _answer = std::move(answer);
    begun();
}

void TrialAdNetwork::end(Result result) {
    if (const auto answer = std::exchange(_answer, std::nullopt); answer && !answer->over()) (*answer)(result);
}

TrialAdvert::Presenter::Presenter(Container& game, TrialAdNetwork* network) {
    if (!network) return;
    network->begun.add(*this, [&game] {
        game.get<PopupHandler>().RequestDisplayPopup(create<TrialAdvert>(game, "TrialAdvertLook.qml"));
    });
}

void TrialAdvert::frame(double seconds) {
    if (isClosing()) return;
    _secondsLeft = std::max(0., _secondsLeft - seconds);
    emit ticked();
    if (_secondsLeft == 0) end(AdNetwork::Result::Finished);
}

void TrialAdvert::end(AdNetwork::Result result) {
    if (isClosing()) return;
    StartOutAnimation();
    _network->end(result);
}

}
