#pragma once

#include "engine/time/DateTime.h"

#include <QObject>

namespace Quillmere {

/// One message, as the chat shows it.
struct ChatItemArgs {
    Q_GADGET
    Q_PROPERTY(bool isMyMessage MEMBER IsMyMessage)
    Q_PROPERTY(QString messengerName MEMBER MessengerName)
    Q_PROPERTY(QString imageURL MEMBER ImageURL)
    Q_PROPERTY(QString message MEMBER Message)
    Q_PROPERTY(QString emoji MEMBER Emoji)
    Q_PROPERTY(QString dateString MEMBER DateString)
public:
    /// An id that is the same whether the message comes live or with the history.
    QString MessageId;
    bool IsMyMessage = false;
    QString MessengerName;
    /// The id of a portrait, or the address of a picture.
    QString ImageURL;
    /// The phrase in the player's language, or empty.
    QString Message;
    /// The name of the emoji's icon; empty when the message is a phrase.
    QString Emoji;
    DateTime TimeStamp;
    QString DateString;
};

}
