#pragma once

#include "engine/scene/Component.h"
#include "engine/world/SmoothPath.h"
#include "world/producers/Procession.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class TownBuildData;
class TradeRoadData;

/// A trade road on the map. It is dotted as long as one of its towns is missing; then it is paved, with carts and the
/// trade bonuses of both towns. While one town is being built, the pavement grows from the other one.
class TradeRoadViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString startID MEMBER _startID)
    Q_PROPERTY(QString endID MEMBER _endID)
    /// The points of the road as x, z, x, z, ... in the axes of Qt Quick 3D.
    Q_PROPERTY(QList<qreal> points MEMBER _points)
    /// Copies of a model that looks along +z.
    Q_PROPERTY(Quillmere::Procession* carts MEMBER _carts)
    /// A cart needs these seconds for the whole road.
    Q_PROPERTY(double cartSeconds MEMBER _cartSeconds)
    Q_PROPERTY(double cartsPerSecond MEMBER _cartsPerSecond)
    /// The position of the bonus as a share of the road.
    Q_PROPERTY(float positionOfTradeBoniDisplay MEMBER _positionOfTradeBoniDisplay)
    /// The share of gaps in the dotted line.
    Q_PROPERTY(double spacing MEMBER _spacing)

    Q_PROPERTY(bool open MEMBER _open NOTIFY statusChecked)
    /// The trade bonus of the second town from the first, and of the first from the second. Empty when there is none.
    Q_PROPERTY(QString bonus MEMBER _bonus NOTIFY bonusChanged)
    Q_PROPERTY(QString returnBonus MEMBER _returnBonus NOTIFY bonusChanged)
    Q_PROPERTY(QVector3D bonusPlace MEMBER _bonusPlace NOTIFY statusChecked)
    /// The part that is paved, and the dots of the other one.
    Q_PROPERTY(QList<qreal> paved MEMBER _paved NOTIFY pavingChanged)
    Q_PROPERTY(QList<qreal> dots MEMBER _dots NOTIFY pavingChanged)
public:
    void Construct(KingdomDataRepository& kingdom);

    /// Follows the construction of the missing town, if there is one.
    Q_INVOKABLE void StartBuildVisualisationRoutine();
    void SetBuildProcessPercentage(float value);

signals:
    void statusChecked();
    void bonusChanged();
    void pavingChanged();

protected:
    INJECT(TradeRoadViewModel)
    void started() override;
    void lateFrame(double seconds) override;

private:
    void fetchPathData();
    void checkStatus();
    void showBonus();
    /// Paves the road up to this dot.
    void pave(int dots);
    Routine followConstruction(const TownBuildData& building);
    Procession::Copy cartAfter(double seconds) const;

    KingdomData* _kingdom = nullptr;
    TradeRoadData* _road = nullptr;
    TradeRoadData* _returnRoad = nullptr; ///< the same way from the second town to the first, if they trade both ways
    QString _startID, _endID;
    QList<qreal> _points;
    double _cartSeconds = 3;
    double _cartsPerSecond = 0.5;
    float _positionOfTradeBoniDisplay = 0.65f;
    double _spacing = 0.2;

    SmoothPath _path{{}};
    int _dotCount = 0;
    int _pavedDots = -1;
    bool _pavedFromEnd = false;
    bool _open = false;
    QString _bonus, _returnBonus;
    QVector3D _bonusPlace;
    QList<qreal> _paved, _dots;
    Procession* _carts = nullptr;
    std::vector<double> _underWay; ///< the seconds since each cart has started
    double _sinceLastCart = 0;
    RoutineHandle _construction;
};

}
