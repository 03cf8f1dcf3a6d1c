#include "ui/flights/UIParticleAnimation.h"

#include "engine/scene/Stage.h"

namespace Quillmere {

void UIParticlesAnimationViewModel::Construct(UIParticleAnimationsDataRepository& flights, const Settings* settings) {
    _flights = &flights;
    if (settings) _settings = *settings;
}

void UIParticlesAnimationViewModel::created() {
    _flights->OnAnimationDataAdded.add(this, &UIParticlesAnimationViewModel::startNext);
}

void UIParticlesAnimationViewModel::startNext() {
    auto next = _flights->PopAnimationData(_type);
    if (!next || !(next->Amount > 0) || next->Particle.isEmpty()) return;
    next->Amount = std::min(next->Amount, float(_settings.MaximalParticleAmount));
    Quillmere::create<UIParticleAnimation>(container(), next->Effect, object(), std::move(*next));
}

void UIParticleAnimation::started() {
    const auto* item = qobject_cast<QQuickItem*>(object());
    _from = item->mapFromScene(_data->ScreenSpaceStartPosition.toPointF());
    _to = item->mapFromScene(_data->ScreenSpaceEndPosition.toPointF());
    _particle = _data->Particle;
    _particleLifetime = _data->ParticleLifetime;
    _amount = int(_data->Amount);
    if (_amount == 0) return finish();
    emit described();
    emit begun();
}

void UIParticleAnimation::finish() {
    const auto completion = _data->OnAnimationComplete;
    vanish();
    if (completion && !completion->over()) (*completion)();
}

void UIParticleAnimation::vanish() { stage().frames().destroy(object()); }

void UIParticleSpawner::Construct(const Flights& flights, UIParticleAnimationsDataRepository& queue,
                                  UIParticleAnimationDataCreationService& creation) {
    _flights = &flights;
    _queue = &queue;
    _creation = &creation;
}

void UIParticleSpawner::spawnBetween(QQuickItem* start, QQuickItem* end, double amount) {
    const auto middle = [](const QQuickItem& item) { return QVector2D(item.mapToScene(item.boundingRect().center())); };
    _queue->PushAnimationData(_creation->Create(_template, amount, _type, middle(*start), middle(*end)));
}

void UIParticleSpawner::SpawnParticles(double amount, std::optional<Delegate<>> onAnimationDone) {
    _queue->PushAnimationData(_creation->Create(_template, amount, _type, std::move(onAnimationDone)));
}

}
