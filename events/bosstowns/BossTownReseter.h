#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BossTownData;
class BossTownService;
class KingdomDataRepository;
class TownData;

/// Resets a boss town when its run is over: the open town, or the one that a look on the map names. Its look first
/// shows an animation.
class BossTownReseter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString locationID MEMBER _locationID)
public:
    void Construct(TownData* openTown, KingdomDataRepository& kingdom, const BossTownService& service);

    /// Called when the player has read about the reset. Only now a region that the run has won is unlocked, for that
    /// begins a lesson.
    Q_INVOKABLE void leave();

signals:
    void resetting();
    /// Emitted when the player has bought more time during the animation, so that the run continues.
    void spared();

protected:
    INJECT(BossTownReseter)
    void created() override;
    void enabled() override { check(); }
    /// Completes a started reset when its look is destroyed or hidden.
    void disabled() override { finish(); }
    void tornDown() override { leave(); }

private:
    void check();
    Routine wait();
    void finish();

    TownData* _town = nullptr;
    KingdomDataRepository* _kingdom = nullptr;
    const BossTownService* _service = nullptr;
    BossTownData* _record = nullptr;
    QString _locationID;
    static constexpr double resetDelay = 1; ///< seconds until the town changes
    bool _resetting = false;
};

}
