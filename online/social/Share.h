/*
 * Looks up two texts and passes them to the share function of the social network. Construct() must
 * run before post(), for both pointers are null until then.
 */
#pragma once

#include "engine/platform/SocialNetwork.h"
#include "engine/scene/Component.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

/// Lets the player recommend the game. `title` and `message` are keys of texts.
class Share : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString title MEMBER _title)
    Q_PROPERTY(QString message MEMBER _message)
public:
    void Construct(SocialNetwork& network, const Localizer& localizer) {
        _network = &network;
        _localizer = &localizer;
    }

    // The keys are looked up at each call, so values set from QML after Construct() count too.
    Q_INVOKABLE void post() { _network->share(_localizer->Localize(_title), _localizer->Localize(_message)); }

protected:
    INJECT(Share)

private:
    SocialNetwork* _network = nullptr;
    const Localizer* _localizer = nullptr;
    QString _title = "share.title";
    QString _message = "share.message";
};

}
