/*
 * Checks the values and the error messages of the formula language. Evaluate parses a text with
 * ExpressionParser and evaluates it against a Waited, whose members ExpressionReflectionContext
 * offers to the formula as variables and functions.
 */
using Veltrane;

namespace Tests.Model.Content;

public class ExpressionTests
{
    /// <summary>
    /// Subtraction groups from the left, so 8-2-1 is 5 and not 7. Round takes halves to the even
    /// number, so 2.5 gives 2. With 100 seconds waited, Min(100*2, 500) is 200.
    /// </summary>
    [Theory]
    [InlineData("2+3*4", 14)]
    [InlineData("(2+3)*4", 20)]
    [InlineData("10/4", 2.5)]
    [InlineData("8-2-1", 5)]
    [InlineData("-2*3", -6)]
    [InlineData("2*-3", -6)]
    [InlineData("+-+4", -4)]
    [InlineData(" .5 ", 0.5)]
    [InlineData("Max(1, 2)", 2)]
    [InlineData("Clamp(15, 0, 10)", 10)]
    [InlineData("Round(2.5)", 2)]
    [InlineData("Pow(2,10)", 1024)]
    [InlineData("Log(8, 2)", 3)]
    [InlineData("Min(secondsSinceLastClaim*2, 500)", 200)]
    [InlineData("Twice(secondsSinceLastClaim)", 200)]
    [InlineData("1/0", double.PositiveInfinity)]
    public void A_formula_has_the_value_that_its_writer_expects(string formula, double value) =>
        Assert.Equal(value, Evaluate(formula));

    /// <summary>
    /// Some of these fail while parsing, others only when a name is looked up, so the lambda spans
    /// both. A function is found by name and number of arguments: Max exists for two, not for one.
    /// </summary>
    [Theory]
    [InlineData("", "Unexpect token: EOF")]
    [InlineData("Max()", "Unexpect token: CloseParens")]
    [InlineData("(1+2", "Missing close parenthesis")]
    [InlineData("Max(1,2", "Missing close parenthesis")]
    [InlineData("2 3", "Unexpected characters at end of expression")]
    [InlineData("1e5", "Unexpected characters at end of expression")]
    [InlineData("1..2", "Unexpected characters at end of expression")]
    [InlineData("a$b", "Unexpected character: $")]
    [InlineData("_x", "Unexpected character: _")]
    [InlineData("foo", "Unknown variable: 'foo'")]
    [InlineData("Foo(1)", "Unknown function: 'Foo'")]
    [InlineData("Max(1)", "Unknown function: 'Max'")]
    public void A_wrong_formula_says_what_is_wrong(string formula, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => Evaluate(formula)).Message);

    [Theory]
    [InlineData("1.2.3")]
    [InlineData("wholeNumber")]
    public void What_is_no_number_fails(string formula) => Assert.ThrowsAny<Exception>(() => Evaluate(formula));

    private static double Evaluate(string formula) =>
        ExpressionParser.Parse(formula).Eval(new ExpressionReflectionContext(new Waited()));

    public class Waited
    {
        /// <summary>
        /// A long on purpose: the name is known, but the value is not a double.
        /// </summary>
        public long wholeNumber = 3;

        public double secondsSinceLastClaim => 100;

        public double Twice(double value) => value * 2;
    }
}
