/*
 * Sends single calls through HTTPClient and checks how often they are tried, which exception ends
 * them, and what goes over the wire. A ServerDouble gives the answers and records every try.
 * Waiting is measured on the host's clock, which Await moves on. Tests that need session numbers
 * or headers sign in first.
 */
using Server;

namespace Tests.Server;

public sealed class TransportTests : IDisposable
{
    private readonly GameHost _host = new();
    /// <summary>
    /// Must stay below the host: field initializers run in order, and this constructor connects to
    /// the current GameNetwork.
    /// </summary>
    private readonly ServerDouble _server = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// With three retries a 503 is tried four times and waits 1 + 2 + 3 + 4 = 10 seconds. When
    /// nobody answers, three retries mean three tries in all, and the waits are 1 + 2 = 3. A 404
    /// and error codes such as 2005 or 5001 end the call at the first try, whatever retries are
    /// left.
    /// </summary>
    [Theory]
    // Waits of 1, 2, 3 … seconds lie between the tries, and after the last one that a bad answer ends.
    [InlineData(0, "", 3, 3, 3, typeof(HTTPRequestNetworkFailureException), "0: Nobody there")]
    [InlineData(0, "", 0, 1, 0, typeof(HTTPRequestNetworkFailureException), "0: Nobody there")]
    [InlineData(503, "", 3, 4, 10, typeof(HTTPRequestHTTPStatusFailureException), "503: HTTP/1.1 503 Service Unavailable")]
    [InlineData(503, "Sorry!", 0, 1, 1, typeof(HTTPRequestHTTPStatusFailureException), "503: HTTP/1.1 503 Service Unavailable")]
    [InlineData(404, "", 3, 1, 0, typeof(HTTPRequestFailedException), "404: HTTP/1.1 404 Not Found /here")]
    [InlineData(200, "{", 3, 4, 10, typeof(AggregateException), null)]
    [InlineData(200, "", 1, 2, 3, typeof(HTTPRequestBadResponseException), "200: Empty response body! Error: ")]
    [InlineData(400, """{"error":{"code":5004}}""", 1, 2, 3, typeof(HTTPRequestBadRequestException), "400: HTTP/1.1 400 Bad Request")]
    [InlineData(400, """{"error":{"code":2005}}""", 3, 1, 0, typeof(HTTPRequestBadSequenceException), "400: HTTP/1.1 400 Bad Request")]
    [InlineData(200, """{"error":{"code":5001}}""", 3, 1, 0, typeof(HTTPRequestUpdateRequiredException), "200: ")]
    [InlineData(200, """{"error":{"code":5003}}""", 3, 1, 0, typeof(HTTPRequestServerMaintenanceException), "200: ")]
    [InlineData(200, """{"error":{"code":6005}}""", 3, 1, 0, typeof(HTTPRequestOtherErrorCodeException), "6005: CUSTOM_USERNAME_TAKEN_CODE")]
    [InlineData(200, """{"error":{"code":6999}}""", 3, 1, 0, typeof(HTTPRequestOtherErrorCodeException), "6999: 6999")]
    public void A_failed_call_is_tried_as_often_as_that_can_help(
        int status, string text, int retries, int tries, int seconds, Type failure, string? message)
    {
        _server.Answer = _ => (status, text);
        DateTimeOffset start = _host.Clock.GetUtcNow();

        // Throws wants exactly this type; a derived exception would fail as well.
        Exception thrown = Assert.Throws(failure, () => _host.Await(Send("/here", retries)));

        Assert.Equal(tries, _server.Calls.Count);
        // The extra second leaves room for the frames in which the host notices the end of a wait.
        Assert.InRange((_host.Clock.GetUtcNow() - start).TotalSeconds, seconds, seconds + 1);
        if (message != null) Assert.Equal(message, thrown.Message);
    }

    /// <summary>
    /// A shown refusal ends in null rather than an exception, and isn't tried again although three
    /// retries are allowed. Code 0 is no error, so the caller gets its answer.
    /// </summary>
    [Theory]
    [InlineData(4001, true)]
    [InlineData(4002, true)]
    [InlineData(4003, true)]
    [InlineData(4004, true)]
    [InlineData(0, false)]
    public void Some_refusals_are_shown_and_the_caller_gets_nothing(int code, bool isRefused)
    {
        _server.Answer = _ => (200, $$$"""{"error":{"code":{{{code}}},"message":"Well"}}""");
        // Has to be announced before the call that brings it about.
        if (isRefused) _host.Expect("showing code " + code);

        Assert.Equal(isRefused, _host.Await(Send("/here", 3)) is null);
        Assert.Single(_server.Calls);
    }

    [Fact]
    public void An_answer_that_takes_too_long_is_given_up()
    {
        _host.SignIn();
        // Longer than the client waits for an answer. The call after it must succeed, so giving up
        // leaves the session usable.
        _host.ServerFaults.Add(new() { Delay = TimeSpan.FromSeconds(16) });
        Assert.Throws<HTTPRequestNetworkFailureException>(() => _host.Await(Send("/email/update", 0)));
        Assert.NotNull(_host.Await(Send("/email/update", 0)));
    }

    [Fact]
    public void Each_try_has_its_own_number_in_the_session()
    {
        _host.SignIn();
        // A new double, whose list holds only the calls made after signing in.
        var server = new ServerDouble { Answer = _ => (500, "") };
        Assert.Throws<HTTPRequestHTTPStatusFailureException>(() => _host.Await(Send("/user", 1)));
        Assert.Throws<HTTPRequestHTTPStatusFailureException>(() => _host.Await(Send("/gamePassPushNotifications/subscribeToTopic", 0)));
        Assert.Throws<HTTPRequestHTTPStatusFailureException>(() => _host.Await(Send("/gamepass-seq-test", 0)));

        // The retry of /user takes a new number, 2, instead of repeating 1. The topic and game
        // pass endpoints count separately, each from 1 and under its own name.
        Assert.Equal(
            ["""{"seq":1}""", """{"seq":2}""", """{"topic_seq":1}""", """{"gamepass_seq":1}"""],
            server.Calls.Select(call =>
            {
                // Checked and then taken out, so that the expected texts hold nothing but the
                // numbers.
                Assert.Equal("", (string?)call.Body!["versionMatrixTestVariant"]);
                call.Body.AsObject().Remove("versionMatrixTestVariant");
                return call.Body.ToJsonString();
            }));
        HttpRequestMessage message = server.Calls[0].Message;
        Assert.Equal(UserService.Instance.GetUserId(), message.Headers.GetValues("uid").Single());
        Assert.Equal(UserService.Instance.CurrentSession!.SessionID, message.Headers.GetValues("X-VUXO-Session").Single());
        Assert.Equal("gzip", message.Content!.Headers.ContentEncoding.Single());
    }

    /// <summary>
    /// A null bodyObject still sends a body with the variant in it; a null bodyString sends none,
    /// which the double records as null.
    /// </summary>
    [Fact]
    public void Before_the_session_a_call_has_no_number_and_may_have_no_body()
    {
        _host.Await(Send("/news", 0));
        _host.Await(HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/sale", "GET", bodyString: null), 0));

        Assert.Equal("""{"versionMatrixTestVariant":""}""", _server.Calls[0].Body!.ToJsonString());
        Assert.Null(_server.Calls[1].Body);
        Assert.All(_server.Calls, call => Assert.False(call.Message.Headers.Contains("X-VUXO-Session")));
    }

    /// <summary>
    /// Builds the failure by hand, without any call. The dump keeps the name of the authorization
    /// header but hides its value, while uid stays readable.
    /// </summary>
    [Fact]
    public void A_report_of_a_failure_never_shows_who_the_player_is()
    {
        var request = new HTTPRequest("/session", "POST", new Dictionary<string, object?>(), new() { ["authorization"] = "Bearer secret", ["uid"] = "u1" });
        request.Exceptions.Add(new HTTPRequestHTTPStatusFailureException("/session", 404, "Not Found", new string('x', 1001)));

        string dump = new HTTPRequestFailedException(request, 404, "Not Found").ToFullDumpString();

        Assert.Contains("authorization: (hidden)", dump);
        Assert.Contains("uid: u1", dump);
        Assert.DoesNotContain("secret", dump);
    }

    private static Task<ServerResponseDataObject?> Send(string endpoint, int retries) =>
        HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest(endpoint, "GET", bodyObject: null), retries);
}
