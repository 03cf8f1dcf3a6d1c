#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

/// Makes the middle of the item that it stands on known under a key.
class ScreenPositionSetter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ScreenPositionKey key MEMBER _key)
    /// Nothing flies there once the item has gone. Otherwise the position stays known: what a popup gave flies from
    /// where the popup was.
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
