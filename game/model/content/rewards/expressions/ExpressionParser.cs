/*
 * Turns a formula into a tree of nodes by recursive descent, with a method for each level of
 * precedence. ParseAddSubtract calls ParseMultiplyDivide, which calls ParseUnary, which ends in
 * ParseLeaf; brackets and arguments lead back to ParseAddSubtract. The methods share the
 * tokenizer: each begins on the first token of its part and stops on the token after it, and Take
 * is what moves it on. A formula that breaks the grammar throws InvalidDataException.
 */
namespace Veltrane;

/// <summary>
/// Reads the designers' formulas: numbers, names, calls, brackets and the four operations, which group to the left.
/// A sign binds tighter than "*" and "/".
/// </summary>
public class ExpressionParser
{
    private readonly ExpressionTokenizer _tokenizer;

    private ExpressionParser(ExpressionTokenizer tokenizer) => _tokenizer = tokenizer;

    public static ExpressionNode Parse(string str) => Parse(new ExpressionTokenizer(new StringReader(str)));

    /// <summary>
    /// Expects the tokenizer to be on its first token already, since nothing here advances it
    /// before the first check.
    /// </summary>
    public static ExpressionNode Parse(ExpressionTokenizer tokenizer) => new ExpressionParser(tokenizer).ParseExpression();

    private ExpressionNode ParseExpression()
    {
        ExpressionNode node = ParseAddSubtract();
        // The whole input has to be used up: in "2)" the expression ends after 2, and the bracket
        // left over throws.
        return _tokenizer.Token == ExpressionToken.EOF
            ? node
            : throw new InvalidDataException("Unexpected characters at end of expression");
    }

    private ExpressionNode ParseAddSubtract()
    {
        ExpressionNode left = ParseMultiplyDivide();
        while (true)
        {
            // The tree so far becomes the left operand, so "8 - 3 - 2" is (8 - 3) - 2 = 3. Taking
            // the right side from ParseMultiplyDivide makes "2 + 3 * 4" give 14.
            if (Take(ExpressionToken.Add))
                left = new ExpressionNodeBinary(left, ParseMultiplyDivide(), static (a, b) => a + b);
            else if (Take(ExpressionToken.Subtract))
                left = new ExpressionNodeBinary(left, ParseMultiplyDivide(), static (a, b) => a - b);
            else
                return left;
        }
    }

    private ExpressionNode ParseMultiplyDivide()
    {
        ExpressionNode left = ParseUnary();
        while (true)
        {
            // Operands come from ParseUnary, so a sign may follow an operator: "6 / -2" gives -3.
            if (Take(ExpressionToken.Multiply))
                left = new ExpressionNodeBinary(left, ParseUnary(), static (a, b) => a * b);
            else if (Take(ExpressionToken.Divide))
                left = new ExpressionNodeBinary(left, ParseUnary(), static (a, b) => a / b);
            else
                return left;
        }
    }

    private ExpressionNode ParseUnary()
    {
        // A plus makes no node. The method calls itself so that signs can stack: "--2" gives 2.
        if (Take(ExpressionToken.Add))
            return ParseUnary();
        return Take(ExpressionToken.Subtract)
            ? new ExpressionNodeUnary(ParseUnary(), static a => -a)
            : ParseLeaf();
    }

    private ExpressionNode ParseLeaf()
    {
        // Read before Take, which moves the tokenizer on to the next token; the identifier below
        // is read early for the same reason.
        double number = _tokenizer.Number;
        if (Take(ExpressionToken.Number))
            return new ExpressionNodeNumber(number);

        string name = _tokenizer.Identifier;
        if (Take(ExpressionToken.Identifier))
            return ParseNamed(name);

        // What is left must open a bracket. A formula that stops too early, such as "2 +", gets
        // here with EOF and throws.
        if (!Take(ExpressionToken.OpenParens))
            throw new InvalidDataException($"Unexpect token: {_tokenizer.Token}");
        ExpressionNode node = ParseAddSubtract();
        TakeCloseParens();
        return node;
    }

    private ExpressionNode ParseNamed(string name)
    {
        if (!Take(ExpressionToken.OpenParens))
            return new ExpressionNodeVariable(name);
        List<ExpressionNode> arguments = [];
        // Reads at least one argument, so "Max(1, 2)" yields two, while "f()" throws at the
        // closing bracket.
        do
            arguments.Add(ParseAddSubtract());
        while (Take(ExpressionToken.Comma));
        TakeCloseParens();
        return new ExpressionNodeFunctionCall(name, [.. arguments]);
    }

    private void TakeCloseParens()
    {
        if (!Take(ExpressionToken.CloseParens))
            throw new InvalidDataException("Missing close parenthesis");
    }

    private bool Take(ExpressionToken token)
    {
        // A mismatch leaves the token where it is, so callers can try one kind after another.
        if (_tokenizer.Token != token)
            return false;
        _tokenizer.NextToken();
        return true;
    }
}
