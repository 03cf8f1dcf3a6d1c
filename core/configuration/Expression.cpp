/*
 * Turns the text of a formula into a list of steps and runs them on a small stack. `Evaluate`
 * first looks for a fixed result, then has `validate` parse the text if there are no steps yet,
 * and passes x to `calculate`. The parser writes operands before their operator, so "x^2*2 + 30"
 * becomes x, 2, ^, 2, *, 30, + and needs no parentheses or ranks when it runs. The steps are kept,
 * so later calls skip the parsing.
 */
#include "core/configuration/Expression.h"

#include <charconv>
#include <cmath>
#include <limits>
#include <stdexcept>
#include <string_view>

namespace Quillmere {
namespace {

/// Bounds the recursion of the parser, and with it the stack of the calculation: one value waits on each level.
constexpr int DeepestNesting = 32;

// A higher rank binds more tightly. The power must keep the highest one, since a minus sign reads
// its operand at that rank.
struct Operator {
    char sign;
    int rank;
    double (*apply)(double, double);
};

constexpr int PowerRank = 3;
constexpr Operator operators[] = {
    {'>', 0, [](double a, double b) { return double(a > b); }},
    {'<', 0, [](double a, double b) { return double(a < b); }},
    {'=', 0, [](double a, double b) { return double(a == b); }},
    {'+', 1, [](double a, double b) { return a + b; }},
    {'-', 1, [](double a, double b) { return a - b; }},
    {'*', 2, [](double a, double b) { return a * b; }},
    {'/', 2, [](double a, double b) { return a / b; }},
    {':', 2, [](double a, double b) { return a / b; }},
    {'%', 2, std::fmod},
    {'^', PowerRank, std::pow},
};

// A null pointer marks a number of arguments that the function does not take; `call` refuses it.
struct Function {
    std::string_view name;
    double (*ofOne)(double);
    double (*ofTwo)(double, double) = nullptr;
};

double sign(double x) { return double(x > 0) - double(x < 0); }
// A negative x gives NaN for a degree such as 3, because the exponent 1/3 is no whole number;
// `Evaluate` then throws.
double root(double x, double degree) { return std::pow(x, 1 / degree); }
double logarithm(double x, double base) { return std::log(x) / std::log(base); }

constexpr Function functions[] = {
    {"abs", std::fabs},
    {"sqrt", std::sqrt},
    {"pow", nullptr, std::pow},
    {"root", nullptr, root},
    {"rem", nullptr, std::fmod},
    {"sign", sign},
    {"exp", std::exp},
    {"log", std::log10, logarithm},
    {"ln", std::log},
    {"floor", std::floor},
    {"ceil", std::ceil},
    {"ceiling", std::ceil},
    {"round", std::nearbyint},
    {"truncate", std::trunc},
    {"sin", std::sin},
    {"cos", std::cos},
    {"tan", std::tan},
    {"asin", std::asin},
    {"arcsin", std::asin},
    {"acos", std::acos},
    {"arccos", std::acos},
    {"atan", std::atan},
    {"arctan", std::atan},
    {"sinh", std::sinh},
    {"cosh", std::cosh},
    {"tanh", std::tanh},
};

bool isLetter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

}

/// Recursive descent: writes the steps of each operand before those of its operator.
class Expression::Parser {
public:
    explicit Parser(std::string_view text) : _text(text), _rest(text) {}

    std::vector<Step> parse() {
        operation(0);
        // Text left over is an error: "2x" stops after the 2, and "x)" after the x.
        if (next()) fail();
        return std::move(_steps);
    }

private:
    /// Reads operands with the operators between them that bind at least as tightly as the rank says.
    void operation(int rank) {
        // Counted before the operand is read, so a long row of "(" or "-" ends in an exception
        // instead of exhausting the program's stack.
        if (++_nesting > DeepestNesting) fail();
        operand();
        while (const Operator* found = takeOperator(rank)) {
            const bool groupsFromTheRight = found->rank == PowerRank;
            // One rank higher leaves an equal operator to this loop, so 20-5-1 is (20-5)-1. A
            // power keeps its rank, so 2^3^2 is 2^(3^2) = 512.
            operation(groupsFromTheRight ? found->rank : found->rank + 1);
            _steps.emplace_back(found->apply);
        }
        --_nesting;
    }

    void operand() {
        // Also skips the spaces, which `from_chars` would not accept in front of a number.
        const char first = next();
        if (take('-')) {
            // Takes in powers but no weaker operator: -x^2 is -(x^2), and -x*2 is (-x)*2.
            operation(PowerRank);
            _steps.emplace_back(OfOne([](double x) { return -x; }));
        } else if (take('(')) {
            operation(0);
            expect(')');
        } else if (isLetter(first)) {
            name();
        } else {
            // The end of the text arrives here too and fails as a number. "inf" and "nan", which
            // `from_chars` would read, begin with a letter and have gone to `name`.
            number();
        }
    }

    void number() {
        double value = 0;
        const char* end = _rest.data() + _rest.size();
        const auto [stop, error] = std::from_chars(_rest.data(), end, value);
        // Covers a value out of range, such as 1e999, as well as text that is no number.
        if (error != std::errc()) fail();
        _rest = {stop, end};
        _steps.emplace_back(value);
    }

    void name() {
        std::size_t length = 0;
        while (length < _rest.size() && isLetter(_rest[length]))
            ++length;
        const std::string_view name = _rest.substr(0, length);
        if (name == "x") {
            _rest.remove_prefix(length);
            _steps.emplace_back(X());
            return;
        }
        for (const Function& function : functions) {
            if (function.name != name) continue;
            // Removed only once the name is known, so that the error for an unknown name quotes it
            // from its first letter.
            _rest.remove_prefix(length);
            return call(function);
        }
        fail();
    }

    void call(const Function& function) {
        expect('(');
        operation(0);
        const bool two = take(',');
        if (two) operation(0);
        if (two ? !function.ofTwo : !function.ofOne) fail();
        expect(')');
        _steps.push_back(two ? Step(function.ofTwo) : Step(function.ofOne));
    }

    // An operator of too low a rank stays in the text for an outer `operation`: in 2*3+1 the call
    // that reads the 3 leaves the plus.
    const Operator* takeOperator(int rank) {
        for (const Operator& candidate : operators)
            if (candidate.rank >= rank && take(candidate.sign)) return &candidate;
        return nullptr;
    }

    /// The next character that is no space, 0 at the end.
    char next() {
        while (_rest.starts_with(' '))
            _rest.remove_prefix(1);
        return _rest.empty() ? '\0' : _rest.front();
    }

    bool take(char sign) {
        if (next() != sign) return false;
        _rest.remove_prefix(1);
        return true;
    }

    void expect(char sign) {
        if (!take(sign)) fail();
    }

    [[noreturn]] void fail() const {
        throw std::invalid_argument("The formula \"" + std::string(_text) + "\" cannot be read " +
                                    (_rest.empty() ? "to its end." : "from \"" + std::string(_rest) + "\" on."));
    }

    std::string_view _text, _rest;
    int _nesting = 0;
    std::vector<Step> _steps;
};

void Expression::validate() const {
    // A parsed formula has at least one step, so an empty list means not yet parsed. If parsing
    // throws, the list stays empty and the next call tries again. The temporary string lives until
    // the statement ends, as the parser's views require.
    if (_steps.empty()) _steps = Parser(_expression.toStdString()).parse();
}

double Expression::Evaluate(double x) const {
    const double whole = std::trunc(x);
    // The fraction is dropped for the lookup, so 2.7 finds the fixed result for 2. The range is
    // checked before the conversion to int, which is undefined for larger values; NaN fails the
    // check and goes on to the formula.
    if (!_overrides.empty() && std::abs(whole) <= std::numeric_limits<int>::max())
        if (const double* fixed = _overrides.find(int(whole))) return *fixed;
    validate();
    const double result = calculate(x);
    if (!std::isfinite(result))
        throw std::domain_error("The formula \"" + _expression.toStdString() + "\" has no finite result at " +
                                std::to_string(x) + ".");
    return result;
}

double Expression::calculate(double x) const {
    // Each level of nesting keeps at most one value waiting, so the parser's limit also bounds
    // this array, which has no check of its own.
    double stack[DeepestNesting + 1];
    double* end = stack;
    for (const Step& step : _steps) {
        if (const auto* number = std::get_if<double>(&step)) {
            *end++ = *number;
        } else if (std::holds_alternative<X>(step)) {
            *end++ = x;
        } else if (const auto* ofTwo = std::get_if<OfTwo>(&step)) {
            --end;
            // The right operand was pushed last and lies on top; the order matters for -, /, % and
            // ^.
            end[-1] = (*ofTwo)(end[-1], end[0]);
        } else {
            end[-1] = std::get<OfOne>(step)(end[-1]);
        }
    }
    return stack[0];
}

}
