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
/// Their ids are texts, mostly the names of the blockable enumerations.
class BlockableService {
public:
    struct Settings {
        /// The controls that stay usable when everything else is blocked, so that the player can always leave a popup
        /// or menu.
        QStringList BlockableIDsToUnblockByDefault{"PopupSubmitButton", "PopupCloseButton", "PopupDeclineButton",
                                                   "PopupWatchAdButton", "BackAction"};
    };

    explicit BlockableService(const Settings& settings)
        : _unblockedByDefault(settings.BlockableIDsToUnblockByDefault) {}

    bool IsBlockableIDBlocked(const QString& id) const;

    void SetBlockable(const QString& id, bool isBlocked);
    void SetBlockable(const QStringList& ids, bool isBlocked);
    /// Forgets the state of this id. From then on it is blocked when everything is.
    void RemoveBlockable(const QString& id) { _states.remove(id); }

    /// Of several controls with one id only the first is told of changes; the others ask when they are enabled.
    void SetIBlockable(IBlockable& blockable);
    void RemoveBlockable(IBlockable& blockable) { std::erase(_blockables, &blockable); }
    const std::vector<IBlockable*>& Blockables() const { return _blockables; }

    void ToggleBlockOfEverything(bool isBlocked, bool useDefaultUnblockSettings);
    void BlockAllBut(const QStringList& ids, bool useDefaultUnblockSettings);

    /// The changed defaults take effect when everything is blocked the next time.
    void AddDefaultUnblockID(const QStringList& ids);
    void RemoveDefaultUnblockID(const QStringList& ids);

private:
    void tell(const QString& id) const;

    QHash<QString, bool> _states; ///< the states of ids that were set one by one
    std::vector<IBlockable*> _blockables;
    QStringList _unblockedByDefault;
    bool _blocksEverything = false;
    QStringList _spared; ///< the ids that stay usable while everything is blocked
};

}
