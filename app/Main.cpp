#include "app/Launch.h"
#include "engine/device/Log.h"

#include <QtQml/qqmlextensionplugin.h>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)

int main(int argc, char** argv) {
    Quillmere::Log::enable(false);
    return Quillmere::launch(argc, argv, "fernhallow", Quillmere::Edition::forPlayers());
}
