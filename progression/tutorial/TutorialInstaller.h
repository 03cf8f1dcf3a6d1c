#pragma once

#include "progression/tutorial/TutorialPart.h"

namespace Quillmere {

void installTutorial(Container& game);

void addBlockingParts(TutorialPartKinds& kinds);
void addScriptedParts(TutorialPartKinds& kinds);
void addGrantParts(TutorialPartKinds& kinds);

}
