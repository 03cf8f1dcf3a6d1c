#pragma once

#include "engine/data/Members.h"
#include "engine/data/OrderedMap.h"

#include <QString>

#include <variant>
#include <vector>

namespace Quillmere {

/// A formula of the configuration in x, such as "50*1.22^x", with fixed results for some whole numbers.
///
/// It may hold numbers, x, parentheses, + - * / : % ^, the comparisons < > = (which give 1 or 0) and functions
/// such as sqrt(x) or pow(x, 3).
class Expression {
public:
    Expression() = default;
    Expression(QString expression) : _expression(std::move(expression)) {}
    Expression(const char* expression) : _expression(expression) {}

    /// The result at x, not rounded. Throws when the text is no formula or when the result is not finite.
    double Evaluate(double x) const;

    /// Throws when the text is no formula.
    void validate() const;

    void describe(Members& members) {
        members("expression", _expression);
        members("overrides", _overrides);
    }

private:
    struct X {};
    using OfOne = double (*)(double);
    using OfTwo = double (*)(double, double);
    /// Puts a value onto the stack of the calculation, or replaces the topmost ones by a result.
    using Step = std::variant<double, X, OfOne, OfTwo>;
    class Parser;

    double calculate(double x) const;

    QString _expression;
    OrderedMap<int, double> _overrides;
    /// Made when the formula is read from a document, or else when it is first needed: most defaults never are.
    mutable std::vector<Step> _steps;
};

}
