/*
 * Splits formula text from a TextReader into tokens, one at a time. NextChar keeps one character
 * of lookahead in _currentChar; NextToken skips whitespace, classifies that character and
 * publishes the result in Token, filling Number or Identifier for those two kinds. The constructor
 * has to load the first character before it asks for the first token, and NextToken leaves the
 * lookahead on the first character it did not use.
 */
using System.Globalization;
using System.Text;

namespace Veltrane;

/// <summary>Cuts a formula into tokens. It always holds one: the first right after construction.</summary>
public class ExpressionTokenizer
{
    private const char END = '\0';

    private readonly TextReader _reader;
    private char _currentChar;

    public ExpressionTokenizer(TextReader reader)
    {
        _reader = reader;
        NextChar();
        NextToken();
    }

    public ExpressionToken Token { get; private set; }

    /// <summary>The value of a number token.</summary>
    public double Number { get; private set; }

    /// <summary>The name of an identifier token.</summary>
    public string Identifier { get; private set; } = "";

    public void NextChar()
    {
        int next = _reader.Read();
        // Read returns -1 at the end of the text, which becomes END, so a '\0' inside the text
        // ends the formula as well.
        _currentChar = next < 0 ? END : (char)next;
    }

    public void NextToken()
    {
        while (char.IsWhiteSpace(_currentChar))
            NextChar();

        if (_currentChar == END)
        {
            Token = ExpressionToken.EOF;
        }
        else if (SymbolOf(_currentChar) is { } symbol)
        {
            NextChar();
            Token = symbol;
        }
        else if (char.IsDigit(_currentChar) || _currentChar == '.')
        {
            // The invariant culture makes the dot the decimal separator on any device. "1.2.3" is
            // collected whole and throws a FormatException here, while "1..2" gives 1 and then .2
            // as a second number.
            Number = double.Parse(ReadNumber(), CultureInfo.InvariantCulture);
            Token = ExpressionToken.Number;
        }
        else if (char.IsLetter(_currentChar))
        {
            Identifier = ReadWhile((current, _) => char.IsLetterOrDigit(current) || current == '_');
            Token = ExpressionToken.Identifier;
        }
        else
        {
            throw new InvalidDataException($"Unexpected character: {_currentChar}");
        }
    }

    private static ExpressionToken? SymbolOf(char character) => character switch
    {
        '+' => ExpressionToken.Add,
        '-' => ExpressionToken.Subtract,
        '*' => ExpressionToken.Multiply,
        '/' => ExpressionToken.Divide,
        '(' => ExpressionToken.OpenParens,
        ')' => ExpressionToken.CloseParens,
        ',' => ExpressionToken.Comma,
        _ => null,
    };

    // Two dots in a row end the number, so that the parser reports them.
    private string ReadNumber() =>
        ReadWhile((current, previous) => char.IsDigit(current) || (current == '.' && previous != '.'));

    private string ReadWhile(Func<char, char, bool> belongs)
    {
        var text = new StringBuilder();
        // Starting from END lets a number begin with a dot, as in ".5", since no dot came before
        // it.
        char previous = END;
        while (_currentChar != END && belongs(_currentChar, previous))
        {
            text.Append(_currentChar);
            previous = _currentChar;
            NextChar();
        }

        return text.ToString();
    }
}
