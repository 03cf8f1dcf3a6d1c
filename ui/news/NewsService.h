#pragma once

#include "engine/routines/Routine.h"
#include "ui/news/HiddenNews.h"

namespace Quillmere {

class HttpClient;
class WebLinks;
struct TallowbyConfig;

using NewsEntries = QList<QJsonObject>;

/// The client of the maker's news service.
class NewsService {
public:
    NewsService(const TallowbyConfig& config, const WebLinks& links, HttpClient& http, Preferences& preferences)
        : _config(config), _links(links), _http(http), _hidden(preferences) {}

    /// The game's entries that the player has not hidden. Their "heading" and "text" are keys of texts.
    Async<NewsEntries> GetNewsItems();
    void SetDontShowAgainTill(const QJsonObject& entry) { _hidden.add(entry); }

    QString addressOf(int gameId, const QString& language) const;
    /// Throws a std::runtime_error when the answer is missing, broken or huge.
    Async<NewsEntries> download(QString address);

private:
    const TallowbyConfig& _config;
    const WebLinks& _links;
    HttpClient& _http;
    HiddenNews _hidden;
};

}
