#pragma once

#include "events/wonders/model/Wonder.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// The popup with the rewards of a season by rank, for one grade at a time.
class WonderRewardInfoPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int grade MEMBER _grade NOTIFY changed)
    Q_PROPERTY(QString threshold MEMBER _threshold NOTIFY changed)
    /// Whether the shown grade is the player's current one.
    Q_PROPERTY(bool reached MEMBER _reached NOTIFY changed)
    Q_PROPERTY(bool hasLower MEMBER _hasLower NOTIFY changed)
    Q_PROPERTY(bool hasHigher MEMBER _hasHigher NOTIFY changed)
    /// WonderRewardEntries.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY changed)
public:
    struct ConstructionData {
        WonderSeasonPtr Season;
        int Grade;
    };

    void Construct(const ConstructionData& data);

    Q_INVOKABLE void step(int grades) { select(_grade + grades); }

signals:
    void changed();

protected:
    INJECT(WonderRewardInfoPopup)

private:
    void select(int grade);

    WonderSeasonPtr _season;
    int _grade = 0;
    QString _threshold;
    bool _reached = false, _hasLower = false, _hasHigher = false;
    QVariantList _entries;
};

}
