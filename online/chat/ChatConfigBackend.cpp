#include "online/chat/ChatConfigBackend.h"

namespace Quillmere {

namespace {

struct AddChatConfigRequest {
    static constexpr auto TypeName = "BackendService.AddChatConfigRequest";

    Chat::ChatConfig config;

    DESCRIBE(config)
};

struct RemoveChatConfigRequest {
    static constexpr auto TypeName = "BackendService.RemoveChatConfigRequest";

    Chat::ChatConfig config;

    DESCRIBE(config)
};

}

Async<GetChatConfigResponse> ChatConfigBackend::GetChatConfig(const QString& room) {
    return _requests.ExecuteGetCall<GetChatConfigResponse>("/chat/getChatConfig", "?room=" + room,
                                                           RequestHandler::Player);
}

Async<GetChatConfigResponse> ChatConfigBackend::GetChatConfigs(const QString& room) {
    return _requests.ExecuteGetCall<GetChatConfigResponse>("/chat/getAllChatConfigs", "?room=" + room,
                                                           RequestHandler::Player);
}

Async<BaseResponse> ChatConfigBackend::AddChatConfig(const Chat::ChatConfig& chatConfig) {
    const QString body = GraphSerializerImplementation::SerializeObject(AddChatConfigRequest{chatConfig});
    return _requests.ExecutePutCall<BaseResponse>("/chat/addChatConfig", {}, body, RequestHandler::Player);
}

Async<BaseResponse> ChatConfigBackend::RemoveChatConfig(const Chat::ChatConfig& chatConfig) {
    const QString body = GraphSerializerImplementation::SerializeObject(RemoveChatConfigRequest{chatConfig});
    return _requests.ExecuteDeleteCall<BaseResponse>("/chat/removeChatConfig", {}, body, RequestHandler::Player);
}

Async<Chat::ChatMessages> ChatConfigBackend::GetAllMessages(double timestamp, const QString& room, int count) {
    return _requests.ExecuteGetCall<Chat::ChatMessages>(
        "/chat/getChatMessages", Chat::HistoryQuery(room, timestamp, count), RequestHandler::Player);
}

Async<Chat::ChatMessages> ChatConfigBackend::GetMissedMessages(double timestamp, const QString& room, int count) {
    return _requests.ExecuteGetCall<Chat::ChatMessages>(
        "/chat/getMissedMessages", Chat::HistoryQuery(room, timestamp, count), RequestHandler::Player);
}

}
