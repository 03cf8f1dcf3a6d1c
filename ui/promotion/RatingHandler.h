#pragma once

#include "engine/data/Describe.h"
#include "ui/popups/PopupViewModel.h"
#include "ui/promotion/ShowConditionWatcher.h"

namespace Quillmere {

class PopupHandler;
class RatingDataRepository;
class WebLinks;
struct Device;
struct TallowbyConfig;

struct RatingSettings {
    QStringList RatingShowConditions;
    bool NeverShowRatingPopup = false;
    /// The highest number of stars that leads to the feedback page. More stars lead to the store.
    int BadRating = 3;

    DESCRIBE(RatingShowConditions, NeverShowRatingPopup, BadRating)
};

class RatingPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int starCount READ starCount CONSTANT)
    Q_PROPERTY(int starSelectedIndex MEMBER _starSelectedIndex NOTIFY starsChanged)
public:
    static constexpr int starCount() { return 5; }

    /// With the number of stars.
    Event<int> OnSubmit;

    Q_INVOKABLE void selectStar(int index);
    Q_INVOKABLE void submit();

signals:
    void starsChanged();

protected:
    INJECT(RatingPopup)

private:
    int _starSelectedIndex = starCount() - 1;
};

/// Asks for a rating at moments of success, until the player has given one.
class RatingHandler : public Listener {
public:
    RatingHandler(const RatingSettings& settings, const TallowbyConfig& config, RatingDataRepository& ratings,
                  ConditionsData& conditions, PopupHandler& popupHandler, const WebLinks& links, const Device& device,
                  Container& container);

    void Initialize();
    /// Shows the prompt, unless it is already open.
    void Show();

private:
    void check(const QString& condition);
    void rate(int stars);

    const RatingSettings& _settings;
    const TallowbyConfig& _config;
    RatingDataRepository& _ratings;
    PopupHandler& _popupHandler;
    const WebLinks& _links;
    const Device& _device;
    Container& _container;
    ShowConditionWatcher _watcher;
    Ref<RatingPopup> _currentPopup;
};

}
