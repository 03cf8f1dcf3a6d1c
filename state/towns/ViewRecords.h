#pragma once

#include "core/observable/Observable.h"
#include "engine/data/VectorMembers.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

class ISelectableObject;

/// What the player has selected in a town, or on the map of the kingdom.
class ObjectSelectionData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "ObjectSelectionDatas";
    static constexpr RecordLayout Layout{"ObjectSelectionData", 1};
    struct ObservableOptions {
        static inline const QString ObjectSelected = QStringLiteral("ObjectSelected");
    };

    /// Empty when nothing is selected.
    QString SelectedObjectSelectableID = "";
    /// The object itself, while its view is open.
    Observable<ISelectableObject*> SelectedObject{this, ObservableOptions::ObjectSelected};
    /// Whether a building that becomes selected moves the camera to itself, and is heard.
    bool FocusBuilding = true;
    bool PlaySelectionSound = true;

    void describe(Members& members) { members("SelectedObjectSelectableID", SelectedObjectSelectableID); }
};

/// Where the camera of a town, or of the kingdom's map, is to stand.
struct CameraSaveData {
    static constexpr auto SerializationKey = "CameraSaveDatas";
    static constexpr RecordLayout Layout{"CameraSaveData", 1};

    /// The origin when nothing was stored yet.
    QVector3D Position;
    /// Negative when nothing was stored yet.
    float Zoom = -1;

    void describe(Members& members) {
        members("Position", Position);
        members("Zoom", Zoom);
    }
};

class ObjectSelectionDatasRepository : public OwnedDatasRepository<ObjectSelectionData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

class CameraSaveDatasRepository : public OwnedDatasRepository<CameraSaveData> {
public:
    using OwnedDatasRepository::OwnedDatasRepository;
};

}
