#pragma once

#include "core/kinds/BossTownType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class BossTownData;
class BossTownDataRepository;

/// Reveals a region of the map once the boss town before it is beaten. The animation plays only once.
class RegionRevealAnimationPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Unset for a region that was never hidden.
    Q_PROPERTY(Quillmere::BossTownType bossTownType MEMBER _bossTownType)
    Q_PROPERTY(bool revealed MEMBER _revealed NOTIFY revealedChanged)
public:
    void Construct(BossTownDataRepository& bossTowns) { _bossTowns = &bossTowns; }

signals:
    void revealedChanged();

protected:
    INJECT(RegionRevealAnimationPlayer)
    void started() override;

private:
    void check();
    Routine revealAfterDelay();
    void reveal();

    BossTownDataRepository* _bossTowns = nullptr;
    BossTownData* _bossTownData = nullptr;
    BossTownType _bossTownType = BossTownType::Unset;
    static constexpr double delay = 1; ///< seconds before the player sees it happen
    bool _animationPlayed = false;
    bool _revealed = false;
};

}
