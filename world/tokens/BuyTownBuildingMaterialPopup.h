#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class CurrencyExchangeService;
class CurrencyFormattingService;
class KingdomData;
class KingdomDataRepository;
class RegionTownsService;
class TownData;
class TownTemplateRepository;

/// The popup that sells the missing material for a town, and then builds it.
class BuyTownBuildingMaterialPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY changed)
    Q_PROPERTY(QString missing MEMBER _missing NOTIFY changed)
    Q_PROPERTY(double costs MEMBER _costs NOTIFY changed)
    Q_PROPERTY(QString trackingId MEMBER _trackingId NOTIFY changed)
public:
    double MissingBuildingMatieral = 0;

    void Construct(Quillmere::TownData& town, KingdomDataRepository& kingdom, RegionTownsService& towns,
                   const CurrencyExchangeService& exchange, const ConfigService& config,
                   const CurrencyFormattingService& format, const TownTemplateRepository& templates);

    Quillmere::TownData& TownData() const { return *_town; }

    /// Called when the diamonds have been paid.
    Q_INVOKABLE void submit();

signals:
    void changed();

protected:
    INJECT(BuyTownBuildingMaterialPopup)
    void started() override;

private:
    Quillmere::TownData* _town = nullptr;
    QString _nameKey;
    QString _trackingId;
    KingdomData* _kingdom = nullptr;
    RegionTownsService* _towns = nullptr;
    const CurrencyExchangeService* _exchange = nullptr;
    const ConfigService* _config = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    QString _missing;
    double _costs = 0;
};

}
