#include "online/account/BackendUser.h"

#include "engine/data/Members.h"

namespace Quillmere {

void BackendUser::describe(Members& members) {
    members("_userId", UserId);
    members("_currentPin", CurrentPin);
}

}
