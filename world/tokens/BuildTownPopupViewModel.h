#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class RegionTownsService;
class TimeFormattingService;
class TownData;
class TownTemplateRepository;

/// The popup that asks whether to build the town with the kingdom's material.
class BuildTownPopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY constructed)
    Q_PROPERTY(QString cost MEMBER _cost NOTIFY constructed)
    Q_PROPERTY(QString buildTime MEMBER _buildTime NOTIFY constructed)
public:
    void Construct(TownData& town, RegionTownsService& towns, const TownTemplateRepository& templates,
                   const ConfigService& config, const TimeFormattingService& time);

    Q_INVOKABLE void submit();

signals:
    void constructed();

protected:
    INJECT(BuildTownPopupViewModel)

private:
    TownData* _town = nullptr;
    RegionTownsService* _towns = nullptr;
    QString _nameKey;
    QString _cost;
    QString _buildTime;
};

}
