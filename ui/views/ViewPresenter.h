#pragma once

#include "engine/scene/Stage.h"
#include "ui/views/View.h"
#include "ui/views/ViewStack.h"

namespace Quillmere {

/// The looks of the views.
struct ViewLooks {
    std::map<ViewKind, Look> looks;

    const Look& of(ViewKind kind) const;
};

/// Creates and shows the views of a stack. A view is created when it is first shown, and kept as long as there is room.
class ViewPresenter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ViewStack* viewStack MEMBER _viewStack)
    Q_PROPERTY(QObject* content MEMBER _content)
    Q_PROPERTY(QObject* popupPlace MEMBER _popupPlace)
    Q_PROPERTY(Quillmere::ViewKind defaultView MEMBER _defaultView)
public:
    void Construct(const ViewLooks& looks) { _looks = &looks; }

    void Show(ViewKind kind);
    void Hide(ViewKind kind);

protected:
    INJECT(ViewPresenter)
    void created() override;
    void started() override;

private:
    View* find(ViewKind kind);
    View& make(ViewKind kind);

    const ViewLooks* _looks = nullptr;
    ViewStack* _viewStack = nullptr;
    QObject* _content = nullptr;
    QObject* _popupPlace = nullptr;
    ViewKind _defaultView = ViewKind::Undefined;
    static constexpr int maxViewCacheCount = 1;
    std::vector<std::pair<ViewKind, Ref<View>>> _views;
    Ref<View> _current;
};

}
