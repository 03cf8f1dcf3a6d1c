#pragma once

#include "app/start/SaveRecovery.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// Shows a popup once about the damage that the start has repaired.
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
    /// The kind of damage, which is a part of the texts' keys.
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
