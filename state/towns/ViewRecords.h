#pragma once

#include "core/observable/Observable.h"
#include "engine/data/VectorMembers.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

class ISelectableObject;

/// The selection in a town, or on the map of the kingdom.
class ObjectSelectionData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "ObjectSelectionDatas";
    static constexpr RecordLayout Layout{"ObjectSelectionData", 1};
    struct ObservableOptions {
        static inline const QString ObjectSelected = QStringLiteral("ObjectSelected");
    };

    /// The id of the selected object, empty when nothing is selected.
    QString SelectedObjectSelectableID = "";
    /// The object itself, while its view is open.
    Observable<ISelectableObject*> SelectedObject{this, ObservableOptions::ObjectSelected};
    /// Whether selecting a building moves the camera to it and plays its sound.
    bool FocusBuilding = true;
    bool PlaySelectionSound = true;

    void describe(Members& members) { members("SelectedObjectSelectableID", SelectedObjectSelectableID); }
};

/// The position and zoom of the camera in a town, or on the kingdom's map.
struct CameraSaveData {
    static constexpr auto SerializationKey = "CameraSaveDatas";
    static constexpr RecordLayout Layout{"CameraSaveData", 1};

    /// The camera's position; the origin when none was stored yet.
    QVector3D Position;
    /// The camera's zoom; negative when none was stored yet.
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
