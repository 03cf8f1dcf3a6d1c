/*
 * Changes the list of queued tutorial steps, whose end serves as the top of a stack, and notifies
 * the observers after each change; a failed removal throws before it notifies.
 */
#include "state/features/TutorialsData.h"

namespace Quillmere {

void TutorialsData::PushOnQueuedTutorials(const Tutorial& tutorial) {
    _queued.push_back(tutorial);
    notifyObservers(ObservableOptions::QueuedTutorialsChanged);
}

TutorialsData::Tutorial TutorialsData::PopQueuedTutorial() {
    if (_queued.empty()) throw std::logic_error("There is no element on the stack");
    const Tutorial top = _queued.back();
    _queued.pop_back();
    notifyObservers(ObservableOptions::QueuedTutorialsChanged);
    return top;
}

void TutorialsData::RemoveInQueuedTutorials(const Tutorial& tutorial) {
    // Compares pointers, so another record with the same TemplateID does not count.
    if (std::erase(_queued, tutorial) == 0) throw std::logic_error("QueuedTutorials does not contain tutorialData");
    notifyObservers(ObservableOptions::QueuedTutorialsChanged);
}

}
