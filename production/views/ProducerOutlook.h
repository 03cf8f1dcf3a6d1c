#pragma once

#include "core/kinds/ProductType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class ConfigService;
class CurrencyFormattingService;
class ProducerData;
class ProducerOutputCalculationService;
class ProducerTemplateRepository;
class ProductionEfficiencyService;
class ProductionPathData;
class TownData;
struct ProductTemplates;

/// One input of a producer, and its supplier.
struct ProductNeed {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString icon MEMBER icon)
    Q_PROPERTY(QString productKey MEMBER productKey)
    Q_PROPERTY(QString supplierKey MEMBER supplierKey)
    Q_PROPERTY(QString arriving MEMBER arriving)
    Q_PROPERTY(QString needed MEMBER needed)
    Q_PROPERTY(int quality MEMBER quality)
    /// The key of a text about the supplier: advice on how to get more, or just its name.
    Q_PROPERTY(QString adviceKey MEMBER adviceKey)
public:
    bool operator==(const ProductNeed&) const = default;

    QString icon;
    QString productKey;
    QString supplierKey;
    QString arriving;
    QString needed;
    int quality = 0;
    QString adviceKey;
};

/// The selected producer in its production chain: its output and inputs, and the gains of its next level and worker.
class ProducerOutlook : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString made READ made NOTIFY changed)
    /// A list of ProductNeed.
    Q_PROPERTY(QVariantList needs READ needs NOTIFY changed)
    /// The additional money per tick on the next level with the current supplies. Empty for less than a coin.
    Q_PROPERTY(QString upgradeGain READ upgradeGain NOTIFY changed)
    /// The additional speed by the next worker in percent. Empty for the first worker, without whom there is no
    /// production.
    Q_PROPERTY(QString hireGain READ hireGain NOTIFY changed)
public:
    void Construct(TownData& town, const ProducerTemplateRepository& producers, const ProductTemplates& products,
                   const ConfigService& config, const ProducerOutputCalculationService& outputs,
                   const ProductionEfficiencyService& efficiency, const CurrencyFormattingService& format);

    QString made() const { return _shown.made; }
    QVariantList needs() const;
    QString upgradeGain() const { return _shown.upgradeGain; }
    QString hireGain() const { return _shown.hireGain; }

signals:
    void changed();

protected:
    INJECT(ProducerOutlook)
    void lateFrame(double seconds) override;

private:
    struct Figures {
        QString made;
        std::vector<ProductNeed> needs;
        QString upgradeGain;
        QString hireGain;

        bool operator==(const Figures&) const = default;
    };

    std::vector<ProductNeed> needsOf(const ProducerData& producer) const;
    ProductNeed needAlong(const ProductionPathData& path) const;
    QString upgradeGainOf(const ProducerData& producer) const;
    QString hireGainOf(const ProducerData& producer) const;

    const TownData* _town = nullptr;
    const ProducerTemplateRepository* _producers = nullptr;
    const ProductTemplates* _products = nullptr;
    const ConfigService* _config = nullptr;
    const ProducerOutputCalculationService* _outputs = nullptr;
    const ProductionEfficiencyService* _efficiency = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    Figures _shown;
};

}
