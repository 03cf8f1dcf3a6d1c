#pragma once

#include "core/conditions/Condition.h"
#include "core/templates/Kinds.h"

namespace Quillmere {

using ConditionKinds = Kinds<Condition>;

}
