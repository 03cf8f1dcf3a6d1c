#pragma once

#include "engine/data/Describe.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// The game's ids, keys and addresses at the maker's web services and their partners. The values ship in "maker.json";
/// a release build brings its own file, since the keys and signing words in it are secrets of those services.
struct TallowbyConfig {
    int gameId = 128;
    QString apiKey; ///< of the configuration and translation services
    QString version = "0.1";

    /// The game's ids at the network for rewarded videos.
    QString adIdAndroid, adIdIOS;
    QString conversionKey;
    QString advertiserID;

    QString packageAndroid, packageIOS;

    /// An address of news, store, feedback or promotion that has no host leads to the game's server.
    QString newsUrl, newsTestUrl;
    bool testNews = false;
    QString newsSigningWord;
    int newsPageGameId = 113; ///< the id that the maker's own news page sends

    QString storeUrl;     ///< {0} package; empty: the game is in no store, and asks for no rating
    QString promotionUrl; ///< ends with a slash; empty: the menu offers no more games
    QString promotionSigningText;

    /// {0} user, {1} referrer, {2} app, {3} event, {4} value.
    QString steamTrackingUrl, steamTrackingTestUrl;
    QString steamTrackingAppId;

    QString ratingUrl; ///< {0} language, {1} game
    QString couponSalt;
    QString couponUrl;  ///< empty: the game's server answers coupons
    QString supportUrl; ///< ends with a slash; empty: no error report is offered
    QString supportSigningWord;

    QString attributionAppToken;
    std::vector<qint64> attributionAppSecret; ///< the secret's id and its four parts
    /// The attribution service's names for the kinds of events.
    QString levelAchievedToken, tutorialDoneToken, purchaseToken;

    static TallowbyConfig read(const Folder& folder = ShippedFolder());

    /// A number that a device keeps as long as its installation id is the same.
    static int UserID(const QString& installationId);

    static QString MakeMarketUrl(const QString& packageId) { return "market://details?id=" + packageId; }
    QString MarketUrl() const { return MakeMarketUrl(packageAndroid); }
    QString StoreUrl(const QString& packageId) const { return QString(storeUrl).replace("{0}", packageId); }
    const QString& NewsUrl(bool isTestMode) const { return isTestMode ? newsTestUrl : newsUrl; }
    const QString& SteamTrackingUrl(bool isTestMode) const {
        return isTestMode ? steamTrackingTestUrl : steamTrackingUrl;
    }
    QString FeedBackUrl(const QString& languageCode) const;

    DESCRIBE(gameId, apiKey, version, adIdAndroid, adIdIOS, conversionKey, advertiserID, packageAndroid, packageIOS,
             newsUrl, newsTestUrl, testNews, newsSigningWord, newsPageGameId, storeUrl, promotionUrl,
             promotionSigningText, steamTrackingUrl, steamTrackingTestUrl, steamTrackingAppId, ratingUrl, couponSalt,
             couponUrl, supportUrl, supportSigningWord, attributionAppToken, attributionAppSecret, levelAchievedToken,
             tutorialDoneToken, purchaseToken)
};

}
