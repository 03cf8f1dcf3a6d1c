#pragma once

#include <QQuick3DInstancing>

namespace Quillmere {

/// Many copies of one model, drawn at once: `Model { instancing: Procession {} }`.
class Procession : public QQuick3DInstancing {
    Q_OBJECT
    QML_ELEMENT
public:
    struct Copy {
        QVector3D place;
        QVector3D eulerRotation;
        float scale = 1;
    };

    void show(const std::vector<Copy>& copies);
    int size() const { return int(_table.size() / qsizetype(sizeof(InstanceTableEntry))); }

protected:
    QByteArray getInstanceBuffer(int* count) override;

private:
    QByteArray _table;
};

}
