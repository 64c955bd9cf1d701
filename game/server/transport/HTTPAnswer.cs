namespace Server;

/// <summary>How one attempt ended.</summary>
/// <param name="Status">The HTTP status; 0 when no answer came.</param>
/// <param name="ErrorText">What went wrong, or empty.</param>
/// <param name="Text">The answer's text.</param>
internal readonly record struct HTTPAnswer(int Status, string ErrorText, string? Text)
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    public bool IsNetworkError => Status == 0;

    public bool IsSuccess => Status is >= 200 and < 300;

    public bool IsHttpError => Status >= 400;

    /// <summary>Sends the message and waits for its whole answer, though not for long.</summary>
    public static Task<HTTPAnswer> To(HttpRequestMessage message) => PlatformWork.Run("request: " + message.RequestUri?.AbsolutePath, async () =>
    {
        using var patience = new CancellationTokenSource(Patience, Clock.Provider);
        try
        {
            using HttpResponseMessage response = await GameNetwork.Current.Client.SendAsync(message, patience.Token);
            string text = await response.Content.ReadAsStringAsync(patience.Token);
            string error = response.IsSuccessStatusCode ? "" : $"HTTP/{response.Version} {(int)response.StatusCode} {response.ReasonPhrase}";
            return new HTTPAnswer((int)response.StatusCode, error, text);
        }
        catch (OperationCanceledException)
        {
            return new HTTPAnswer(0, "Request timeout", null);
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException)
        {
            return new HTTPAnswer(0, failure.Message, null);
        }
    });
}
