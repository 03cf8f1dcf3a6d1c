#pragma once

#include "app/Edition.h"

#include <QString>

namespace Quillmere {

/// Runs the game, or only its server, as the command line says, and gives the exit code. `name` names the data folder.
int launch(int argc, char** argv, const QString& name, Edition& edition);

}
