#pragma once

#include <QRandomGenerator>
#include <QVector2D>

#include <cmath>
#include <numbers>

namespace Quillmere {

/// Random numbers from one generator, which tests can seed.
class Random {
public:
    Random() : _generator(QRandomGenerator::global()->generate()) {}
    explicit Random(quint32 seed) : _generator(seed) {}

    /// A number from 0 up to, but not including, 1.
    double fraction() { return _generator.generateDouble(); }
    double between(double low, double high) { return low + fraction() * (high - low); }
    /// A whole number, both ends included.
    int whole(int low, int high) { return _generator.bounded(low, high + 1); }
    /// A real number between both, rounded to the nearest whole one: the ends are half as likely as the others.
    int rounded(double low, double high) { return int(std::lrint(between(low, high))); }

private:
    QRandomGenerator _generator;
};

/// Any element of a list that is not empty.
template<class List>
const auto& getRandom(const List& list, Random& random) {
    return list[random.whole(0, int(std::size(list)) - 1)];
}

}
