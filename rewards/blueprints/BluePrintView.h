#pragma once

#include "engine/scene/Component.h"

#include <QUrl>

namespace Quillmere {

class BluePrint;
class BluePrintService;
class PopupCreationService;
class PopupHandler;
class ProducerBluePrintService;
class TimeFormattingService;

/// The card of one blueprint. With an unknown id it stays empty.
class BluePrintView : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The id of the blueprint, which is also the text key of its name.
    Q_PROPERTY(QString bluePrintId MEMBER _id)
    /// Empty when no picture is shipped for the blueprint.
    Q_PROPERTY(QUrl oldPicture MEMBER _oldPicture NOTIFY described)
    Q_PROPERTY(QUrl newPicture MEMBER _newPicture NOTIFY described)
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY described)
    /// The level from which the boost counts, and the boost. Empty when no producer uses the blueprint.
    Q_PROPERTY(QStringList bonus MEMBER _bonus NOTIFY described)
    Q_PROPERTY(int partCount MEMBER _partCount NOTIFY described)
    Q_PROPERTY(Quillmere::BluePrintView::Phase phase MEMBER _phase NOTIFY refreshed)
    Q_PROPERTY(QList<int> foundParts MEMBER _foundParts NOTIFY refreshed)
    Q_PROPERTY(QList<int> newParts MEMBER _newParts NOTIFY refreshed)
    /// The progress of the assembly, from 0 to 1.
    Q_PROPERTY(double progress MEMBER _progress NOTIFY ticked)
    Q_PROPERTY(QString timeLeft MEMBER _timeLeft NOTIFY ticked)
    Q_PROPERTY(bool showBack MEMBER _showBack NOTIFY turned)
public:
    enum Phase { Collecting, Complete, Assembling, Assembled, Claimed };
    Q_ENUM(Phase)

    void Construct(const BluePrintService& bluePrints, const ProducerBluePrintService& producers,
                   const TimeFormattingService& format, PopupCreationService& popups, PopupHandler& popupHandler);

    void Set(BluePrint& bluePrint);

    Q_INVOKABLE void turn();
    Q_INVOKABLE void assemble();
    /// Offers to finish the assembly for diamonds.
    Q_INVOKABLE void pay();
    Q_INVOKABLE void claim();

signals:
    void described();
    void refreshed();
    void ticked();
    void turned();
    void claimed();

protected:
    INJECT(BluePrintView)
    void enabled() override { refresh(); }

private:
    void listen();
    void describe();
    void refresh();
    Routine tick();

    const ProducerBluePrintService* _producers = nullptr;
    const TimeFormattingService* _format = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    BluePrint* _bluePrint = nullptr;

    QString _id;
    QUrl _oldPicture;
    QUrl _newPicture;
    int _producerType = 0;
    QStringList _bonus;
    int _partCount = 0;
    Phase _phase = Collecting;
    QList<int> _foundParts;
    QList<int> _newParts;
    double _progress = 0;
    QString _timeLeft;
    bool _showBack = false;
};

}
