#pragma once

#include "production/views/TownSelectedObjectDetailsViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class ProducerData;
class ProducerTemplateRepository;
class ProducerUpgradeService;
struct ProducerTemplate;

/// What the panels of producers have in common: they follow the producer that was selected last.
class ProducerDetailsViewHandler : public TownSelectedObjectDetailsViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY producerChanged)
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY producerChanged)
    Q_PROPERTY(QString price MEMBER _price NOTIFY priceChanged)
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY priceChanged)

signals:
    void producerChanged();
    void priceChanged();
    /// The player wanted to buy, but the town lacks this much.
    void moneyMissing(const QString& amount);

protected:
    void watchProducers(TownData& town, const ObjectSelectionService& selection,
                        const ProducerTemplateRepository& producerTemplates,
                        const ProducerUpgradeService& producerUpgrades, const CurrencyFormattingService& formatting);

    bool isTargetObjectSelected() const override;
    void activatePanel() override;
    /// Whether this panel is for the producer as it is now.
    virtual bool suits(const ProducerData& producer) const = 0;
    virtual void addDataObserver();
    virtual void removeDataObserver();
    /// Shows everything of a producer that was just bound.
    virtual void initProducerDataDependencies();

    void showPrice();
    void buyOutputLevel();

    ProducerData* producer = nullptr;
    const ProducerTemplate* described = nullptr;
    const ProducerTemplateRepository* templates = nullptr;
    const ProducerUpgradeService* upgrades = nullptr;
    const CurrencyFormattingService* format = nullptr;

private:
    void bind(ProducerData& selected);

    QString _nameKey;
    int _producerType = 0;
    QString _price;
    bool _affordable = false;
};

}
