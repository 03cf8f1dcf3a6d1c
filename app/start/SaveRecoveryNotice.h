#pragma once

#include "app/start/SaveRecovery.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// Tells the player once what the start had to do about damage.
class SaveRecoveryNotice : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(SaveRecovery& recovery, PopupCreationService& popups, PopupHandler& popupHandler);

protected:
    INJECT(SaveRecoveryNotice)
    void started() override;

private:
    Routine tell();

    SaveRecovery* _recovery = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
};

class SaveRecoveryPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    /// Names the texts.
    Q_PROPERTY(QString mishap MEMBER _mishap NOTIFY constructed)
public:
    void Construct(SaveRecovery& recovery);

signals:
    void constructed();

protected:
    INJECT(SaveRecoveryPopup)

private:
    QString _mishap = "LostKey";
};

}
