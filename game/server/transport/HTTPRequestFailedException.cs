using System.Text;

namespace Server;

/// <summary>The end of a request that the server refused, with the errors of all its attempts.</summary>
public class HTTPRequestFailedException(HTTPRequest request, long code, string reason) : HTTPRequestException(request.Endpoint, code, reason, "")
{
    private const int LongestText = 1000;

    public HTTPRequest HTTPRequest { get; } = request;

    public List<Exception> Exceptions { get; } = request.Exceptions;

    public override string ToConciseString() => Exceptions.LastOrDefault()?.Message ?? base.ToConciseString();

    public string ToMessageListString() => string.Concat(Exceptions.Select((exception, index) => $"{index}: {exception.Message}{Environment.NewLine}"));

    public override string ToFullDumpString()
    {
        var dump = new StringBuilder();
        dump.AppendLine("Endpoint").AppendLine(HTTPRequest.Endpoint).AppendLine();
        dump.AppendLine("Method").AppendLine(HTTPRequest.HTTPMethod).AppendLine();
        dump.AppendLine("Exceptions");
        foreach (var (index, exception) in Exceptions.Index())
        {
            Add(dump, index, exception);
            foreach (var inner in (exception as AggregateException)?.InnerExceptions ?? []) Add(dump, index, inner);
        }
        dump.AppendLine().AppendLine("Headers");
        if (HTTPRequest.Headers is null) dump.AppendLine("(NONE)");
        foreach (var (name, value) in HTTPRequest.Headers ?? []) dump.AppendLine($"{name}: {Shown(name, value)}");
        dump.AppendLine().AppendLine("BodyString").AppendLine(Cut(HTTPRequest.BodyString));
        return dump.ToString();
    }

    private static void Add(StringBuilder dump, int index, Exception exception)
    {
        dump.AppendLine($"{index}: {exception.Message}").AppendLine(exception.GetType().FullName);
        if (exception is HTTPRequestException failure) dump.AppendLine(failure.ToFullDumpString());
        dump.AppendLine(Cut(exception.StackTrace)).AppendLine();
    }

    // Who holds the token is the player, as far as the server can tell.
    private static string? Shown(string header, string value) =>
        header.Equals("Authorization", StringComparison.OrdinalIgnoreCase) ? "(hidden)" : Cut(value);

    private static string? Cut(string? text) => text.TruncateWithIndicator(LongestText, '!');
}
