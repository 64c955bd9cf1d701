using System.Text;

namespace Localization;

/// <summary>Reads comma-separated values line by line. A quoted field may hold commas, doubled quotes and line breaks.</summary>
public sealed class CsvReader(string text)
{
    private int _at;

    /// <summary>The fields of the next line; null at the end.</summary>
    public List<string>? ReadLine()
    {
        if (_at >= text.Length) return null;
        List<string> fields = [];
        do fields.Add(ReadField());
        while (Skip(','));
        Skip('\r');
        Skip('\n');
        return fields;
    }

    private string ReadField()
    {
        if (!Skip('"'))
        {
            int length = text.AsSpan(_at).IndexOfAny(",\r\n") is >= 0 and int found ? found : text.Length - _at;
            _at += length;
            return text.Substring(_at - length, length);
        }
        var field = new StringBuilder();
        while (_at < text.Length)
        {
            int end = text.IndexOf('"', _at) is >= 0 and int found ? found : text.Length;
            field.Append(text, _at, end - _at);
            _at = end + 1;
            if (!Skip('"')) break;
            field.Append('"');
        }
        return field.ToString();
    }

    private bool Skip(char character)
    {
        if (_at >= text.Length || text[_at] != character) return false;
        _at++;
        return true;
    }
}
