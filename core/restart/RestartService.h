#pragma once

namespace Quillmere {

class MessagingService;

/// Takes the whole game down and starts it again, once the call that asked for it has ended.
class IRestartable {
public:
    virtual ~IRestartable() = default;
    virtual void restart() = 0;
};

/// For all who find that the state the game runs on can no longer be trusted: the game starts again as if it had just
/// been opened, and downloads its save document anew.
class RestartService {
public:
    RestartService(IRestartable& game, MessagingService& messages) : _game(game), _messages(messages) {}

    void RestartApp();

private:
    IRestartable& _game;
    MessagingService& _messages;
};

}
