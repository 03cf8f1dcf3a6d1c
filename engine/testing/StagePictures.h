#pragma once

#include "engine/scene/Stage.h"
#include "engine/testing/Picture.h"
#include "engine/testing/UnreadableTexts.h"
#include "engine/window/GameWindow.h"

namespace Quillmere {

/// Keeps pictures of what stands on a stage: in a wide and a tall window, and in the units that a phone has, held
/// either way. Gives what is wrong with them.
inline std::string picturesOf(Stage& stage, const QString& name) {
    std::string faults;
    const std::pair<const char*, QSize> windows[] = {
        {"wide", {1280, 720}}, {"tall", {608, 1350}}, {"small", {514, 914}}, {"low", {914, 514}}};
    for (const auto& [shape, size] : windows) {
        GameWindow window(stage.frames(), stage.root());
        window.setColor("#b5d98c");
        window.resize(size);
        const Picture picture(window, 1);
        picture.save(QStringLiteral(PICTURES "/%1-%2.png").arg(name, shape));
        faults += picture.faults() + unreadableTexts(stage.root());
    }
    return faults;
}

}
