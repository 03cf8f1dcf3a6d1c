/*
 * Declares the call that installs the tutorial and the two that fill its kind tables.
 */
#pragma once

#include "progression/tutorial/TutorialPart.h"
#include "progression/tutorial/TutorialScripts.h"

namespace Quillmere {

void installTutorial(Container& game);

void addBlockingParts(TutorialPartKinds& kinds);
void addTutorialActions(TutorialActionKinds& kinds);

}
