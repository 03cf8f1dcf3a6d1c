/*
 * Keeps the order of open views as a list of kinds and tells others through events what to show or
 * hide, without touching a view itself. It is registered with ViewService while enabled.
 */
#pragma once

#include "engine/scene/Component.h"
#include "ui/views/INavigation.h"
#include "ui/views/ViewKind.h"
#include "ui/views/ViewStackType.h"

#include <vector>

namespace Quillmere {

class ViewService;

/// The stack of views at one place of the interface. The last one is visible.
class ViewStack : public Component, public INavigation<ViewKind> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ViewStackType type MEMBER _type)
    Q_PROPERTY(Quillmere::ViewKind activeView READ GetActiveViewType NOTIFY activeViewChanged)
public:
    void Construct(ViewService& views) { _views = &views; }

    Q_INVOKABLE void Next(Quillmere::ViewKind kind) override;
    Q_INVOKABLE void This(Quillmere::ViewKind kind) override;
    Q_INVOKABLE void Back() override;
    Q_INVOKABLE void Clear() override;

    bool IsEmpty() const { return _kinds.empty(); }
    // An empty stack gives Undefined, which OnChange then also reports.
    ViewKind GetActiveViewType() const { return _kinds.empty() ? ViewKind::Undefined : _kinds.back(); }

    // OnShowView comes after its kind was added, OnHideView before it is removed. OnChange follows
    // once the whole step is done.
    Event<ViewStack&, ViewKind> OnShowView, OnHideView, OnChange;

signals:
    void activeViewChanged();

protected:
    INJECT(ViewStack)
    void enabled() override;
    void disabled() override;

private:
    void hideTop();
    void announceChange();

    ViewService* _views = nullptr;
    ViewStackType _type = ViewStackType::Undefined;
    std::vector<ViewKind> _kinds;
    // Set after successful registration, so a refused stack doesn't unregister another.
    bool _registered = false;
};

}
