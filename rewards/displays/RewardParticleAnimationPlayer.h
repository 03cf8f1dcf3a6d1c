#pragma once

#include "engine/scene/Component.h"
#include "rewards/displays/RewardDisplay.h"

namespace Quillmere {

/// Starts the flights of a reward's parts one after the other. Its look defines their start and end.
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
    /// Emitted when the last flight has started, or at once without any.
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
