#pragma once

#include "engine/scene/Component.h"
#include "progression/tutorial/TutorialFactory.h"
#include "progression/tutorial/TutorialPart.h"

namespace Quillmere {

class TutorialScripts;

/// A step of the tutorial on screen. Its look appears and vanishes with `displayed`; what else the step does is done by
/// its parts and scripts, which follow the events below.
class TutorialViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString textKey MEMBER _textKey NOTIFY textKeyChanged)
    Q_PROPERTY(bool displayed MEMBER _displayed NOTIFY displayedChanged)
public:
    void Construct(const TutorialFactory::ConstructionData& step, TutorialService& tutorials,
                   const TutorialPartKinds& kinds, TutorialScripts& scripts);

    /// Raised when the step gets its first view. Presents depend on this event, because a step that is already solved
    /// is never displayed.
    Event<> OnFirstInvoke;
    Event<> OnDisplayStart;
    Event<> OnDisplay;
    Event<> OnFirstDisplay; ///< raised only for a step without delay
    Event<> OnHideStart;
    Event<> OnHide;
    Event<> OnDestructStart; ///< the step hides for the last time
    Event<> OnClosing;       ///< the player has closed it
    Event<> OnSolved;

    /// Called when the player has read the step. Only the first call counts.
    Q_INVOKABLE void closePopup();

    Quillmere::TutorialData& TutorialData() const { return *_step; }
    bool ApplyTutorialEffects() const { return _display.ApplyTutorialEffects; }
    bool isDisplayed() const { return _displayed; }

    /// The part of this kind, or none.
    template<class Part>
    const Part* find() const {
        for (const auto& part : _parts)
            if (const auto* found = dynamic_cast<const Part*>(part.get())) return found;
        return nullptr;
    }

signals:
    void textKeyChanged();
    void displayedChanged();

protected:
    INJECT(TutorialViewModel)
    void started() override;
    void tornDown() override;

private:
    void makeParts(const TutorialPartKinds& kinds, TutorialScripts& scripts);
    void followActive();
    void followSolved();
    void display();
    Routine displayLater(double delay);
    void finishDisplay(bool isFirst);
    void hide();
    Routine hideLater(double delay);
    void hideAndDestroy();
    Routine destroyLater(double delay);
    void destroy();
    void setDisplayed(bool displayed);

    TutorialService* _tutorials = nullptr;
    TutorialService::Tutorial _step;
    TutorialDisplay _display;
    std::vector<std::unique_ptr<TutorialPart>> _parts;
    RoutineHandle _change;
    QString _textKey;
    bool _displayed = false;
    bool _closed = false;
    bool _leaving = false;
};

}
