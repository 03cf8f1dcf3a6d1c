#pragma once

#include "production/views/TownSelectedObjectDetailsViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class ProducerData;
class ProducerTemplateRepository;
class ProducerUpgradeService;
struct ProducerTemplate;

/// The base of the panels of producers. It follows the producer that was selected last.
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
    /// Emitted with the missing amount when the town cannot pay a purchase.
    void moneyMissing(const QString& amount);

protected:
    void watchProducers(TownData& town, const ObjectSelectionService& selection,
                        const ProducerTemplateRepository& producerTemplates,
                        const ProducerUpgradeService& producerUpgrades, const CurrencyFormattingService& formatting);

    bool isTargetObjectSelected() const override;
    void activatePanel() override;
    /// Whether this panel suits the producer's present state.
    virtual bool suits(const ProducerData& producer) const = 0;
    /// Follows the producer until another one is bound.
    virtual void addDataObserver();
    void follow(Subscription change) { _following.push_back(std::move(change)); }
    /// Updates all values after another producer was bound.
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

    std::vector<Subscription> _following;
    QString _nameKey;
    int _producerType = 0;
    QString _price;
    bool _affordable = false;
};

}
