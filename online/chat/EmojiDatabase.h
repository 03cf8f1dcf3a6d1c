#pragma once

#include "engine/data/Describe.h"

namespace Quillmere {

struct EmojiData {
    /// The id that a message contains. It is also the name of the icon.
    QString Id;

    void describe(Members& members) { members("id", Id); }
};

/// The pictures that players can send, in the order in which they are offered.
struct EmojiDatabase {
    std::vector<EmojiData> Emojis;

    void describe(Members& members) { members("emojis", Emojis); }
};

}
