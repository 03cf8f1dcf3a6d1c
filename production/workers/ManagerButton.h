#pragma once

#include "core/kinds/BossTownType.h"
#include "engine/scene/Component.h"
#include "production/workers/WorkerManagerService.h"

namespace Quillmere {

class DistributeWorkersService;
class MaximizeEfficiencyService;
class MessagingService;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class TownTemplateRepository;

/// The button of a manager, who must be unlocked in every town separately.
class ManagerButton : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool recruited MEMBER _recruited NOTIFY changed)
    /// The price in diamonds for unlocking him; 0 when there is nothing to unlock.
    Q_PROPERTY(int costs MEMBER _costs NOTIFY changed)
    /// Whether he never works in this town, which belongs to a boss. A click then says so.
    Q_PROPERTY(bool refuses MEMBER _refuses NOTIFY changed)
public:
    Q_INVOKABLE void click();

signals:
    void changed();

protected:
    void employ(TownData& town, int costs, PopupCreationService& popups, PopupHandler& popupHandler,
                const TownTemplateRepository& towns, const CheatSettings* cheats);
    /// Updates the button whenever this option of the town changes.
    void follow(const QString& recruitedOption);

    virtual bool isRecruited() const = 0;
    virtual PopupViewModel& offer(std::function<void()> accepted) = 0;
    /// Returns the function that unlocks him for the town. It also works after the player has left the town while
    /// paying.
    virtual std::function<void()> recruitment() const = 0;
    virtual void work() = 0;

    void show(PopupViewModel& popup) const;

    TownData* town = nullptr;
    PopupCreationService* popups = nullptr;

private:
    BossTownType feared() const;
    void update();

    PopupHandler* _popupHandler = nullptr;
    const TownTemplateRepository* _towns = nullptr;
    const CheatSettings* _cheats = nullptr;
    QString _recruitedOption;
    bool _recruited = false;
    bool _refuses = false;
    int _price = 0;
    int _costs = 0;
};

/// The button of the manager who distributes all free workers, or makes them faster for some hours. Which of the two is
/// a setting of the game.
class DistributeWorkersButton : public ManagerButton {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool bonusActive MEMBER _bonusActive NOTIFY workChanged)
    /// Whether he distributes workers. Otherwise he makes them faster.
    Q_PROPERTY(bool distributes MEMBER _distributes NOTIFY workChanged)
public:
    void Construct(TownData& town, const DistributeWorkersService& distribution, const WorkerManagerService& managers,
                   const WorkerManagerService::Settings& settings, PopupCreationService& popups,
                   PopupHandler& popupHandler, const TownTemplateRepository& towns, const CheatSettings* cheats);

signals:
    void workChanged();

protected:
    INJECT(DistributeWorkersButton)
    void created() override;
    bool isRecruited() const override;
    PopupViewModel& offer(std::function<void()> accepted) override;
    std::function<void()> recruitment() const override;
    void work() override;

private:
    void distribute();
    void spurOn();
    void showWork();

    const DistributeWorkersService* _distribution = nullptr;
    const WorkerManagerService* _managers = nullptr;
    const WorkerManagerService::Settings* _settings = nullptr;
    bool _bonusActive = false;
    bool _distributes = true;
};

/// The button of the manager who builds and upgrades the whole town at once.
class MaximizeEfficiencyButton : public ManagerButton {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town, const MaximizeEfficiencyService& maximization, const MessagingService& messages,
                   PopupCreationService& popups, PopupHandler& popupHandler, const TownTemplateRepository& towns,
                   const CheatSettings* cheats);

protected:
    INJECT(MaximizeEfficiencyButton)
    void created() override;
    bool isRecruited() const override;
    PopupViewModel& offer(std::function<void()> accepted) override;
    std::function<void()> recruitment() const override;
    void work() override;

private:
    const MaximizeEfficiencyService* _maximization = nullptr;
    const MessagingService* _messages = nullptr;
};

}
