#include "devtools/samples/SampleViews.h"

#include "engine/input/Input.h"
#include "engine/random/Random.h"
#include "engine/storage/Preferences.h"
#include "online/alias/PortraitDatabase.h"

namespace Quillmere {

void Terminal::toggle() {
    _isShowing = !_isShowing;
    emit changed();
}

void Terminal::Log(const QString& line) {
    _text += "\n> " + line;
    emit changed();
}

void Terminal::frame(double) {
    if (container().get<Input>().keys().wentUp(Qt::Key_F1)) toggle();
}

void WheelDebug::started() {
    const Preferences& preferences = container().get<Preferences>();
    for (const QString wheel : {"NAME", "SURNAME", "IMAGENAME"})
        if (preferences.has("WHEEL_DEBUG_" + wheel)) _chosen[wheel] = preferences.read("WHEEL_DEBUG_" + wheel);
    for (const PortraitData& portrait : container().get<PortraitDatabase>().Portraits)
        _portraits << portrait.Id;
    emit portraitsChanged();
    emit chosenChanged();
}

void WheelDebug::choose(const QString& wheel, const QString& value) {
    container().get<Preferences>().write("WHEEL_DEBUG_" + wheel, value);
    _chosen[wheel] = value;
    emit chosenChanged();
}

void Rankings::started() {
    const auto row = [](int rank, int points, const char* name, int kingdomLevel, bool selected) {
        return QVariantMap{
            {"rank", rank}, {"points", points}, {"name", name}, {"kingdomLevel", kingdomLevel}, {"selected", selected}};
    };
    QVariantList rows;
    for (int rank = 1; rank <= _ranks; ++rank)
        rows << row(rank, 10 * rank, "Bramble", int(container().get<Random>().fraction() * 100), false);
    Add(rows << row(100, 10'000, "Juniper", 0, true));
}

Routine ParticleSpawner::Spawn(QPointF from, QPointF to, int amount) {
    Random& random = container().get<Random>();
    for (int count = 0; count < amount; ++count) {
        const double angle = random.between(0, 2 * std::numbers::pi), distance = _radius * std::sqrt(random.fraction());
        emit emitted(from + distance * QPointF(std::cos(angle), std::sin(angle)), to);
        co_await seconds(_delay);
    }
}

Routine PemrickCameraMove::followKeys() {
    const Presses& keys = container().get<Input>().keys();
    const auto axis = [&keys](int plus, int minus) { return float(keys.isHeld(plus) - keys.isHeld(minus)); };
    for (;;) {
        co_await nextFixedStep();
        const QVector3D step =
            movementFactor * (_forward * axis(Qt::Key_Up, Qt::Key_Down) + _right * axis(Qt::Key_Right, Qt::Key_Left));
        if (step.isNull()) continue;
        _position += QVector3D(step.x(), 0, step.z()).normalized() * step.length();
        emit moved();
    }
}

}
