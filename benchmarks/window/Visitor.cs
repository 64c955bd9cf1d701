using Core;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Benchmarks;

/// <summary>Starts the game in a measured window and finds the way around it.</summary>
internal sealed class Visitor : IDisposable
{
    private const double SecondsOfOneWay = 0.5, NotchesInASecond = 30;

    private readonly List<LogLine> _errors = [];
    private long _notches;

    public Visitor(string dataFolder, TimeProvider? clock = null)
    {
        Window = new MeasuredWindow(dataFolder, clock ?? new ShiftedClock(FullTown.Time));
        Log.Written += Note;
        Start.Game(Window, new StartOptions());
        Window.RunUntil(() => PexilLoader.Instance.IsLoaded, "the town");
        ClearTheView();
        if (!Stats.StageGenerators.TrueForAll(shop => shop.IsAutomated())) throw new InvalidOperationException("The town isn't full.");
    }

    public MeasuredWindow Window { get; }

    /// <summary>Null outside of it.</summary>
    public CollectionsFeatureInitializer? Garden => SceneObject.FindAny<CollectionsFeatureInitializer>();

    public ScreenManager Screens => Garden?.ScreenManager ?? Get<ScreenManager>();

    public EntityStats Stats => Get<EntityStats>();

    public T Get<T>() where T : class => PexilLoader.Instance.DependencyContainer!.Resolve<T>();

    /// <summary>Tells a bar its figure and keeps a picture of the screen. After an error in the game, nothing counts as measured.</summary>
    public void Tell(Bar bar, double figure, string remark = "")
    {
        Window.SavePicture(bar.Name.Replace(":", "").Replace(",", "").Replace(' ', '_'));
        if (_errors.Count > 0) throw new InvalidOperationException($"The game logged errors:\n{string.Join('\n', _errors)}");
        bar.Tell(figure, remark);
    }

    /// <summary>Closes dialogs and skips stories until none has come for a moment.</summary>
    public void ClearTheView()
    {
        for (int quiet = 0; quiet < 2; quiet++)
        {
            Window.Run(0.5);
            if (Garden is null ? Screens.IsCurrentGameScreenClear() : Screens.IsClearMainScreen()) continue;
            quiet = 0;
            if (Screens.ActiveModal is { } dialog) dialog.Close();
            else ((PlotPointController)Get<IPlotPointService>().plotPointController).Skip();
        }
    }

    /// <summary>For each frame: spins the wheel as fast as a hand can, up and down in turn.</summary>
    public void Scroll()
    {
        long notch = (long)(GameTime.RealNow * NotchesInASecond);
        if (notch != _notches) Window.TurnWheel((long)(GameTime.RealNow / SecondsOfOneWay) % 2 == 0 ? 1 : -1);
        _notches = notch;
    }

    /// <summary>Taps, and runs until what it leads to has come.</summary>
    public void Tap(string name, Func<bool>? hasCome = null)
    {
        Window.Tap(name);
        Window.Run(0.5);
        if (hasCome is not null) Window.RunUntil(hasCome, $"what {name} leads to");
    }

    /// <summary>Opens a crate of cards that waits for its whack.</summary>
    public CoolerModal ShowCrate()
    {
        CoolerModal crate = Screens.ShowModal<CoolerModal>(forceToTopOfQueue: true)!;
        crate.Initialize(
            [.. Stats.AllCharacterCards.Take(5).Select(card => new CurrencyAmount(card.currencyData.id, 3))],
            VisualDataManager.Instance.GetCoolerVisualData(0), "benchmark", "");
        return crate;
    }

    public void ReturnToTown()
    {
        Screens.CurrentScreen = GameScreen.Type.MainScreen;
        ClearTheView();
    }

    public void Dispose() => Window.Dispose();

    private void Note(LogLine line)
    {
        if (line.Level != LogLevel.Error) return;
        lock (_errors) _errors.Add(line);
    }
}
