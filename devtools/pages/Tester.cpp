/*
 * Runs the buttons of a developer page and keeps what they print. press looks up the action,
 * resets the outcome, runs prepare and the action in turn and makes exceptions printed failures;
 * say, fail and print feed the list of lines that the page shows.
 */
#include "devtools/pages/Tester.h"

#include "engine/device/Log.h"
#include "state/saving/SaveGameAdapter.h"

#include <QDateTime>
#include <QJsonDocument>
#include <QLocale>
#include <QRegularExpression>

namespace Quillmere {

int Tester::Field::strictNumber() const {
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    if (!isNumber) throw std::invalid_argument(name.toStdString() + " is no whole number.");
    return number;
}

// The ISO form is tried first, then the device's short form with its year widened to four digits,
// so dd.MM.yy is read as dd.MM.yyyy.
double Tester::Field::unixMilliseconds() const {
    const QLocale device = QLocale::system();
    const QString wholeYear = device.dateFormat(QLocale::ShortFormat).replace(QRegularExpression("y+"), "yyyy");
    for (const QDateTime& moment : {QDateTime::fromString(text, Qt::ISODate), device.toDateTime(text, wholeYear)})
        if (moment.isValid()) return double(moment.toMSecsSinceEpoch());
    throw std::invalid_argument(name.toStdString() + " is no date.");
}

QStringList Tester::labels() const {
    QStringList labels;
    for (const Button& button : _buttons)
        labels << button.label;
    return labels;
}

Routine Tester::press(QString label) {
    const auto button = std::ranges::find(_buttons, label, &Button::label);
    if (button == _buttons.end()) co_return;
    outcome = Outcome::None;
    print("> " + label);
    try {
        co_await prepare();
        co_await button->run();
    } catch (const RequestError& error) {
        // A body that is no JSON object adds nothing, and trimming removes the blank left over.
        fail((error.message + ' ' + QJsonDocument::fromJson(error.body.toUtf8())["error"].toString()).trimmed());
    } catch (const std::exception& error) {
        fail(error.what());
    }
    // An action that has set Failure or Undecided itself keeps that outcome.
    if (outcome == Outcome::None) outcome = Outcome::Success;
}

void Tester::attempt(const std::function<void()>& work) {
    try {
        work();
    } catch (const std::exception& error) {
        fail(error.what());
    }
}

void Tester::say(const QString& line) {
    Log::info(line);
    print(line);
}

void Tester::fail(const QString& line) {
    Log::error(line);
    print(line);
    outcome = Outcome::Failure;
}

void Tester::print(const QString& line) {
    constexpr qsizetype mostLines = 200, longestLine = 4000;
    lines << (line.size() > longestLine ? line.first(longestLine) + "..." : line);
    // One line is added per call, so removing one keeps the limit of 200.
    if (lines.size() > mostLines) lines.removeFirst();
}

QString Tester::withoutCredentials(const QByteArray& json) {
    // Keys stay and values go: "pin":1234 becomes "pin":"hidden". The pattern expects no space
    // after the colon.
    static const QRegularExpression credential(R"re("(token|pin)":("[^"]*"|\d+))re");
    return QString::fromUtf8(json).replace(credential, R"("\1":"hidden")");
}

}
