#include "online/chat/ChatInstaller.h"

#include "core/cheats/CheatSettings.h"
#include "engine/container/Container.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/backend/JWTUtil.h"
#include "online/chat/EmojiDatabase.h"
#include "online/chat/WonderChatService.h"
#include "state/ConfigService.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

void installChat(Container& game) {
    game.value(fromJson<EmojiDatabase>(ShippedFolder().read("emojis.json")));
    game.single<Chat>();
    game.single<WonderChatService>();
}

}
