/*
 * Sends a large save and a tiny call to the local game server together, 25 times over, and expects
 * both to be accepted. The constructor wires a client to the server through LocalNetwork; the test
 * opens a session first, because its answer supplies headers for the later calls.
 */
using System.Net;
using System.Text.Json.Nodes;
using Platform;
using Platform.GameServer;
using Platform.Network;
using Server;

namespace Tests.Server;

/// <summary>With the real clock: the timers of a manual one never overtake each other.</summary>
public sealed class CallOrderTests : IDisposable
{
    private readonly Device _device = new();
    private readonly HttpClient _client;

    public CallOrderTests()
    {
        var surroundings = new Surroundings { Time = TimeProvider.System, DataFolder = _device.Folder, Sheet = null!, Report = Assert.Fail, NewId = _ => Guid.NewGuid() };
        var network = new LocalNetwork(surroundings);
        _client = new HttpClient(network) { BaseAddress = new Uri("https://server.example") };
        network.Connect(_client.BaseAddress, new LocalGameServer(surroundings, token => token));
    }

    public void Dispose()
    {
        _client.Dispose();
        _device.Dispose();
    }

    [Fact]
    public async Task A_small_call_never_overtakes_the_save_that_was_sent_before_it()
    {
        _client.DefaultRequestHeaders.Add("Authorization", "Bearer ada");
        JsonNode session = JsonNode.Parse(await (await Post("/session", [])).Content.ReadAsStringAsync())!;
        _client.DefaultRequestHeaders.Add("X-VUXO-Session", (string?)session["sid"]);
        _client.DefaultRequestHeaders.Add("uid", (string?)session["player"]!["uid"]);
        // Five thousand numbers make the save slower to read than the small call, which gives that
        // one its chance to overtake.
        string progress = $$"""{ "MainSave": { "bulk": [{{string.Join(',', Enumerable.Range(0, 5000))}}] }, "EventSave": {}, "SharedSave": {} }""";

        for (int seq = 1; seq < 50; seq += 2)
        {
            // Arguments are evaluated in order, so the save is sent first, and the small call
            // doesn't wait for its answer. The progress is parsed anew each round, as a JsonNode
            // can have only one parent.
            HttpResponseMessage[] answers = await Task.WhenAll(
                Post("/user", new() { ["seq"] = seq, ["gameState"] = JsonNode.Parse(progress) }), Post("/email/update", new() { ["seq"] = seq + 1 }));
            Assert.All(answers, answer => Assert.Equal(HttpStatusCode.OK, answer.StatusCode));
        }
    }

    private Task<HttpResponseMessage> Post(string path, JsonObject body) =>
        _client.PostAsync(path, new ByteArrayContent(HTTPRequest.GZIPString(body.ToJsonString())));
}
