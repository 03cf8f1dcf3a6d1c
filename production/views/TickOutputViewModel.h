#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class CurrencyFormattingService;
class ProducerData;
class TownData;

/// Shows a producer's pay as a number that rises from its building, at most every two seconds and then the sum since
/// the last time. There is one for each producer of the town, so that no objects are created while the town works.
class TickOutputViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString producer MEMBER _producer)
    Q_PROPERTY(QString money MEMBER _money NOTIFY play)
    Q_PROPERTY(QString glory MEMBER _glory NOTIFY play)
public:
    void Construct(TownData& town, const CurrencyFormattingService& format);

signals:
    void play();

protected:
    INJECT(TickOutputViewModel)
    void started() override;

private:
    void onTickFinished();

    TownData* _town = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    const ProducerData* _data = nullptr;
    QString _producer; ///< the name of its type
    static constexpr double minInterval = 2;
    double _timeOfLastTickDisplay = 0;
    double _skippedMoney = 0;
    double _skippedGlory = 0;
    QString _money;
    QString _glory;
};

/// The producers of the open town as a model for looks.
class ProducersOfOpenTown : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList names MEMBER _names NOTIFY namesChanged)
public:
    void Construct(TownData& town);

signals:
    void namesChanged();

protected:
    INJECT(ProducersOfOpenTown)

private:
    QStringList _names;
};

}
