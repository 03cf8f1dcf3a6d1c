#pragma once

#include "engine/events/Event.h"
#include "engine/input/Input.h"

namespace Quillmere {

/// Reports presses of the back key, which is Escape on desktops.
class KeyInputHandler {
public:
    explicit KeyInputHandler(Input& input) : _input(input) {}

    void Tick() {
        if (_input.keys().wentDown(Qt::Key_Escape)) OnKeyDown(Qt::Key_Escape);
        if (_input.keys().wentUp(Qt::Key_Escape)) OnKeyUp(Qt::Key_Escape);
    }

    Event<int> OnKeyDown;
    Event<int> OnKeyUp;

private:
    const Input& _input;
};

}
