#pragma once

#include "ui/lists/SceneList.h"

namespace Quillmere {

class ConfigService;
class Localizer;
struct EmojiDatabase;

/// The phrases that the player can send. A value has the `text` to show and the `key` to send.
class Messages : public SceneList {
    Q_OBJECT
    QML_ELEMENT
    /// Whether keys with the same text share one entry. The last of these keys is sent in any case.
    Q_PROPERTY(bool distinct MEMBER _distinct)
public:
    void Construct(const ConfigService& config, const Localizer& localizer);

protected:
    INJECT(Messages)

private:
    bool _distinct = true;
};

/// The emojis that the player can send, by id.
class Emojis : public SceneList {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const EmojiDatabase& emojis);

protected:
    INJECT(Emojis)
};

}
