#pragma once

#include "production/views/TownSelectedObjectDetailsViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class ProducerData;
class ProducerTemplateRepository;
class ProducerUpgradeService;
struct ProducerTemplate;

/// The base of the panels of producers. It follows the producer that was selected last. Its values change only while
/// that producer suits the panel, so that a panel stays as it was while it slides away.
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
    virtual void addDataObserver() = 0;
    void follow(Subscription change) { _following.push_back(std::move(change)); }
    /// Updates all values before the panel slides in.
    virtual void initProducerDataDependencies();
    void lateFrame(double seconds) override;

    void buyOutputLevel();

    ProducerData* producer = nullptr;
    const ProducerTemplate* described = nullptr;
    const ProducerTemplateRepository* templates = nullptr;
    const ProducerUpgradeService* upgrades = nullptr;
    const CurrencyFormattingService* format = nullptr;

private:
    void bind(ProducerData& selected);
    void showPrice();

    std::vector<Subscription> _following;
    QString _nameKey;
    int _producerType = 0;
    QString _price;
    bool _affordable = false;
};

}
