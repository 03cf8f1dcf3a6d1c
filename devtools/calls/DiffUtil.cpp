/*
 * Finds the differences between two versions of a game in their serialised form and expresses them
 * as patch steps. DocumentPatcher sends these steps and remembers the version that the backend
 * accepted last.
 */
#include "devtools/calls/DiffUtil.h"

#include "devtools/library/JsonDiff.h"

namespace Quillmere {

namespace {

/// Wraps a game as the backend stores it, so that the paths of the steps begin with "/saveGame".
struct StoredGame {
    static constexpr auto TypeName = "BackendService.SaveGameRequest";

    AnyValue saveGame;

    DESCRIBE(saveGame)
};

Json stored(const AnyValue& game) {
    return Json::parse(GraphSerializerImplementation::SerializeObject(StoredGame{game}).toUtf8());
}

}

std::vector<PatchObject> DiffUtil::GetPatchJson(const AnyValue& old, const AnyValue& nu) {
    std::vector<PatchObject> patch;
    for (const Diff& diff : JsonDiff::Generate(stored(old), stored(nu), "id").Diffs) {
        // Whatever is neither an addition nor a removal counts as a replacement.
        const char* name = diff.Operation == Diff::Add ? "add" : diff.Operation == Diff::Remove ? "remove" : "replace";
        patch.push_back({name, diff.Path(), diff.Value, {}});
    }
    return patch;
}

Async<UpdateSaveGameResponse> DocumentPatcher::UpdateToBackend(LocalData current) {
    const UpdateSaveGameResponse answer =
        co_await _saves.UpdateValues("LocalData", DiffUtil::GetPatchJson(AnyValue(_accepted), AnyValue(current)));
    // Moves on only after success, so the steps of a refused upload are included again in the next
    // one.
    if (answer.success) _accepted = std::move(current);
    co_return answer;
}

}
