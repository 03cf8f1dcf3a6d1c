#pragma once

#include "ui/lists/VerticalAsyncScroller.h"

namespace Quillmere {

/// An endless list of numbered cards of any colour and height, to try PagedList.qml with.
class AsyncScrollerItemLoader : public VerticalAsyncScroller {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double secondsToLoad MEMBER _secondsToLoad)
    Q_PROPERTY(double successChance MEMBER _successChance)

protected:
    INJECT(AsyncScrollerItemLoader)
    Async<QVariantList> LoadItems(int startIndex, int number) override;

private:
    double _secondsToLoad = 3;
    double _successChance = 1;
};

}
