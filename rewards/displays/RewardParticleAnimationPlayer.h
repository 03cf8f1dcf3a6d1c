#pragma once

#include "engine/scene/Component.h"
#include "rewards/displays/RewardDisplay.h"

namespace Quillmere {

/// Lets the parts of a reward fly one after the other. Its look knows from where to where.
class RewardParticleAnimationPlayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Seconds between two flights.
    Q_PROPERTY(double gap MEMBER _gap)
public:
    /// `rewards` are RewardDisplays. The first leaves at once. Packages and portraits do not fly.
    Q_INVOKABLE void playParticleEffects(const QVariantList& rewards) { start(play(rewards)); }

signals:
    void leaves(const QVariant& reward);
    /// The last has left, or there was none.
    void played();

protected:
    INJECT(RewardParticleAnimationPlayer)

private:
    Routine play(QVariantList rewards) {
        rewards.removeIf([](const QVariant& each) { return each.value<RewardDisplay>().type == RewardType::Unset; });
        for (qsizetype i = 0; i < rewards.size(); ++i) {
            if (i > 0) co_await seconds(_gap);
            emit leaves(rewards[i]);
        }
        emit played();
    }

    double _gap = 0.3;
};

}
