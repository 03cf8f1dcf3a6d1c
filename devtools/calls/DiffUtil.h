#pragma once

#include "online/backend/SaveGameService.h"
#include "state/saving/LocalData.h"

namespace Quillmere {

namespace DiffUtil {

/// The steps that turn one version of a game into another, as SaveGameService::UpdateValues takes them.
/// Entries of lists are recognised by their member "id".
std::vector<PatchObject> GetPatchJson(const AnyValue& old, const AnyValue& nu);

}

/// Uploads only what has changed in a save document. The game itself always uploads the whole.
class DocumentPatcher {
public:
    DocumentPatcher(SaveGameService& saves, LocalData stored) : _saves(saves), _accepted(std::move(stored)) {}

    Async<UpdateSaveGameResponse> UpdateToBackend(LocalData current);

private:
    SaveGameService& _saves;
    LocalData _accepted;
};

}
