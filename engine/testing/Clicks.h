#pragma once

#include <QObject>

namespace Quillmere {

/// Hears the signal `clicked` of a control that was made in QML.
class Clicks : public QObject {
    Q_OBJECT
public:
    explicit Clicks(const QObject& control) { connect(&control, SIGNAL(clicked()), SLOT(hear())); }

    bool heard() const { return _heard; }

private:
    Q_SLOT void hear() { _heard = true; }

    bool _heard = false;
};

}
