namespace Tests.Ui.Main;

/// <summary>A street on a screen as large as its pictures are drawn for.</summary>
public abstract class StreetTests : IDisposable
{
    protected StreetTests() => Street = new Street(Host);

    protected GameHost Host { get; } = new(GameHost.NewOptions() with { Width = 1080, Height = 1920 });

    private protected Street Street { get; }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
