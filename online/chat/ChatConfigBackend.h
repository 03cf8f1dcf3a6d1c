#pragma once

#include "online/chat/Chat.h"

namespace Quillmere {

struct GetChatConfigResponse : BaseResponse {
    std::vector<Chat::ChatConfig> configs;

    DESCRIBE(configs, success)
};

/// The administration of the chat: which server holds which rooms. Only operators may add and remove.
class ChatConfigBackend {
public:
    explicit ChatConfigBackend(RequestHandler& requests) : _requests(requests) {}

    Async<GetChatConfigResponse> GetChatConfig(const QString& room);
    Async<GetChatConfigResponse> GetChatConfigs(const QString& room);
    Async<BaseResponse> AddChatConfig(const Chat::ChatConfig& chatConfig);
    Async<BaseResponse> RemoveChatConfig(const Chat::ChatConfig& chatConfig);

    /// The messages up to the time stamp, newest first.
    Async<Chat::ChatMessages> GetAllMessages(double timestamp, const QString& room, int count);
    /// The messages after the time stamp, newest first.
    Async<Chat::ChatMessages> GetMissedMessages(double timestamp, const QString& room, int count);

private:
    RequestHandler& _requests;
};

}
