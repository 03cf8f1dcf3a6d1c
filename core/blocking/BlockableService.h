#pragma once

#include <QHash>
#include <QStringList>
#include <vector>

namespace Quillmere {

/// A control that shows whether it is blocked.
class IBlockable {
public:
    virtual ~IBlockable() = default;
    virtual void ToggleBlocked(bool isBlocked) = 0;
    virtual QString GetBlockableID() const = 0;
};

/// Says which controls and objects of the world may be used, so that the tutorial can lead the player.
/// Their ids are texts, mostly the names of the blockable enumerations. Asking for one makes it known.
class BlockableService {
public:
    struct Settings {
        /// What stays usable when everything else is blocked: nobody shall be stuck in a popup or a menu.
        QStringList BlockableIDsToUnblockByDefault{"PopupSubmitButton", "PopupCloseButton", "PopupDeclineButton",
                                                   "PopupWatchAdButton", "BackAction"};
    };

    explicit BlockableService(const Settings& settings)
        : _unblockedByDefault(settings.BlockableIDsToUnblockByDefault) {}

    bool IsBlockableIDBlocked(const QString& id);

    void SetBlockable(const QString& id, bool isBlocked);
    void SetBlockable(const QStringList& ids, bool isBlocked);
    /// Forgets whether the id is blocked; when it is asked for again, it is like all new ones.
    void RemoveBlockable(const QString& id) { _states.remove(id); }

    /// Of several controls with one id only the first is told of changes; the others ask when they are enabled.
    void SetIBlockable(IBlockable& blockable);
    void RemoveBlockable(IBlockable& blockable) { std::erase(_blockables, &blockable); }
    const std::vector<IBlockable*>& Blockables() const { return _blockables; }

    /// Also decides about ids that become known later.
    void ToggleBlockOfEverything(bool isBlocked, bool useDefaultUnblockSettings);
    void BlockAllBut(const QStringList& ids, bool useDefaultUnblockSettings);

    /// These change nothing until everything is blocked the next time.
    void AddDefaultUnblockID(const QStringList& ids);
    void RemoveDefaultUnblockID(const QStringList& ids);

private:
    bool isSpared(const QString& id) const { return _sparesDefaults && _unblockedByDefault.contains(id); }

    QHash<QString, bool> _states;
    std::vector<IBlockable*> _blockables;
    QStringList _unblockedByDefault;
    bool _blocksNewOnes = false;
    bool _sparesDefaults = true;
};

}
