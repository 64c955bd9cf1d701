using System.Text.Json;
using Core;
using Core.Json;
using Core.Utils;
using Features.GamePass;
using UI;

namespace Server;

/// <summary>Every call to the game server goes through here: sent, tried again when that can help, and its errors acted on.</summary>
public static class HTTPClient
{
    /// <summary>The program waits only a few seconds for its last calls: all their tries have to fit.</summary>
    private const int RetryDelayWhileQuitting = 200;

    /// <summary>Goes right in front of each request's endpoint.</summary>
    public static string ServerBaseURL => ProcessState.Of<State>().ServerBaseURL;

    public static void Initialize(string serverBaseURL) => ProcessState.Of<State>().ServerBaseURL = serverBaseURL;

    /// <summary>
    /// Gives the server's answer, or null when it refused in a way that has already been dealt with: a screen shown, the session
    /// or the game restarted. All other failures are exceptions, most of them of the <see cref="HTTPRequestException"/> family.
    /// </summary>
    /// <param name="request">Made for this one call.</param>
    /// <param name="retryAttempts">So many tries when no answer comes, and one more when it is a bad one.</param>
    /// <param name="retryDelay">Milliseconds before the second try; each further wait is longer by as much.</param>
    /// <param name="processJson">Rewrites the answer's text before it is read.</param>
    public static async Task<T?> SendRequestAsync<T>(HTTPRequest request, int retryAttempts, int retryDelay = 1000, Func<string, string>? processJson = null)
        where T : ServerResponseDataObject
    {
        request.Headers ??= [];
        // The session's, should the preferences have been cleared under it.
        request.Headers.Add("uid", UserService.GetLastKnownUserId() is { Length: > 0 } known ? known : UserService.Instance.GetUserId());
        for (int attempt = 0; attempt <= retryAttempts; attempt++)
        {
            if (attempt > 0) request.BeforeRetry?.Invoke();
            using HttpRequestMessage message = request.PrepareRequest(ServerBaseURL);
            HTTPAnswer answer = await HTTPAnswer.To(message);
            if (answer.IsNetworkError)
            {
                var failure = new HTTPRequestNetworkFailureException(request.Endpoint, answer.Status, answer.ErrorText, answer.Text);
                request.Exceptions.Add(failure);
                if (attempt >= retryAttempts - 1) throw failure;
            }
            else if (IsSettled(request, answer, attempt, processJson, out T? response))
            {
                return response;
            }
            int delay = QuitGameListener.IsQuitting ? RetryDelayWhileQuitting : retryDelay * (attempt + 1);
            // As work under way: quitting waits for the next try of a last save.
            await PlatformWork.Run($"request: {request.Endpoint}, try {attempt + 2}", () => Clock.Delay(delay));
        }
        throw request.Exceptions.LastOrDefault() ?? new HTTPRequestFailedException(
            request, -1, "Default error when nothing else was handled. This shouldn't happen :) Endpoint " + request.Endpoint);
    }

    /// <summary>Fetches a JSON document from any address.</summary>
    public static async Task<T?> SendRawHttpClientRequestAsync<T>(HTTPRequest request, Func<string> getBaseUrl, int retryAttempts = 3, int retryDelay = 3000)
    {
        ArgumentNullException.ThrowIfNull(request);
        ArgumentNullException.ThrowIfNull(getBaseUrl);
        for (int attempt = 0; attempt <= retryAttempts; attempt++)
        {
            try
            {
                return await FetchDocument<T>(request, getBaseUrl());
            }
            catch when (attempt < retryAttempts)
            {
                await Clock.Delay(retryDelay);
            }
        }
        throw new InvalidOperationException("[HttpClientRequestAsync] SendRawHttpClientRequestAsync Failed to get a valid response after retries");
    }

    private static async Task<T?> FetchDocument<T>(HTTPRequest request, string baseUrl)
    {
        using HttpResponseMessage response =
            await PlatformWork.Run("request: " + request.Endpoint, () => GameNetwork.Current.Client.GetAsync(baseUrl + request.Endpoint));
        string text = await response.Content.ReadAsStringAsync();
        if (!response.IsSuccessStatusCode)
            throw new HttpRequestException($"[HttpClientRequestAsync] SendRawHttpClientRequestAsync Request failed: {response.StatusCode} {text}");
        if (string.IsNullOrWhiteSpace(text))
            throw new HttpRequestException("[HttpClientRequestAsync] SendRawHttpClientRequestAsync Empty response body");
        return JsonSerializer.Deserialize<T>(text, JsonForms.Wire);
    }

    /// <summary>Whether the call is over. If it isn't, what went wrong has been noted and another try may help.</summary>
    private static bool IsSettled<T>(HTTPRequest request, HTTPAnswer answer, int attempt, Func<string, string>? processJson, out T? response)
        where T : ServerResponseDataObject
    {
        response = null;
        try
        {
            string text = answer.Text ?? "";
            if (processJson != null) text = processJson(text);
            if (!string.IsNullOrWhiteSpace(text)) response = JsonSerializer.Deserialize<T>(text, request.UseCastingJsonReader ? GamePassJson.Reader : JsonForms.Wire);
        }
        catch (Exception error) when (answer.IsSuccess)
        {
            request.Exceptions.Add(new AggregateException(
                new HTTPRequestResponseParseException(request.Endpoint, answer.Status, answer.ErrorText, answer.Text), error));
            return false;
        }
        catch (Exception)
        {
            // The status says enough.
        }

        if (PexilRemoteConfig.Instance.TestUpdateClientDialogOnStartup)
        {
            SmartLogger.Log($"DEBUG::HtC:SeReAs:RT-{attempt}:ReSCS:FoUpClTE", SmartLoggerTags.LOAD_SPIKE);
            StaticErrorDisplay.Instance.ShowUpdateRequired();
            throw new HTTPRequestUpdateRequiredException(request.Endpoint, answer.Status, answer.ErrorText, answer.Text);
        }
        if (response?.HasErrorCode() == true)
        {
            int code = response.error!.code;
            response = null;
            return ServerErrorActions.IsSettled(code, request, answer);
        }
        if (answer.IsHttpError)
        {
            request.Exceptions.Add(new HTTPRequestHTTPStatusFailureException(request.Endpoint, answer.Status, answer.ErrorText, answer.Text));
            if (answer.Status < 500) throw new HTTPRequestFailedException(request, answer.Status, $"{answer.ErrorText} {request.Endpoint}");
            response = null;
            return false;
        }
        if (response is null)
        {
            request.Exceptions.Add(new HTTPRequestBadResponseException(
                request.Endpoint, answer.Status, "Empty response body! Error: " + answer.ErrorText, answer.Text));
            return false;
        }
        if (response.build != null) BuildVersionService.BuildReceived(response.build);
        return true;
    }

    private sealed class State
    {
        public string ServerBaseURL = "";
    }
}
