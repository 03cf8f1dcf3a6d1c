#pragma once

#include "engine/scene/Component.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class PlayerAliasViewModel;
class WonderChatService;

/// The composer of the chat: opens a picker, sends the picked message, and then blocks for some seconds against spam.
class ChatView : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Picker picker MEMBER _picker NOTIFY pickerChanged)
    Q_PROPERTY(bool paused MEMBER _paused NOTIFY pauseChanged)
    /// The whole seconds left of the pause.
    Q_PROPERTY(int countdown MEMBER _countdown NOTIFY pauseChanged)
    Q_PROPERTY(QString playerName MEMBER _playerName NOTIFY aliasChanged)
    Q_PROPERTY(QString imageKey MEMBER _imageKey NOTIFY aliasChanged)
public:
    enum Picker { NoPicker, MessagePicker, EmojiPicker, CombinedPicker };
    Q_ENUM(Picker)

    void Construct(PlayerAliasViewModel& alias, WonderChatService& chat);

    /// Opens a picker. During the pause it emits `refused` instead.
    Q_INVOKABLE void open(Quillmere::ChatView::Picker picker);
    Q_INVOKABLE void close() { show(NoPicker); }
    Q_INVOKABLE void sendMessage(const QString& key) { send("message", key); }
    Q_INVOKABLE void sendEmoji(const QString& id) { send("emoji", id); }

signals:
    void pickerChanged();
    void pauseChanged();
    void aliasChanged();
    void refused();
    void sendFailed();

protected:
    INJECT(ChatView)
    void started() override;
    void frame(double) override { showPause(); }
    void disabled() override { close(); }

private:
    void send(const QString& kind, const QString& message);
    void show(Picker picker);
    void showPause();
    void showAlias();

    PlayerAliasViewModel* _alias = nullptr;
    WonderChatService* _chat = nullptr;
    static constexpr double spamPreventionTimeInSeconds = 5;
    DateTime _spamPreventionEnd;
    Picker _picker = NoPicker;
    bool _paused = false;
    int _countdown = 0;
    QString _playerName, _imageKey;
};

}
