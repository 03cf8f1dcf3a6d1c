/*
 * Checks `Expression` through its public methods alone: results of valid formulas, refusal of text
 * that is no formula, and the error for results that are not finite. The two kinds of failure have
 * different exception types, and the tests rely on that.
 */
#include "core/configuration/Expression.h"

#include <cmath>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

// Several cases pin grouping: 12:4/3%2 is ((12/4)/3)%2 = 1, and 20-5-x*-2 at 1 is 15+2 = 17. The
// last pins rounding of halves to the even number: round(2.5) is 2, so 2+2+1 = 5.
TEST(ExpressionTest, calculatesByTheUsualRules) {
    const struct {
        const char* text;
        double x, result;
    } cases[] = {
        {"x^2*2 + 30", 3, 48},
        {"0.97^x", 2, 0.9409},
        {"(x-1)^2", 0.5, 0.25},
        {"x^2", -3, 9},
        {"-x^2", 3, -9},
        {"x*0.5+1", 1, 1.5},
        {"3", 7, 3},
        {"2^3^2", 0, 512},
        {"20-5-x*-2", 1, 17},
        {"12:4/3%2", 0, 1},
        {"2^-x", 1, 0.5},
        {"1+x>2*3", 6, 1},
        {"(x<3)*10+(x=3)*20", 3, 20},
        {"pow(x, 2) + root(27, 3) + log(100) + log(8, 2)", 2, 12},
        {"round(2.5) + ceiling(x) - truncate(-x)", 1.5, 5},
    };
    for (const auto& [text, x, result] : cases)
        EXPECT_DOUBLE_EQ(Expression(text).Evaluate(x), result) << text;
}

TEST(ExpressionTest, refusesWhatIsNoFormula) {
    // Far beyond the parser's nesting limit, which must stop it before the stack runs out.
    const QString deep = QString("(").repeated(100'000);
    for (const QString& text : {QString(), QString("pi"), QString("2x"), QString("(x"), QString("x)"), QString("x+"),
                                QString("1.2.3"), QString("sqrt x"), QString("sqrt(x, 2)"), QString("pow(x)"),
                                QString("1e999"), QString("inf"), QString("x;"), deep, QString("-").repeated(100'000)})
        EXPECT_THROW(Expression(text).Evaluate(1), std::invalid_argument) << text.left(20).toStdString();
}

TEST(ExpressionTest, namesTheFormulaWithoutFiniteResult) {
    // Division by zero, overflow, a logarithm outside its domain, and a NaN that was passed in.
    for (const auto& [text, x] : {std::pair("1/x", 0.0), {"x^400", 1e9}, {"ln(x)", -1.0}, {"x", std::nan("")}}) {
        try {
            Expression(text).Evaluate(x);
            ADD_FAILURE() << text;
        } catch (const std::domain_error& error) {
            EXPECT_NE(std::string(error.what()).find(text), std::string::npos) << error.what();
        }
    }
}

}
}
