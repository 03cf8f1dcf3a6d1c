#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Tester;

/// The titles of all testers.
class TesterList : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QStringList backend READ backend CONSTANT)
    Q_PROPERTY(QStringList samples READ samples CONSTANT)
public:
    static QStringList backend();
    static QStringList samples();
};

/// Makes the tester of a title and shows it to a look. One button acts at a time.
class TesterPanel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString title MEMBER _title)
    /// Each has a `name`, and whether it is `secret` and begins with a `long` text.
    Q_PROPERTY(QVariantList fields MEMBER _fields NOTIFY opened)
    Q_PROPERTY(QStringList buttons MEMBER _buttons NOTIFY opened)
    /// The texts of the fields, in their order.
    Q_PROPERTY(QStringList texts MEMBER _texts NOTIFY textsChanged)
    Q_PROPERTY(QString status MEMBER _status NOTIFY statusChanged)
    Q_PROPERTY(QString output MEMBER _output NOTIFY outputChanged)
    /// The outcome of the last button: 0 none, 1 success, 2 undecided, 3 failure.
    Q_PROPERTY(int outcome MEMBER _outcome NOTIFY outcomeChanged)
    Q_PROPERTY(bool busy MEMBER _busy NOTIFY busyChanged)
public:
    Q_INVOKABLE void type(int field, const QString& text);
    Q_INVOKABLE void press(const QString& label);

signals:
    void opened();
    void textsChanged();
    void statusChanged();
    void outputChanged();
    void outcomeChanged();
    void busyChanged();

protected:
    INJECT(TesterPanel)
    void started() override;
    void frame(double seconds) override;

private:
    void show();

    std::shared_ptr<Tester> _tester;
    RoutineHandle _action;
    QString _title, _status, _output;
    QVariantList _fields;
    QStringList _buttons, _texts, _lines;
    int _outcome = 0;
    bool _busy = false;
};

}
