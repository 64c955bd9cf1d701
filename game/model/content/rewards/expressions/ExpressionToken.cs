/*
 * Names the kinds of token that the parser tells apart in a formula.
 */
namespace Veltrane;

public enum ExpressionToken
{
    EOF = 0,
    Add = 1,
    Subtract = 2,
    Number = 3,
    Multiply = 4,
    Divide = 5,
    OpenParens = 6,
    CloseParens = 7,
    Identifier = 8,
    Comma = 9,
}
