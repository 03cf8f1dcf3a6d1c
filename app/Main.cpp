#include "app/Launch.h"

#include <QtQml/qqmlextensionplugin.h>

Q_IMPORT_QML_PLUGIN(FernhallowPlugin)

int main(int argc, char** argv) {
    return Quillmere::launch(argc, argv, "fernhallow", Quillmere::Edition::forPlayers());
}
