/*
 * Launches the game with the developer's edition, after switching debugging on.
 */
#include "app/Launch.h"
#include "devtools/DevEdition.h"
#include "engine/device/DevDebug.h"

#include <QtQml/qqmlextensionplugin.h>

// Qt needs this import to find a statically linked plugin.
Q_IMPORT_QML_PLUGIN(FernhallowPlugin)
Q_IMPORT_QML_PLUGIN(Fernhallow_DevtoolsPlugin)

int main(int argc, char** argv) {
    Quillmere::DevDebug::Enabled = true;
    Quillmere::DevEdition edition;
    return Quillmere::launch(argc, argv, "fernhallow-dev", edition);
}
