#include "progression/actionevents/ActionEvent.h"

#include "engine/time/Clock.h"

namespace Quillmere {

namespace {

int eventsMade = 0;

}

ActionEvent::ActionEvent(ProducerData& target, Terms terms, const Clock& clock)
    : Id(eventsMade++), Target(target), Offered(std::move(terms)), _clock(clock) {
    AddObservableOption(ObservableOptions::Active);
    AddObservableOption(ObservableOptions::CurrencyGained);
    AddObservableOption(ObservableOptions::AdBonus);
}

void ActionEvent::SetActive(bool active) {
    if (std::exchange(_active, active) == active) return;
    if (active) {
        _startTime = _clock.seconds();
        CountGains(-_money, -_glory, -_diamonds);
    }
    notifyObservers(ObservableOptions::Active);
}

void ActionEvent::SetAdBonus(bool granted) {
    if (std::exchange(_adBonus, granted) != granted) notifyObservers(ObservableOptions::AdBonus);
}

double ActionEvent::RemainingTime() const { return std::max(0., _startTime + Duration() - _clock.seconds()); }

void ActionEvent::CountGains(double money, double glory, int diamonds) {
    if (money == 0 && glory == 0 && diamonds == 0) return;
    _money += money;
    _glory += glory;
    _diamonds += diamonds;
    notifyObservers(ObservableOptions::CurrencyGained);
}

}
