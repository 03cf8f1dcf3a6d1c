/*
 * Fills an advert dialog with texts in the device's language, shows a rewarded video through the
 * ad network and logs how it ended. A second component opens this dialog as a popup and switches
 * the use of adverts.
 */
#include "devtools/adverts/TallowbyVideoAdHandler.h"

#include "core/configuration/ApplicationSettings.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "engine/storage/Preferences.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void TallowbyVideoAdHandler::Construct(AdNetwork& network, const Device& device) {
    _network = &network;
    const Folder folder(":/Fernhallow/Devtools/devtools/adverts");
    const auto entries = fromJson<std::vector<LanguageEntry>>(folder.read("language.json"));
    // A language without an entry gets the first one, so the file must hold at least one entry.
    const auto found =
        std::ranges::find(entries, GetLanguageCode(device.language.language()), &LanguageEntry::Langcode);
    const LanguageEntry& entry = found == entries.end() ? entries.front() : *found;
    // The amount and currency are fixed, since no reward is granted: "[AMOUNT] [CURRENCY]" becomes
    // "1 Coin".
    _question = QString(entry.Question).replace("[AMOUNT]", "1").replace("[CURRENCY]", "Coin");
    _yes = entry.Yes;
    _noteHint = entry.Note;
    _note = entry.Part1 + "\r \n" + entry.Part2;
    // All four properties notify through this signal, so it has to follow the last assignment for
    // QML to read the finished texts.
    emit constructed();
}

// Bosnian and Serbian share the Croatian texts. A language outside the table, such as Portuguese,
// gives "EN".
QString TallowbyVideoAdHandler::GetLanguageCode(QLocale::Language language) {
    static const QHash<QLocale::Language, QString> codes = {
        {QLocale::Bulgarian, "BG"}, {QLocale::Czech, "CS"},   {QLocale::Danish, "DK"},    {QLocale::German, "DE"},
        {QLocale::Greek, "GR"},     {QLocale::Spanish, "ES"}, {QLocale::French, "FR"},    {QLocale::Bosnian, "HR"},
        {QLocale::Croatian, "HR"},  {QLocale::Serbian, "HR"}, {QLocale::Hungarian, "HU"}, {QLocale::Italian, "IT"},
        {QLocale::Dutch, "NL"},     {QLocale::Polish, "PL"},  {QLocale::Romanian, "RO"},  {QLocale::Russian, "RU"},
        {QLocale::Swedish, "SE"},
    };
    return codes.value(language, "EN");
}

void TallowbyVideoAdHandler::ShowRewardedAd() {
    // If no video is ready, the request is dropped with a line in the log; it is not repeated
    // later.
    if (_network->isReady(AdNetwork::RewardedVideo))
        _network->show(AdNetwork::RewardedVideo, {this, &TallowbyVideoAdHandler::HandleShowResult});
    else
        Log::info(
            QStringLiteral("[TallowbyVideoAdHandler: Ads not ready for placement '%1']").arg(AdNetwork::RewardedVideo));
}

void TallowbyVideoAdHandler::HandleShowResult(AdNetwork::Result result) {
    switch (result) {
    case AdNetwork::Result::Failed:
        return Log::error("[TallowbyVideoAdHandler: The ad failed to be shown.]");
    case AdNetwork::Result::Skipped:
        return Log::info("[TallowbyVideoAdHandler: The ad was skipped before reaching the end.]");
    case AdNetwork::Result::Finished:
        return Log::info("[TallowbyVideoAdHandler: The ad was successfully shown.]");
    }
}

void ShowTallowbyVideoAd::Construct(ApplicationSettings& settings, Preferences* preferences) {
    _settings = &settings;
    _preferences = preferences;
    // A copy for the QML property. Changes made to the settings elsewhere do not reach it.
    _useAds = settings.UseAds;
    emit useAdsChanged();
}

void ShowTallowbyVideoAd::OpenTallowbyVideoAd() {
    // The dialog is created from the container, which supplies its network and device, and is then
    // handed over for display.
    auto& dialog = create<TallowbyVideoAdHandler>(container(), "TallowbyVideoAd.qml");
    container().get<PopupHandler>().RequestDisplayPopup(dialog);
}

void ShowTallowbyVideoAd::toggleUseAds() {
    // Changes the running game's settings and the shown property together. The preference is
    // stored as the text "true" or "false"; without preferences the choice is not kept for later
    // starts.
    _settings->UseAds = _useAds = !_useAds;
    if (_preferences) _preferences->write("useAds", _useAds ? "true" : "false");
    emit useAdsChanged();
}

}
