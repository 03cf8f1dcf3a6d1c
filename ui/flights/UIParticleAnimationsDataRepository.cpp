#include "ui/flights/UIParticleAnimationsDataRepository.h"

#include "engine/data/EnumNames.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <stdexcept>

namespace Quillmere {

std::optional<UIParticleAnimationData> UIParticleAnimationsDataRepository::PopAnimationData(UIParticleType type) {
    if (_waiting.empty() || _waiting.front().Type != type) return {};
    std::optional next = std::move(_waiting.front());
    _waiting.pop_front();
    OnAnimationDataRemoved();
    return next;
}

bool UIParticleAnimationDataCreationService::CanCreate(const QString& startPosition, const QString& endPosition) const {
    return _positions.HasKey(startPosition) && _positions.HasKey(endPosition);
}

UIParticleAnimationData UIParticleAnimationDataCreationService::Create(const UIParticleAnimationTemplate* look,
                                                                       double amount, UIParticleType type,
                                                                       Completion onAnimationComplete) const {
    if (!look) throw std::invalid_argument("A flight needs a template.");
    return Create(look, amount, type, enumName(look->startPosition), enumName(look->endPosition),
                  std::move(onAnimationComplete));
}

UIParticleAnimationData UIParticleAnimationDataCreationService::Create(const UIParticleAnimationTemplate* look,
                                                                       double amount, UIParticleType type,
                                                                       const QString& startPosition,
                                                                       const QString& endPosition,
                                                                       Completion onAnimationComplete) const {
    return Create(look, amount, type, _positions.GetPosition(startPosition).ScreenPosition,
                  _positions.GetPosition(endPosition).ScreenPosition, std::move(onAnimationComplete));
}

UIParticleAnimationData UIParticleAnimationDataCreationService::Create(const UIParticleAnimationTemplate* look,
                                                                       double amount, UIParticleType type,
                                                                       QVector2D start, QVector2D end,
                                                                       Completion onAnimationComplete) {
    if (!look) throw std::invalid_argument("A flight needs a template.");
    return {.Effect = look->effect,
            .Particle = look->particle,
            .ParticleLifetime = look->particleLifetime,
            .ScreenSpaceStartPosition = start,
            .ScreenSpaceEndPosition = end,
            .Amount = float(amount),
            .Type = type,
            .OnAnimationComplete = std::move(onAnimationComplete)};
}

}
