#pragma once

#include "engine/random/Random.h"
#include "engine/scene/Component.h"

#include <QStringList>

namespace Quillmere {

/// Picks one of its pictures each time its object appears.
class RandomImageSwitcher : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList sprites MEMBER _sprites)
    Q_PROPERTY(QString image MEMBER _image NOTIFY imageChanged)
public:
    void Construct(Random& random) { _random = &random; }

    void ChooseImage() {
        if (_sprites.isEmpty()) throw std::logic_error("There is no sprite to choose from.");
        _image = getRandom(_sprites, *_random);
        emit imageChanged();
    }

signals:
    void imageChanged();

protected:
    INJECT(RandomImageSwitcher)
    void enabled() override { ChooseImage(); }

private:
    Random* _random = nullptr;
    QStringList _sprites;
    QString _image;
};

}
