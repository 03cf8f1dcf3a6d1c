#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;
class OfflineTimeService;
class TownData;

/// Tells looks on the map whether a town has earnings to collect.
class RegionTownOfflineTimePopupIcon : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString locationID MEMBER _locationID)
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY waitingChanged)
public:
    void Construct(KingdomDataRepository& kingdom, const OfflineTimeService& offlineTime);

signals:
    void waitingChanged();

protected:
    INJECT(RegionTownOfflineTimePopupIcon)
    void frame(double seconds) override;

private:
    const TownData* _town = nullptr;
    const OfflineTimeService* _offlineTime = nullptr;
    QString _locationID;
    bool _waiting = false;
};

}
