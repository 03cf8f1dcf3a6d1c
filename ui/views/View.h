#pragma once

#include "engine/scene/Component.h"
#include "ui/views/INavigation.h"
#include "ui/views/ViewKind.h"

namespace Quillmere {

/// A full-screen menu, or a tab of one. It navigates within the stack that it is attached to.
class View : public Component, public INavigation<ViewKind> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ViewKind type MEMBER _type)
    /// Whether the view is placed among the popups and in their units: above those that are open, below later ones.
    Q_PROPERTY(bool overPopups MEMBER _overPopups)
public:
    using ConstructionOption = ViewKind;

    void Attach(INavigation<ViewKind>& navigation);
    bool IsAttached() const { return _navigation; }

    bool IsOverPopups() const { return _overPopups; }
    void Pause() { OnPause(*this); }
    void Resume() { OnResume(*this); }
    void Show();
    void Hide();
    void Destroy();

    Q_INVOKABLE void Next(Quillmere::ViewKind kind) override;
    Q_INVOKABLE void This(Quillmere::ViewKind kind) override;
    Q_INVOKABLE void Back() override;
    Q_INVOKABLE void Clear() override;

    QString GetIdentifier() const;

    Event<View&> OnAttach, OnPause, OnHide, OnShow, OnResume, OnDestroy;

protected:
    INJECT(View)

private:
    ViewKind _type = ViewKind::Undefined;
    bool _overPopups = false;
    INavigation<ViewKind>* _navigation = nullptr;
};

}
