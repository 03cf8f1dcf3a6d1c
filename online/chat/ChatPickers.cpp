#include "online/chat/ChatPickers.h"

#include "core/configuration/Config.h"
#include "online/chat/EmojiDatabase.h"
#include "state/ConfigService.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

void Messages::Construct(const ConfigService& config, const Localizer& localizer) {
    QStringList texts;
    QHash<QString, QString> keys;
    for (const QString& key : config.Config().chatConfig.messages) {
        texts << localizer.Localize(key);
        keys[texts.last()] = key;
    }
    if (_distinct) texts.removeDuplicates();
    for (const QString& text : texts)
        Add({QVariantMap{{"text", text}, {"key", keys[text]}}});
}

void Emojis::Construct(const EmojiDatabase& emojis) {
    for (const EmojiData& emoji : emojis.Emojis)
        Add({emoji.Id});
}

}
