#pragma once

#include "core/kinds/RegionName.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;
class TownBuildData;

/// Tells looks on the map whether a town is built: `visible: town.built`.
class DisplayOnTownBuild : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::RegionName regionID MEMBER _regionID)
    Q_PROPERTY(QString townLocationID MEMBER _townLocationID)
    Q_PROPERTY(bool built MEMBER _built NOTIFY builtChanged)
public:
    void Construct(KingdomDataRepository& kingdom) { _kingdom = &kingdom; }

signals:
    void builtChanged();

protected:
    INJECT(DisplayOnTownBuild)
    void started() override;

private:
    void update();

    KingdomDataRepository* _kingdom = nullptr;
    const TownBuildData* _building = nullptr;
    RegionName _regionID = RegionName::Undefinied;
    QString _townLocationID;
    bool _built = false;
};

}
