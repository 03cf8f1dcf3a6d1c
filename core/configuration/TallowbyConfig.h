#pragma once

#include "engine/data/Describe.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// What the game is to the maker's web services and their partners. The values ship in "maker.json"; a release build
/// brings its own file, since the keys and signing words in it are secrets of those services.
struct TallowbyConfig {
    int gameId = 128;
    QString apiKey; ///< of the configuration and translation services
    QString version = "0.1";

    /// At the network for rewarded videos.
    QString adIdAndroid, adIdIOS;
    QString conversionKey;
    QString advertiserID;

    QString packageAndroid, packageIOS;

    QString newsUrl, newsTestUrl;
    bool testNews = false;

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

    /// The same number for a device as long as its installation id is the same.
    static int UserID(const QString& installationId);

    static QString MakeMarketUrl(const QString& packageId) { return "market://details?id=" + packageId; }
    QString MarketUrl() const { return MakeMarketUrl(packageAndroid); }
    const QString& NewsUrl(bool isTestMode) const { return isTestMode ? newsTestUrl : newsUrl; }
    const QString& SteamTrackingUrl(bool isTestMode) const {
        return isTestMode ? steamTrackingTestUrl : steamTrackingUrl;
    }
    QString FeedBackUrl(const QString& languageCode) const;

    DESCRIBE(gameId, apiKey, version, adIdAndroid, adIdIOS, conversionKey, advertiserID, packageAndroid, packageIOS,
             newsUrl, newsTestUrl, testNews, steamTrackingUrl, steamTrackingTestUrl, steamTrackingAppId, ratingUrl,
             couponSalt, couponUrl, supportUrl, supportSigningWord, attributionAppToken, attributionAppSecret,
             levelAchievedToken, tutorialDoneToken, purchaseToken)
};

}
