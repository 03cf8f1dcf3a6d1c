#pragma once

#include "production/workers/ManagerUses.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class MessagingService;

/// A manager asks for his price before he works in a town.
class UnlockManagerPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString option MEMBER _option NOTIFY constructed)
    Q_PROPERTY(double costs MEMBER _costs NOTIFY constructed)
public:
    void Construct(const ManagerUnlock& unlock, const MessagingService& messages);

    /// The price has been paid.
    Q_INVOKABLE void submit();

signals:
    void constructed();

protected:
    INJECT(UnlockManagerPopup)
    void started() override;
    void tornDown() override;

private:
    const MessagingService* _messages = nullptr;
    std::function<void()> _submitAction;
    QString _option;
    double _costs = 0;
};

}
