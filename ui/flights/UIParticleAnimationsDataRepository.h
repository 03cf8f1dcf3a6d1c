#pragma once

#include "engine/events/Event.h"
#include "ui/flights/UIParticleType.h"
#include "ui/screen/ScreenPositionKey.h"

#include <QVector2D>

#include <deque>
#include <optional>

namespace Quillmere {

class ScreenPositionsRepository;

/// One kind of flight, as a look describes it.
class UIParticleAnimationTemplate : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString effect MEMBER effect)
    Q_PROPERTY(QString particle MEMBER particle)
    Q_PROPERTY(double particleLifetime MEMBER particleLifetime)
    Q_PROPERTY(Quillmere::ScreenPositionKey startPosition MEMBER startPosition)
    Q_PROPERTY(Quillmere::ScreenPositionKey endPosition MEMBER endPosition)
public:
    QString effect = "CollectFlight.qml";
    QString particle; ///< an icon
    double particleLifetime = 2;
    ScreenPositionKey startPosition = ScreenPositionKey::Center;
    ScreenPositionKey endPosition = ScreenPositionKey::Center;
};

/// A requested flight.
struct UIParticleAnimationData {
    QString Effect = {};
    QString Particle = {};
    double ParticleLifetime = 0;
    QVector2D ScreenSpaceStartPosition = {};
    QVector2D ScreenSpaceEndPosition = {};
    float Amount = 0;
    UIParticleType Type = UIParticleType::WorldParticle;
    std::optional<Delegate<>> OnAnimationComplete = {};
};

/// The queue of requested flights, which the canvas of each type takes out and starts. Nothing of it is saved.
class UIParticleAnimationsDataRepository {
public:
    void PushAnimationData(UIParticleAnimationData data) {
        _waiting.push_back(std::move(data));
        OnAnimationDataAdded();
    }
    /// None when the next flight is for another canvas.
    std::optional<UIParticleAnimationData> PopAnimationData(UIParticleType type);

    Event<> OnAnimationDataAdded, OnAnimationDataRemoved;

private:
    std::deque<UIParticleAnimationData> _waiting;
};

/// Makes requests for flights, and looks up the positions of their ends.
class UIParticleAnimationDataCreationService {
public:
    explicit UIParticleAnimationDataCreationService(const ScreenPositionsRepository& positions)
        : _positions(positions) {}

    using Completion = std::optional<Delegate<>>;

    /// Whether both ends of the flight are on screen.
    bool CanCreate(const QString& startPosition, const QString& endPosition) const;
    /// Throws when `look` is null, or when one of the positions is unknown.
    UIParticleAnimationData Create(const UIParticleAnimationTemplate* look, double amount, UIParticleType type,
                                   Completion onAnimationComplete = {}) const;
    UIParticleAnimationData Create(const UIParticleAnimationTemplate* look, double amount, UIParticleType type,
                                   const QString& startPosition, const QString& endPosition,
                                   Completion onAnimationComplete = {}) const;
    /// Makes a flight between two places that have no key.
    static UIParticleAnimationData Create(const UIParticleAnimationTemplate* look, double amount, UIParticleType type,
                                          QVector2D start, QVector2D end, Completion onAnimationComplete = {});

private:
    const ScreenPositionsRepository& _positions;
};

}
