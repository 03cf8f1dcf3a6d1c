#pragma once

#include "engine/data/Describe.h"
#include "engine/platform/AdNetwork.h"
#include "ui/popups/PopupViewModel.h"

#include <QLocale>

namespace Quillmere {

class Preferences;
struct ApplicationSettings;
struct Device;

/// The maker's own dialog for a rewarded video. It only logs how the video ended, and grants nothing.
class TallowbyVideoAdHandler : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString question MEMBER _question NOTIFY constructed)
    Q_PROPERTY(QString yes MEMBER _yes NOTIFY constructed)
    Q_PROPERTY(QString noteHint MEMBER _noteHint NOTIFY constructed)
    Q_PROPERTY(QString note MEMBER _note NOTIFY constructed)
public:
    struct LanguageEntry {
        QString Langcode, Question, Yes, No, Note, Part1, Part2;

        DESCRIBE(Langcode, Question, Yes, No, Note, Part1, Part2)
    };

    /// The network must have been initialised by the game.
    void Construct(AdNetwork& network, const Device& device);

    static QString GetLanguageCode(QLocale::Language language);

    Q_INVOKABLE void ShowRewardedAd();
    void HandleShowResult(AdNetwork::Result result);

signals:
    void constructed();

protected:
    INJECT(TallowbyVideoAdHandler)

private:
    AdNetwork* _network = nullptr;
    QString _question, _yes, _noteHint, _note;
};

/// The actions of the developer's page about adverts.
class ShowTallowbyVideoAd : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool useAds MEMBER _useAds NOTIFY useAdsChanged)
public:
    void Construct(ApplicationSettings& settings, Preferences* preferences);

    Q_INVOKABLE void OpenTallowbyVideoAd();
    /// Switches adverts on or off, also for later starts.
    Q_INVOKABLE void toggleUseAds();

signals:
    void useAdsChanged();

protected:
    INJECT(ShowTallowbyVideoAd)

private:
    ApplicationSettings* _settings = nullptr;
    Preferences* _preferences = nullptr;
    bool _useAds = true;
};

}
