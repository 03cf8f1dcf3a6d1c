#pragma once

#include "engine/scene/Component.h"
#include "events/wonders/model/Wonder.h"

namespace Quillmere {

class NavigationService;
class PlayerAliasRepository;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;
class TimeFormattingService;
class WonderRepository;
class WonderViewModel;

/// The season that the wonder screen shows, and the player's actions for it.
class SelectedSeason : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int grade MEMBER _grade NOTIFY changed)
    /// The material that each grade needs, as texts.
    Q_PROPERTY(QStringList thresholds MEMBER _thresholds NOTIFY thresholdsChanged)
    Q_PROPERTY(QString donated MEMBER _donated NOTIFY changed)
    Q_PROPERTY(QString needed MEMBER _needed NOTIFY changed)
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed)
    /// The last grade is reached.
    Q_PROPERTY(bool complete MEMBER _complete NOTIFY changed)
    Q_PROPERTY(bool running MEMBER _running NOTIFY changed)
    Q_PROPERTY(bool current MEMBER _current NOTIFY changed)
    Q_PROPERTY(bool hasFormer MEMBER _hasFormer NOTIFY changed)
    Q_PROPERTY(QString endDate MEMBER _endDate NOTIFY changed)
    Q_PROPERTY(QString countdown MEMBER _countdown NOTIFY timeChanged)
    Q_PROPERTY(double timeProgress MEMBER _timeProgress NOTIFY timeChanged)
public:
    void Construct(WonderViewModel& viewModel, const WonderRepository& wonders, const TimeFormattingService& format,
                   PlayerAliasRepository& alias, NavigationService& navigation, PopupCreationService& popups,
                   PopupHandler& popupHandler);

    Q_INVOKABLE void switchSeason();
    /// Shows the rewards of a grade. A negative number stands for the current grade.
    Q_INVOKABLE void showRewards(int grade);
    /// Opens the popup for donations, or the account screen if the player has no alias yet.
    Q_INVOKABLE void donate();

signals:
    void changed();
    void thresholdsChanged();
    void timeChanged();
    /// Emitted when the shown season has reached a higher grade.
    void gradeReached();

protected:
    INJECT(SelectedSeason)
    void created() override;
    void frame(double) override { showTime(); }

private:
    void follow();
    void show();
    void showTime();
    void open(PopupViewModel& popup);

    WonderViewModel* _viewModel = nullptr;
    const WonderRepository* _wonders = nullptr;
    const TimeFormattingService* _format = nullptr;
    PlayerAliasRepository* _alias = nullptr;
    NavigationService* _navigation = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    WonderSeasonPtr _season;
    Subscription _seasonChanges;
    Ref<PopupViewModel> _popup;

    int _grade = 0;
    QStringList _thresholds;
    QString _donated = "0", _needed = "0", _endDate, _countdown;
    double _progress = 0, _timeProgress = 0;
    bool _complete = false, _running = false, _current = true, _hasFormer = false;
};

}
