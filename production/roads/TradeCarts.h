#pragma once

#include <QQuick3DInstancing>
#include <QVector3D>

#include <map>
#include <vector>

namespace Quillmere {

/// All carts on the roads of a region, drawn at once: the `instancing` of a cart's model. They stand in the axes of
/// Qt Quick 3D.
class TradeCarts : public QQuick3DInstancing {
    Q_OBJECT
    QML_ELEMENT
public:
    struct Cart {
        QVector3D position;
        float turn = 0; ///< degrees about the upright axis
        float scale = 1;
    };

    /// In place of those that this road showed before.
    void show(const QObject& road, std::vector<Cart> carts);

protected:
    QByteArray getInstanceBuffer(int* instanceCount) override;

private:
    std::map<const QObject*, std::vector<Cart>> _carts;
};

}
