#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class NotificationsData;
class PopupCreationService;
class PopupHandler;
class ProductionBonusService;
class TimeFormattingService;
class UnlockConditionsTemplateRepository;

/// Shows the notification of the production bonus at the edge of the screen once its gate is open.
class VideoAdBonusNotifier {
public:
    VideoAdBonusNotifier(const UnlockConditionsTemplateRepository& gates, NotificationsData& notifications,
                         PopupCreationService& popups, PopupHandler& popupHandler)
        : _gates(gates), _notifications(notifications), _popups(popups), _popupHandler(popupHandler) {}

    void Initialize();

private:
    void openPopup();

    const UnlockConditionsTemplateRepository& _gates;
    NotificationsData& _notifications;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    Subscription _gate;
};

/// The state of the production bonus, for its notification and its popup.
class ProductionBonusTimer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool running MEMBER _running NOTIFY changed)
    /// Whether the bonus is in its last minute.
    Q_PROPERTY(bool ending MEMBER _ending NOTIFY changed)
    Q_PROPERTY(QString timeLeft MEMBER _timeLeft NOTIFY changed)
    Q_PROPERTY(int usesLeft MEMBER _usesLeft NOTIFY changed)
    /// The factor and the hours of one grant.
    Q_PROPERTY(QString factor MEMBER _factor NOTIFY changed)
    Q_PROPERTY(QString hours MEMBER _hours NOTIFY changed)
public:
    void Construct(ProductionBonusService& bonus, const TimeFormattingService& format);

signals:
    void changed();
    void extended();

protected:
    INJECT(ProductionBonusTimer)
    void frame(double) override { update(); }

private:
    void update();

    const ProductionBonusService* _bonus = nullptr;
    const TimeFormattingService* _format = nullptr;
    int _wholeSeconds = -1;
    bool _running = false;
    bool _ending = false;
    int _usesLeft = 0;
    QString _timeLeft, _factor, _hours;
};

/// Offers the production bonus.
class VideoAdBonusPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int diamondCosts MEMBER _diamondCosts NOTIFY changed)
    /// A bonus was granted while this popup was open.
    Q_PROPERTY(bool received MEMBER _received NOTIFY changed)
public:
    void Construct(ProductionBonusService& bonus, const ConfigService& config);

signals:
    void changed();

protected:
    INJECT(VideoAdBonusPopup)
    void created() override;

private:
    ProductionBonusService* _bonus = nullptr;
    int _diamondCosts = 0;
    bool _received = false;
};

}
