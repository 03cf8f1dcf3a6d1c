/*
 * Mirrors the blocks of the blocking service in a property to which QML can bind. The base class
 * registers the button and keeps its state, while the subclasses supply the id, either the name of
 * an enumerator or a free string. Blocks arrive in two ways, as a call from the service and as a
 * query when the button is enabled, and both end in ToggleBlocked.
 */
#pragma once

#include "core/blocking/BlockableService.h"
#include "core/blocking/GlobalBlockableID.h"
#include "core/blocking/RegionBlockableID.h"
#include "core/blocking/TownBlockableID.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Tells a button whether the tutorial lets the player use it: `enabled: block.interactable`.
class BlockableButton : public Component, public IBlockable {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool interactable MEMBER _interactable NOTIFY interactableChanged)
public:
    ~BlockableButton() override;

    void Construct(BlockableService& blockableService);
    // Stores the opposite of the block as the interactable state. Repeating the same state emits
    // no signal.
    void ToggleBlocked(bool isBlocked) override;

signals:
    void interactableChanged();

protected:
    // Uses the service without a null check, so Construct must have run before.
    void enabled() override;

private:
    BlockableService* _blockableService = nullptr;
    // Starts as usable, and stays so until a block is reported.
    bool _interactable = true;
};

/// Without an id it is never blocked.
class GlobalBlockableButton : public BlockableButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::GlobalBlockableID blockableID MEMBER _blockableID)
public:
    QString GetBlockableID() const override { return enumName(_blockableID); }
    // Turns a block into an unblock while the id is Unset. The query in enabled() passes through
    // here too, so it cannot block such a button either.
    void ToggleBlocked(bool isBlocked) override {
        BlockableButton::ToggleBlocked(isBlocked && _blockableID != GlobalBlockableID::Unset);
    }

protected:
    INJECT(GlobalBlockableButton)

private:
    GlobalBlockableID _blockableID = GlobalBlockableID::Unset;
};

/// A blockable button for ids that are in no enumeration, such as those of items.
class NamedBlockableButton : public BlockableButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString blockableID MEMBER _blockableID)
public:
    QString GetBlockableID() const override { return _blockableID; }

protected:
    INJECT(NamedBlockableButton)

private:
    QString _blockableID;
};

class TownBlockableButton : public BlockableButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::TownBlockableID blockableID MEMBER _blockableID)
public:
    // The service knows blocks by text, so the enumerator's name is the id:
    // TownBlockableID::TapButton is blocked by SetBlockable("TapButton", true).
    QString GetBlockableID() const override { return enumName(_blockableID); }

protected:
    INJECT(TownBlockableButton)

private:
    // A button whose QML sets no id follows the block of TownCameraMove.
    TownBlockableID _blockableID = TownBlockableID::TownCameraMove;
};

class RegionBlockableButton : public BlockableButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::RegionBlockableID blockableID MEMBER _blockableID)
public:
    QString GetBlockableID() const override { return enumName(_blockableID); }

protected:
    INJECT(RegionBlockableButton)

private:
    RegionBlockableID _blockableID = RegionBlockableID::RegionCameraMove;
};

}
