/*
 * Holds whether the panel is open, for QML as a property and for other code as a broadcast
 * message. The state is also broadcast at the start, so listeners learn it before the first
 * toggle.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class MessagingService;

/// Shows and hides the panel of power-ups.
class PowerUpRollout : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool open MEMBER _open NOTIFY openChanged)
public:
    void Construct(const MessagingService& messages) { _messages = &messages; }

    Q_INVOKABLE void toggle() { setOpen(!_open); }
    Q_INVOKABLE void foldIn() { setOpen(false); }

signals:
    void openChanged();

protected:
    INJECT(PowerUpRollout)
    void started() override { tell(); }

private:
    // Both invokables come through here, which keeps the signal and the message together.
    void setOpen(bool open);
    void tell() const;

    const MessagingService* _messages = nullptr;
    bool _open = false;
};

}
