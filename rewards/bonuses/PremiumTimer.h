/*
 * Declares a component that polls the premium service from frame and announces its three
 * properties through one shared signal.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Localizer;
class PremiumTimeService;
class TimeFormattingService;

/// The remaining premium time as text, for looks.
class PremiumTimer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool running MEMBER _running NOTIFY changed)
    Q_PROPERTY(bool endless MEMBER _endless NOTIFY changed)
    Q_PROPERTY(QString text MEMBER _text NOTIFY changed)
public:
    void Construct(const PremiumTimeService& premium, const TimeFormattingService& format, const Localizer& localizer);

signals:
    void changed();

protected:
    INJECT(PremiumTimer)
    void frame(double) override { update(); }

private:
    void update();

    // Borrowed from the caller of Construct, which must run before the first frame, since update
    // uses them without a null check.
    const PremiumTimeService* _premium = nullptr;
    const TimeFormattingService* _format = nullptr;
    const Localizer* _localizer = nullptr;
    // The state last announced; update compares with it and with the text.
    bool _running = false;
    bool _endless = false;
    QString _text;
};

}
