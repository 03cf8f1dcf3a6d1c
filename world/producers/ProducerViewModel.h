/*
 * Offers the state of a producer to QML as a few values and signals. The shown values are kept
 * here as they were last announced, and the methods write them through show(), so observers can
 * recompute them as often as they like. The data, the template and the services are plain pointers
 * set in Construct(), and the class deletes none of them.
 */
#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/world/Camera.h"
#include "production/views/FinishedBluePrints.h"
#include "production/views/SelectedProducer.h"
#include "state/ConfigService.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/selection/BuildingViewModel.h"
#include "world/selection/BuildingViewModelHandler.h"
#include "world/selection/SelectableID.h"

namespace Quillmere {

class ProducerData;
class ProducerTemplateRepository;
struct ProducerTemplate;

/// A producer of the open town, as the building on its plot shows it.
class ProducerViewModel : public BuildingViewModel, public ISelectableProducer {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ProducerType producerType MEMBER _producerType)
    /// The look of the building; 0 is the empty plot.
    Q_PROPERTY(int visualsLevel MEMBER _visualsLevel NOTIFY visualsLevelChanged)
    /// Whether the plot is empty and the town can pay for the building.
    Q_PROPERTY(bool buildable MEMBER _buildable NOTIFY buildableChanged)
    /// The speed of the work: 1 is normal, 0 stands still, and tapping adds up to 6.
    Q_PROPERTY(float tapFactor MEMBER _tapFactor NOTIFY tapFactorChanged)
    Q_PROPERTY(bool lacksWorkers MEMBER _lacksWorkers NOTIFY lacksWorkersChanged)
    Q_PROPERTY(bool upgradePossible MEMBER _upgradePossible NOTIFY upgradePossibleChanged)
public:
    // Must run before started(), which uses the pointers set here. Throws std::logic_error when
    // the town has no producer of this type. bluePrints may be null; then a look that needs a
    // blueprint is not earned.
    void Construct(const Services& services, BuildingViewModelHandler& buildings, ProducerTemplateRepository& templates,
                   ConfigService& config, ScreenPositionsRepository& screenPositions, Camera& camera,
                   FinishedBluePrints* bluePrints);

    Quillmere::ProducerType SelectedProducerType() const override { return _producerType; }
    // May be called only after Construct() has found the data.
    ProducerData& Data() const { return *_producerData; }
    bool isBuilt() const;
    bool hasWorkers() const;

    QString GetSelectableID() const override;

signals:
    void visualsLevelChanged();
    void buildableChanged();
    void tapFactorChanged();
    void lacksWorkersChanged();
    void upgradePossibleChanged();
    // Emitted for output levels above 1, even when the look stays the same.
    void upgrade();

protected:
    INJECT(ProducerViewModel)
    void started() override;
    void frame(double seconds) override;
    void tornDown() override;

    QString selectionBlockableID() const override;
    QString deselectionBlockableID() const override;
    QString ClickClip() const override;

private:
    template<class T>
    void show(T& shown, const T& value, void (ProducerViewModel::*changed)()) {
        // An equal value ends here without a signal. A new one is stored before the signal, so
        // that a handler reading the property gets it.
        if (shown == value) return;
        shown = value;
        emit(this->*changed)();
    }

    void onOutputLevelChange();
    void onWorkerLevelChange();
    void onBluePrintClaimed(ProducerType type);
    void build();
    void checkVisualUpgrade(bool playUpgradeSound);
    int earnedVisualsLevel() const;
    void updateTapFactor();
    void updateMarkers();
    void checkProducerBuildable();

    ProducerType _producerType = ProducerType::Undefined;
    ProducerData* _producerData = nullptr;
    const ProducerTemplate* _template = nullptr;
    BuildingViewModelHandler* _buildings = nullptr;
    const ConfigService* _config = nullptr;
    ScreenPositionsRepository* _screenPositions = nullptr;
    const Camera* _camera = nullptr;
    FinishedBluePrints* _bluePrints = nullptr;

    QString _name;
    // Read once in started(); frame() goes on reporting this place even if the building is moved.
    QVector3D _worldPosition;
    // Read once in started() and compared with the town's money in checkProducerBuildable().
    double _producerBuildCosts = 0;

    // Starts as the empty plot, so a producer that is already built gets its look in started().
    int _visualsLevel = 0;
    bool _buildable = false;
    float _tapFactor = 0;
    bool _lacksWorkers = false;
    bool _upgradePossible = false;
};

}
