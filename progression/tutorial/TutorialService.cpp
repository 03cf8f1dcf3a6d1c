#include "progression/tutorial/TutorialService.h"

#include "core/conditions/ConditionsData.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/events/Guard.h"
#include "progression/tutorial/TutorialFactory.h"
#include "rewards/granting/RewardService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {

TutorialService::TutorialService(TutorialFactory& views, TutorialTemplateRepository& templates,
                                 KingdomDataRepository& kingdom, MessagingService& messages, RewardService& rewards,
                                 ConfigService& config, ConditionsData& conditions)
    : _views(views),
      _templates(templates),
      _messages(messages),
      _rewards(rewards),
      _config(config),
      _conditions(conditions),
      _tutorials(*kingdom.Data().TutorialsData) {}

void TutorialService::InitTutorials() {
    const bool isNew = _tutorials.TutorialDatas.empty();
    matchRecordsWithTemplates();
    if (isNew) passWhatWasPlayed();
    // Showing a step may solve others.
    for (const Tutorial& step : std::vector(_tutorials.TutorialDatas))
        if (!step->Solved) waitFor(step);
}

void TutorialService::matchRecordsWithTemplates() {
    const auto& templates = _templates.Templates.Templates;
    auto& steps = _tutorials.TutorialDatas;
    std::erase_if(steps, [&](const Tutorial& step) { return !templates.contains(step->TemplateID); });
    const auto isForgotten = [&](const Tutorial& step) { return !std::ranges::count(steps, step); };
    if (isForgotten(_tutorials.CurrentKeyTutorial)) _tutorials.CurrentKeyTutorial = nullptr;
    if (isForgotten(_tutorials.LastTutorialSolved)) _tutorials.LastTutorialSolved = nullptr;

    for (const auto& [id, described] : templates) {
        auto known = std::ranges::find(steps, id, [](const Tutorial& step) { return step->TemplateID; });
        if (known == steps.end()) known = steps.insert(known, std::make_shared<TutorialData>(id));
        (*known)->Template = &described;
    }
}

/// Solves the lessons that a player of an older version has long put into practice.
void TutorialService::passWhatWasPlayed() {
    auto& steps = _tutorials.TutorialDatas;
    const auto hasEnd = [](const Tutorial& step) { return !step->Template->SolveCondition.isEmpty(); };
    const auto first = std::ranges::find_if(steps, hasEnd);
    if (first == steps.end() || !isDone(*first)) return;
    const auto last = std::ranges::find_if(steps.rbegin(), steps.rend(), [this](const Tutorial& step) {
                          return isDone(step);
                      }).base();
    for (auto step = steps.begin(); step != last; ++step)
        (*step)->Solved = true;
}

void TutorialService::waitFor(const Tutorial& step) {
    Condition& due = _conditions.at(step->Template->InvokeCondition);
    Subscription change = due.subscribe([this, step] { RequestTutorialDisplay(step); });
    if (due.ConditionFulfilled())
        RequestTutorialDisplay(step);
    else
        _waiting[step.get()] = std::move(change);
}

void TutorialService::RequestTutorialDisplay(const Tutorial& step) {
    if (isQueued(step))
        step->Active = isFulfilled(step->Template->InvokeCondition) && _tutorials.QueuedTutorials().back() == step;
    else
        ShowTutorial(step);
}

void TutorialService::ShowTutorial(const Tutorial& step, TutorialDisplay display) {
    if ((step->Solved && display.CloseOnSolved) || isQueued(step)) return;
    if (!step->InvokedBefore) giveRewardOfLastStep();
    if (!_tutorials.QueuedTutorials().empty()) _tutorials.QueuedTutorials().back()->Active = false;
    _tutorials.PushOnQueuedTutorials(step);
    // A goal that is reached already does not replace the current one.
    if (step->Template->KeyTutorial && !isDone(step)) _tutorials.CurrentKeyTutorial = step;
    step->Active = true;
    CreateTutorialView(step, display);
}

void TutorialService::giveRewardOfLastStep() {
    if (!_tutorials.LastTutorialSolved) return;
    const RewardConfig* reward = _config.TutorialsReward(_tutorials.LastTutorialSolved->TemplateID);
    _tutorials.LastTutorialReward = reward ? std::make_shared<RewardConfig>(*reward) : nullptr;
    // A reward that cannot be given must not stop the lessons.
    if (reward) guarded([&] { _rewards.ClaimReward(*reward); });
}

void TutorialService::CreateTutorialView(const Tutorial& step, TutorialDisplay display) {
    _waiting.erase(step.get());
    const QString& end = step->Template->SolveCondition;
    if (!step->Solved && isDone(step)) SolveTutorial(step);
    _views.Create({step, display});
    if (!step->Solved && !end.isEmpty())
        _waiting[step.get()] = _conditions.at(end).subscribe([this, step] { SolveTutorial(step); });
}

void TutorialService::SolveTutorial(const Tutorial& step) {
    _waiting.erase(step.get());
    // Only a step that is solved for the first time earns a reward, for it may be shown and closed again.
    if (!step->Solved) _tutorials.LastTutorialSolved = step;
    step->Solved = true;
    _messages.Broadcast(TutorialEvents::TutorialStepFinished, *step);
}

void TutorialService::SolveTutorials() {
    for (const Tutorial& step : std::vector(_tutorials.TutorialDatas))
        SolveTutorial(step);
}

void TutorialService::RemoveTutorial(const Tutorial& step) {
    if (!isQueued(step)) throw std::invalid_argument("QueuedTutorials does not contain data");
    // The view of the step is already closing, so it is not notified.
    step->Active.unobserved() = false;
    if (_tutorials.QueuedTutorials().back() != step) return _tutorials.RemoveInQueuedTutorials(step);
    _tutorials.PopQueuedTutorial();
    if (!_tutorials.QueuedTutorials().empty()) _tutorials.QueuedTutorials().back()->Active = true;
}

void TutorialService::RequestKeyTutorialDisplay() {
    const Tutorial step = _tutorials.CurrentKeyTutorial;
    if (!step) throw std::logic_error("There is no current key tutorial");
    ShowTutorial(step, {.ShowInstantly = true, .ApplyTutorialEffects = false, .CloseOnSolved = false});
}

bool TutorialService::isOver() const {
    const auto& templates = _templates.Templates.Templates;
    return !templates.empty() && std::ranges::any_of(_tutorials.TutorialDatas, [&](const Tutorial& step) {
        return step->Solved && step->TemplateID == std::prev(templates.end())->first;
    });
}

bool TutorialService::isDone(const Tutorial& step) const {
    const QString& end = step->Template->SolveCondition;
    return !end.isEmpty() && isFulfilled(end);
}

bool TutorialService::isQueued(const Tutorial& step) const {
    return std::ranges::count(_tutorials.QueuedTutorials(), step);
}

bool TutorialService::isFulfilled(const QString& condition) const {
    return _conditions.at(condition).ConditionFulfilled();
}

}
