#pragma once

#include "engine/container/Container.h"
#include "engine/data/GeneralForm.h"
#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

/// A developer's page that is made of text fields, buttons and what they print. TesterPage.qml shows every one.
///
///     struct TimeTester : Tester {
///         explicit TimeTester(TimeBackend& backend) { button("GetTime", [&] { return backend.GetTime(); }); }
///     };
class Tester : public Listener {
public:
    enum class Outcome { None, Success, Undecided, Failure };

    struct Field {
        enum Kind { Plain, Secret };

        Field(Tester* owner, QString name, QString text = {}, Kind kind = Plain)
            : name(std::move(name)), text(std::move(text)), kind(kind) {
            owner->fields.push_back(this);
        }
        Field(const Field&) = delete;

        /// The text as a number, or 0 when it is no whole number.
        int number() const { return text.toInt(); }
        /// These two throw when the text is something else. A date is local, as "2031-12-24" or in the device's way.
        int strictNumber() const;
        double unixMilliseconds() const;

        const QString name;
        QString text;
        const Kind kind;
    };

    Tester() = default;
    Tester(const Tester&) = delete;
    virtual ~Tester() = default;

    QStringList labels() const;
    /// Ends when the outcome is known.
    Routine press(QString label);
    virtual void frame() {}

    std::vector<Field*> fields;
    /// The text below the title: the purpose of the page, or a current state.
    QString status;
    /// The newest last.
    QStringList lines;
    Outcome outcome = Outcome::None;

protected:
    /// Adds a button. Its action may be a routine. The result is printed; an exception, or an answer without success,
    /// counts as a failure.
    template<class Action>
    void button(QString label, Action action) {
        _buttons.push_back({std::move(label), [this, action] { return perform(action); }});
    }
    /// Runs before the action of every button.
    virtual Routine prepare() { co_return; }

    /// Prints on the page and into the log.
    void say(const QString& line);
    void fail(const QString& line);
    /// Runs work when the page opens, and prints an exception as a failure.
    void attempt(const std::function<void()>& work);

private:
    struct Button {
        QString label;
        std::function<Routine()> run;
    };

    template<class Action>
    Routine perform(Action action) {
        using Result = std::invoke_result_t<Action>;
        if constexpr (std::is_void_v<Result>)
            action();
        else if constexpr (std::is_same_v<Result, Routine>)
            co_await action();
        else if constexpr (requires(Result result) { result.await_resume(); })
            report(co_await action());
        else
            report(action());
        co_return;
    }

    template<class Answer>
    void report(const Answer& answer) {
        if constexpr (std::is_same_v<Answer, QString>)
            say(answer);
        else if constexpr (requires { answer.ToString(); })
            say(answer.ToString());
        else
            say(withoutCredentials(toJson(answer)));
        if constexpr (requires { answer.success; })
            if (!answer.success) fail("The answer says that the call did not succeed.");
    }
    static QString withoutCredentials(const QByteArray& json);
    void print(const QString& line);

    std::vector<Button> _buttons;
};

/// One row of the list of pages.
struct TesterKind {
    QString title;
    std::function<std::unique_ptr<Tester>(Container&)> make;
};
using TesterKinds = std::vector<TesterKind>;

template<class T>
TesterKind testerKind(const char* title) {
    return {title, [](Container& game) -> std::unique_ptr<Tester> { return game.make<T>(); }};
}

TesterKinds backendTesters();
TesterKinds configPushTesters();
TesterKinds featureTesters();
TesterKinds storageTesters();

}
