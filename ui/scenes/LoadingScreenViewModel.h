#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class LoadingSceneData;

/// Covers the game while its scenes change, and blocks the input while further scenes are loaded on top.
class LoadingScreenViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool changingScene MEMBER _changingScene NOTIFY changed)
    Q_PROPERTY(bool blocksInput MEMBER _blocksInput NOTIFY changed)
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed)
    Q_PROPERTY(QString progressText READ progressText NOTIFY changed)
public:
    void Construct(LoadingSceneData& loading) { _loading = &loading; }

    QString progressText() const;

signals:
    void changed();

protected:
    INJECT(LoadingScreenViewModel)
    void created() override;
    void frame(double seconds) override;

private:
    void show();

    LoadingSceneData* _loading = nullptr;
    bool _changingScene = false;
    bool _blocksInput = false;
    double _progress = 0;
};

}
