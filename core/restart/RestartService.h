#pragma once

namespace Quillmere {

class MessagingService;

/// Ends the whole game and starts it again, after the call that requested it has returned.
class IRestartable {
public:
    virtual ~IRestartable() = default;
    virtual void restart() = 0;
};

/// Restarts the game as if it had just been opened, so that it downloads its save document again. Callers use it when
/// the game's state can no longer be trusted.
class RestartService {
public:
    RestartService(IRestartable& game, MessagingService& messages) : _game(game), _messages(messages) {}

    void RestartApp();

private:
    IRestartable& _game;
    MessagingService& _messages;
};

}
