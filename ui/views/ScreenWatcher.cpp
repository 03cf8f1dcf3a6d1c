/*
 * Works out in lateFrame whether a screen or web page is open, and signals changes only.
 * Registration is checked first, because GetStack throws without a stack.
 */
#include "ui/views/ScreenWatcher.h"

#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"
#include "ui/web/WebView.h"

namespace Quillmere {

void ScreenWatcher::lateFrame(double) {
    constexpr ViewStackType screens = ViewStackType::ScreenStack;
    const bool open =
        (_views->IsStackRegistered(screens) && !_views->GetStack(screens).IsEmpty()) || (_pages && _pages->current());
    if (std::exchange(_screenOpen, open) != open) emit changed();
}

}
