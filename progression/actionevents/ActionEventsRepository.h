#pragma once

#include "progression/actionevents/ActionEvent.h"

namespace Quillmere {

/// Holds the only event that is offered or running. It is never saved.
class ActionEventsRepository : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString EventChange = QStringLiteral("eventChange");
    };

    ActionEventsRepository() { AddObservableOption(ObservableOptions::EventChange); }

    const std::shared_ptr<ActionEvent>& Data() const { return _data; }
    bool HasData() const { return _data != nullptr; }

    /// Replaces the event, and deactivates the former one.
    void SetData(std::shared_ptr<ActionEvent> event) {
        if (event == _data) return;
        if (_data) _data->SetActive(false);
        _data = std::move(event);
        notifyObservers(ObservableOptions::EventChange);
    }

private:
    std::shared_ptr<ActionEvent> _data;
};

}
