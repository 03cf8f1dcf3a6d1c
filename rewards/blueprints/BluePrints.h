#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BluePrintService;

/// The screen of all blueprints. When the player leaves it, every part that was found counts as seen.
class BluePrints : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The ids of the cards in their order. Empty while the screen is hidden, so that the pictures are released.
    Q_PROPERTY(QStringList ids MEMBER _ids NOTIFY idsChanged)
    Q_PROPERTY(int claimed MEMBER _claimed NOTIFY claimedChanged)
public:
    void Construct(const BluePrintService& bluePrints) { _bluePrints = &bluePrints; }

signals:
    void idsChanged();
    void claimedChanged();

protected:
    INJECT(BluePrints)
    void created() override;
    void enabled() override;
    void disabled() override;

private:
    void countClaimed();

    const BluePrintService* _bluePrints = nullptr;
    QStringList _ids;
    int _claimed = 0;
};

}
