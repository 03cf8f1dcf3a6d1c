#include "online/backend/DiffUtil.h"

#include "engine/data/GeneralForm.h"

#include <nlohmann/json.hpp>

namespace Quillmere {

namespace {

/// The paths of the steps begin where a game stands at the backend.
struct StoredGame {
    static constexpr auto TypeName = "BackendService.SaveGameRequest";

    AnyValue saveGame;

    DESCRIBE(saveGame)
};

nlohmann::json stored(const AnyValue& game) {
    return nlohmann::json::parse(GraphSerializerImplementation::SerializeObject(StoredGame{game}).toStdString());
}

}

std::vector<PatchObject> DiffUtil::GetPatchJson(const AnyValue& old, const AnyValue& nu) {
    return fromJson<std::vector<PatchObject>>(nlohmann::json::diff(stored(old), stored(nu)).dump());
}

}
