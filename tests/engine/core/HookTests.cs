namespace Tests.Engine;

public sealed class HookTests : IDisposable
{
    private readonly GameHost _host = new();

    public HookTests() => Probe.Calls.Clear();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_component_lives_through_its_hooks_in_order()
    {
        var thing = new SceneObject("");
        thing.Add<Probe>();
        Assert.Equal("created enabled", Probe.Take());
        _host.Step();
        Assert.Equal("started frame late end", Probe.Take());
        thing.Destroy();
        Assert.Equal("", Probe.Take());
        _host.Step();
        Assert.Equal("frame late end disabled destroyed", Probe.Take());
        _host.Step();
        Assert.Equal("", Probe.Take());
    }
}
