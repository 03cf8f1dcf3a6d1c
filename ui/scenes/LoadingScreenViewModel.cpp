#include "ui/scenes/LoadingScreenViewModel.h"

#include "ui/scenes/LoadingSceneData.h"

#include <cmath>

namespace Quillmere {

void LoadingScreenViewModel::created() {
    using Options = LoadingSceneData::ObservableOptions;
    for (const QString& option : {Options::ChangingScene, Options::AdditionalSceneLoading, Options::LoadingProgress})
        _loading->addObserver(option, this, &LoadingScreenViewModel::show);
    show();
}

void LoadingScreenViewModel::frame(double) {
    if (_loading->ChangingScene) _loading->LoadingProgress = _loading->progress();
}

void LoadingScreenViewModel::show() {
    _changingScene = _loading->ChangingScene;
    _blocksInput = _loading->AdditionalSceneLoading;
    // While scenes are unloaded, the record still has the progress of the change before.
    const bool unloads = _changingScene && _loading->HandledLoadingOperations.empty();
    _progress = unloads ? 0.f : float(_loading->LoadingProgress);
    emit changed();
}

QString LoadingScreenViewModel::progressText() const {
    // nearbyint() rounds halves to the even number.
    return QString::number(int(std::nearbyint(_progress * 100))) + "%";
}

}
