#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class CheatService;
class Input;
class KingdomData;
class KingdomDataRepository;

/// Runs the cheats whose keys are down.
class CheatHandler {
public:
    CheatHandler(CheatService& cheats, const Input& input) : _cheats(cheats), _input(input) {}

    void Tick();

private:
    CheatService& _cheats;
    const Input& _input;
};

/// The buttons of the cheats.
class SideMainMenuCheatHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Each has a `label` and the name of its `key`, if it has one.
    Q_PROPERTY(QVariantList buttons READ buttons CONSTANT)
public:
    void Construct(CheatService& cheats) { _cheats = &cheats; }

    static QVariantList buttons();
    Q_INVOKABLE void press(const QString& label);

protected:
    INJECT(SideMainMenuCheatHandler)

private:
    CheatService* _cheats = nullptr;
};

/// The panel of cheats opens and closes with the side menu.
class CheatPanel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
public:
    void Construct(KingdomDataRepository& kingdom, const CheatService& cheats);

signals:
    void shownChanged();

protected:
    INJECT(CheatPanel)
    void frame(double seconds) override;

private:
    const KingdomData* _kingdom = nullptr;
    bool _allowCheats = false;
    bool _shown = false;
};

void installCheats(Container& game);

}
