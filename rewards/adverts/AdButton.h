#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class AdTimingService;
class Ads;
class KingdomDataRepository;
class PopupHandler;
class PremiumTimeService;
struct ApplicationSettings;
struct UserData;

/// The button that gives a popup's bonus: for an advert, free of charge with premium, or for diamonds in a game without
/// adverts.
class AdButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::AdButton::Way way MEMBER _way NOTIFY changed)
    Q_PROPERTY(bool available MEMBER _available NOTIFY changed)
    /// The time until the next advert may be watched; empty when it may be watched now.
    Q_PROPERTY(QString countdown MEMBER _countdown NOTIFY changed)
public:
    using Action = std::function<void()>;

    enum Way { Advert, Premium, Diamonds };
    Q_ENUM(Way)

    void Construct(AdTimingService& timing, Ads& ads, KingdomDataRepository& kingdom, const PremiumTimeService& premium,
                   const ApplicationSettings& settings, PopupHandler& popupHandler);

    /// Sets the functions to run after the advert. Unlike the signal `granted`, they run even if the button was
    /// destroyed before.
    void AddAdActions(Action onAdWatched, Action onAdCanceled = {});

    /// Plays an advert. The first time it asks for the player's consent.
    Q_INVOKABLE void watch();
    /// Counts an advert without showing one.
    Q_INVOKABLE void GetBonusWithoutAd();
    /// The player has paid diamonds instead.
    Q_INVOKABLE void paid() { bonus()(); }

signals:
    void changed();
    void granted();

protected:
    INJECT(AdButton)
    void frame(double) override { update(); }
    void tornDown() override;

private:
    void update();
    void askForConsent();
    void showAdvert();
    Action bonus();

    AdTimingService* _timing = nullptr;
    Ads* _ads = nullptr;
    UserData* _user = nullptr;
    const PremiumTimeService* _premium = nullptr;
    const ApplicationSettings* _settings = nullptr;
    PopupHandler* _popupHandler = nullptr;
    Action _onAdWatched, _onAdCanceled;
    Ref<PopupViewModel> _alert;
    Way _way = Advert;
    bool _available = false;
    QString _countdown;
};

/// Asks whether the player agrees to watch adverts.
class VideoAdAlertPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
public:
    Event<> OnApply;

    Q_INVOKABLE void TriggerOnApply();

protected:
    INJECT(VideoAdAlertPopup)
};

/// Makes the VideoAdAlertPopup with the game's own container, for the container of the popup behind it may be destroyed
/// earlier.
class VideoAdAlertFactory {
public:
    explicit VideoAdAlertFactory(Container& game) : _game(game) {}
    VideoAdAlertPopup& Create() const;

private:
    Container& _game;
};

}
