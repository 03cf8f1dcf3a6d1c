#pragma once

#include "production/workers/ManagerUses.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class MessagingService;

/// The popup that unlocks a manager in a town for his price.
class UnlockManagerPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString option MEMBER _option NOTIFY constructed)
    Q_PROPERTY(double costs MEMBER _costs NOTIFY constructed)
public:
    void Construct(const ManagerUnlock& unlock, const MessagingService& messages);

    /// Called when the price has been paid.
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
