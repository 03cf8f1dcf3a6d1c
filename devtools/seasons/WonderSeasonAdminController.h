#pragma once

#include "engine/scene/Component.h"

#include <QDate>

namespace Quillmere {

class DataFolder;
class ServerInUse;
struct Season;

/// Lists the seasons of a staging and a live server, and pushes one to them. It uses the account that this device has
/// on each server, and does not affect the requests of the running game.
class WonderSeasonAdminController : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The addresses of the servers with their ports. Without a scheme they use HTTPS. The default for staging is the
    /// server of the running game.
    Q_PROPERTY(QString devServerURL MEMBER _devServerURL NOTIFY inputChanged)
    Q_PROPERTY(QString liveServerURL MEMBER _liveServerURL NOTIFY inputChanged)
    Q_PROPERTY(bool sendToDev MEMBER _sendToDev NOTIFY inputChanged)
    Q_PROPERTY(bool sendToLive MEMBER _sendToLive NOTIFY inputChanged)
    /// The name of a file in the game's data folder.
    Q_PROPERTY(QString fileName MEMBER _fileName NOTIFY inputChanged)
    Q_PROPERTY(QString seasonID MEMBER _seasonID NOTIFY inputChanged)
    Q_PROPERTY(QString seasonStart MEMBER _seasonStart NOTIFY inputChanged)
    Q_PROPERTY(QString seasonEnd MEMBER _seasonEnd NOTIFY inputChanged)
    /// The days that a push sends.
    Q_PROPERTY(QString universalStart READ universalStart NOTIFY inputChanged)
    Q_PROPERTY(QString universalEnd READ universalEnd NOTIFY inputChanged)

    Q_PROPERTY(QString loadedConfig READ loadedConfig NOTIFY changed)
    /// The listed seasons. Each has `id`, `running`, `start`, `end` and `config`.
    Q_PROPERTY(QVariantList seasons MEMBER _seasons NOTIFY changed)
    /// The results of the last command, one for each server. Each has `text` and `failed`.
    Q_PROPERTY(QVariantList results MEMBER _results NOTIFY changed)
    Q_PROPERTY(bool sendingRequest MEMBER _sendingRequest NOTIFY changed)
public:
    void Construct(const DataFolder& folder, const ServerInUse* serverInUse);

    Q_INVOKABLE void getAllDevSeasons() { command(list(_devServerURL)); }
    Q_INVOKABLE void getAllLiveSeasons() { command(list(_liveServerURL)); }
    /// Writes a season with the default grades into the file.
    Q_INVOKABLE void serializeConfig() { command(writeTemplate()); }
    Q_INVOKABLE void loadConfig() { command(readFile()); }
    Q_INVOKABLE void pushSeasonData() { command(push()); }

    QString universalStart() const;
    QString universalEnd() const;
    QString loadedConfig() const;

signals:
    void inputChanged();
    void changed();

protected:
    INJECT(WonderSeasonAdminController)

private:
    void command(Routine steps);
    Routine run(Routine steps);
    Routine list(QString server);
    Routine writeTemplate();
    Routine readFile();
    Routine push();
    Routine pushTo(QString server, QString name, Season season);
    Season validateInput() const;
    std::unique_ptr<Container> connectTo(const QString& server) const;
    void report(const QString& text, bool failed = false);

    const DataFolder* _folder = nullptr;
    const ServerInUse* _serverInUse = nullptr;
    QString _devServerURL, _liveServerURL;
    bool _sendToDev = false, _sendToLive = false;
    QString _fileName = "season.json";
    QString _seasonID, _seasonStart, _seasonEnd;
    QString _loadedSerializedSeasonConfig;
    QVariantList _seasons, _results;
    bool _sendingRequest = false;
};

}
