#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

/// Registers the middle of the item on which it stands as a position under a key.
class ScreenPositionSetter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ScreenPositionKey key MEMBER _key)
    /// Whether the position is removed with the item. Otherwise it stays, so that for example the rewards of a popup
    /// can fly from the place where it was.
    Q_PROPERTY(bool temporary MEMBER _isTemporary)
public:
    void Construct(ScreenPositionsRepository& positions);

protected:
    INJECT(ScreenPositionSetter)
    void frame(double seconds) override;
    void tornDown() override;

private:
    ScreenPositionsRepository* _positions = nullptr;
    ScreenPositionKey _key = ScreenPositionKey::Center;
    QString _name;
    bool _isTemporary = false;
};

}
