#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// The popup in place of a screen that a real platform or network would show itself.
class StandInPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString title MEMBER _title NOTIFY constructed)
    Q_PROPERTY(QString text MEMBER _text NOTIFY constructed)
    Q_PROPERTY(QStringList choices MEMBER _choices NOTIFY constructed)
public:
    struct ConstructionData {
        QString Title, Text;
        QStringList Choices = {};
        /// Called with the choice, or with an empty text when the popup is closed without one.
        std::function<void(const QString&)> OnChoice = [](const QString&) {};
    };

    void Construct(const ConstructionData& data) {
        _title = data.Title;
        _text = data.Text;
        _choices = data.Choices;
        _onChoice = data.OnChoice;
        emit constructed();
    }

    Q_INVOKABLE void choose(const QString& choice) {
        if (isClosing()) return;
        StartOutAnimation();
        _onChoice(choice);
    }
    void close() override { choose({}); }

signals:
    void constructed();

protected:
    INJECT(StandInPopup)

private:
    QString _title, _text;
    QStringList _choices;
    std::function<void(const QString&)> _onChoice;
};

}
