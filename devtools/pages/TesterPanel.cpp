/*
 * Finds the tester of a title and mirrors its state into properties that a QML look can bind to.
 * started makes the tester and describes its fields, press starts one action, and show, called on
 * every frame, copies the current state and signals only what has changed.
 */
#include "devtools/pages/TesterPanel.h"

#include "devtools/pages/Tester.h"

namespace Quillmere {

namespace {

TesterKinds operator+(TesterKinds first, const TesterKinds& second) {
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

TesterKinds testersOfBackend() { return backendTesters() + configPushTesters(); }
TesterKinds testersOfSamples() { return featureTesters() + storageTesters(); }

QStringList titlesOf(const TesterKinds& kinds) {
    QStringList titles;
    for (const TesterKind& kind : kinds)
        titles << kind.title;
    return titles;
}

}

QStringList TesterList::backend() { return titlesOf(testersOfBackend()); }
QStringList TesterList::samples() { return titlesOf(testersOfSamples()); }

void TesterPanel::started() {
    constexpr qsizetype longestInOneColumn = 16;
    const TesterKinds kinds = testersOfBackend() + testersOfSamples();
    // An unknown title gives the index -1, which becomes a huge number as std::size_t, so at
    // throws.
    _tester = kinds.at(std::size_t(titlesOf(kinds).indexOf(_title))).make(container());
    for (const Tester::Field* field : _tester->fields)
        _fields << QVariantMap{{"name", field->name},
                               {"secret", field->kind == Tester::Field::Secret},
                               {"long", field->text.size() > longestInOneColumn}};
    _buttons = _tester->labels();
    show();
    emit opened();
}

void TesterPanel::frame(double) {
    if (!_tester) return;
    _tester->frame();
    show();
}

void TesterPanel::type(int field, const QString& text) {
    // Both copies change together, so show finds no difference and does not signal the typed text
    // back to its own input.
    _tester->fields.at(std::size_t(field))->text = _texts[field] = text;
}

void TesterPanel::press(const QString& label) {
    if (_action.running()) return;
    _action = start(_tester->press(label));
    show();
}

void TesterPanel::show() {
    const auto change = [this](auto& member, const auto& value, void (TesterPanel::*changed)()) {
        if (std::exchange(member, value) != value) emit(this->*changed)();
    };
    QStringList texts;
    for (const Tester::Field* field : _tester->fields)
        texts << field->text;
    change(_texts, texts, &TesterPanel::textsChanged);
    change(_status, _tester->status, &TesterPanel::statusChanged);
    // Joining is skipped while the lines are the same as at the last call.
    if (std::exchange(_lines, _tester->lines) != _tester->lines)
        change(_output, _lines.join('\n'), &TesterPanel::outputChanged);
    change(_outcome, int(_tester->outcome), &TesterPanel::outcomeChanged);
    change(_busy, _action.running(), &TesterPanel::busyChanged);
}

}
