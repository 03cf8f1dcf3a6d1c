#pragma once

#include "engine/data/Describe.h"
#include "ui/popups/PopupViewModel.h"
#include "ui/promotion/ShowConditionWatcher.h"

#include <QColor>
#include <QUrl>

namespace Quillmere {

class PopupHandler;
class Random;
class WebLinks;
struct Device;
struct TallowbyConfig;

/// Another game of the maker.
struct PromoData {
    QString imageName;
    QString backgroundColor; ///< "#rrggbb" or "#aarrggbb"
    QString storeURL;        ///< the package name in the store
    qint64 steamStoreId = 0;

    DESCRIBE(imageName, backgroundColor, storeURL, steamStoreId)
};

struct PromoSettings {
    QStringList showConditions;
    std::vector<PromoData> promoData;
    /// The resource folder that holds "Promo/language/imageName".
    QString pictures = "/Fernhallow/content/pictures";

    DESCRIBE(showConditions, promoData)
};

class PromoPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color MEMBER _color NOTIFY constructed)
    Q_PROPERTY(QUrl image MEMBER _image NOTIFY constructed)
public:
    void Construct(const PromoData& game, const PromoSettings& settings, const TallowbyConfig& config,
                   const Device& device, const WebLinks& links);

    Q_INVOKABLE void open();

signals:
    void constructed();

protected:
    INJECT(PromoPopup)

private:
    const WebLinks* _links = nullptr;
    QString _storePage;
    QColor _color;
    QUrl _image;
};

/// Promotes one of the maker's games, chosen by chance, whenever a show condition becomes true.
class PromoHandler {
public:
    PromoHandler(const PromoSettings& settings, const TallowbyConfig& config, ConditionsData& conditions,
                 PopupHandler& popupHandler, Random& random, Container& container);

    void Initialize() { _watcher.watch(_settings.showConditions); }
    /// Shows a promotion. Ignored while one is shown, and without games or a store.
    void Show();

private:
    const PromoSettings& _settings;
    const TallowbyConfig& _config;
    PopupHandler& _popupHandler;
    Random& _random;
    Container& _container;
    ShowConditionWatcher _watcher;
    Ref<PromoPopup> _currentPopup;
};

}
