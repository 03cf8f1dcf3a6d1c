#pragma once

#include "core/kinds/UnlockConditionType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class NewsService;
class PopupHandler;
class UnlockConditionsTemplateRepository;

/// Shows the game's news shortly after the start.
class NewsDisplayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// No news are shown in a run that starts with this gate closed, for the player is then still in the first steps of
    /// the tutorial.
    Q_PROPERTY(Quillmere::UnlockConditionType gate MEMBER _gate)
public:
    void Construct(NewsService& news, PopupHandler& popupHandler, const UnlockConditionsTemplateRepository& gates);

protected:
    INJECT(NewsDisplayer)
    void started() override;

private:
    Routine display();
    /// Whether the gate in the entry's member "until" is open, after which the entry is no longer shown.
    bool isOutdated(const QJsonObject& entry) const;

    NewsService* _news = nullptr;
    PopupHandler* _popupHandler = nullptr;
    const UnlockConditionsTemplateRepository* _gates = nullptr;
    static constexpr double displayDelay = 1;
    UnlockConditionType _gate = UnlockConditionType::Unset;
};

}
