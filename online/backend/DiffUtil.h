#pragma once

#include "online/backend/SaveGameService.h"

namespace Quillmere::DiffUtil {

/// The steps that turn one version of a game into another, as SaveGameService::UpdateValues takes them.
std::vector<PatchObject> GetPatchJson(const AnyValue& old, const AnyValue& nu);

}
