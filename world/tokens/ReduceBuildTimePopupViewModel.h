#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class CurrencyExchangeService;
class RegionTownsService;
class TownData;

/// Ends the construction of a town for diamonds.
class ReduceBuildTimePopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double costs MEMBER _costs NOTIFY costsChanged)
    Q_PROPERTY(QString trackingId MEMBER _trackingId NOTIFY costsChanged)
public:
    void Construct(Quillmere::TownData& town, RegionTownsService& towns, const CurrencyExchangeService& exchange);

    Quillmere::TownData& TownData() const { return *_town; }

    /// Called when the diamonds have been paid.
    Q_INVOKABLE void submit();

signals:
    void costsChanged();

protected:
    INJECT(ReduceBuildTimePopupViewModel)
    void started() override;

private:
    void closeWhenBuilt();

    Quillmere::TownData* _town = nullptr;
    QString _trackingId;
    RegionTownsService* _towns = nullptr;
    const CurrencyExchangeService* _exchange = nullptr;
    double _costs = 0;
};

}
