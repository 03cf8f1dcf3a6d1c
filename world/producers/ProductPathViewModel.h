#pragma once

#include "engine/scene/Component.h"
#include "engine/world/SmoothPath.h"
#include "world/producers/Procession.h"

#include <QVariantList>

namespace Quillmere {

class ProductionPathData;
class TownData;
class TownViewCameraHandler;
class UnlockConditionsTemplateRepository;

/// The path of a product through the air, from its producer to one that needs it. While both work, goods move along it,
/// faster with a better supply; otherwise arrows show the direction.
class ProductPathViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The names of the delivered product and of the product that is made from it.
    Q_PROPERTY(QString input MEMBER _input)
    Q_PROPERTY(QString output MEMBER _output)
    Q_PROPERTY(QVector3D startPosition MEMBER _start)
    Q_PROPERTY(QVector3D targetPosition MEMBER _target)
    /// The height of the path's arc.
    Q_PROPERTY(float height MEMBER _height)
    /// Copies of the models that look along +z.
    Q_PROPERTY(Quillmere::Procession* dots MEMBER _dots)
    Q_PROPERTY(Quillmere::Procession* arrows MEMBER _arrows)
    Q_PROPERTY(Quillmere::Procession* goods MEMBER _goods)
    Q_PROPERTY(bool unlocked MEMBER _unlocked NOTIFY unlockedChanged)
    Q_PROPERTY(bool working MEMBER _working NOTIFY changed)
    /// The quality of the supply, see `supplyQuality`.
    Q_PROPERTY(int quality MEMBER _quality NOTIFY changed)
    /// Whether the building at one of its ends is selected.
    Q_PROPERTY(bool chosen MEMBER _chosen NOTIFY changed)
    /// The visibility from 0 to 1. The path fades when the camera zooms out, unless it is chosen.
    Q_PROPERTY(double presence MEMBER _presence NOTIFY changed)
public:
    void Construct(TownData& town, const TownViewCameraHandler& camera,
                   const UnlockConditionsTemplateRepository& gates);

signals:
    void unlockedChanged();
    void changed();

protected:
    INJECT(ProductPathViewModel)
    void started() override;
    void lateFrame(double seconds) override;

private:
    void layOut();
    void showState();
    bool isAnimated() const;
    /// The speed of the goods: 1 without any supply, up to 3 while the player taps the supplier.
    double speed() const;
    void move(double seconds);
    Procession::Copy at(float distance, float scale) const;

    TownData* _town = nullptr;
    const TownViewCameraHandler* _camera = nullptr;
    const UnlockConditionsTemplateRepository* _gates = nullptr;
    const ProductionPathData* _data = nullptr;
    Subscription _gate;

    QString _input, _output;
    QVector3D _start, _target;
    float _height = 10;
    Procession *_dots = nullptr, *_arrows = nullptr, *_goods = nullptr;
    bool _unlocked = false;
    bool _working = false;
    int _quality = 0;
    bool _chosen = false;
    double _presence = 0;

    std::optional<SmoothPath> _path;
    /// The progress of each good on the path, from 0 to 1, the oldest first.
    std::vector<double> _travelled;
    double _sinceLastGood = 10;
};

/// All product paths of the open town as a model for looks: `input`, `output`, and the names of the producers in `from`
/// and `to`.
class PathsOfOpenTown : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVariantList paths MEMBER _paths NOTIFY pathsChanged)
public:
    void Construct(TownData& town);

signals:
    void pathsChanged();

protected:
    INJECT(PathsOfOpenTown)

private:
    QVariantList _paths;
};

}
