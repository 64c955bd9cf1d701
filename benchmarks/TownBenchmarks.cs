/*
 * Measures the game itself rather than a model of its screen. Each benchmark has a setup that
 * calls Open, which starts the game in a headless host, buys and automates the businesses, closes
 * the dialogs and keeps the main screen's scroll view. The benchmarks then only step or run that
 * host, and the base class closes it.
 */
using BenchmarkDotNet.Attributes;
using Core;
using UI.Screens;
using Veltrane;

namespace Benchmarks;

/// <summary>The running game on a raster surface of 540 × 960: its main screen with every business of the first day automated.</summary>
[MemoryDiagnoser]
public class TownBenchmarks : HostBenchmarks
{
    private ScrollView _town = null!;

    /// <summary>
    /// A setup serves only the benchmarks it names, so a new benchmark must be added to one of them
    /// or it finds no host.
    /// </summary>
    [GlobalSetup(Targets = [nameof(SecondOfPlay), nameof(FrameOfScrolling)])]
    public void OpenDrawn() => Open(draws: true);

    [GlobalSetup(Target = nameof(FrameOfUpdateAndLayout))]
    public void OpenUnseen() => Open(draws: false);

    [GlobalSetup(Target = nameof(SecondMinimised))]
    public void OpenAndMinimise()
    {
        // The game has to be loaded and set up before it is paused. The five seconds after that
        // keep the change to the minimised state out of the figures.
        Open(draws: true);
        Host.Pause();
        Host.Run(seconds: 5);
    }

    [Benchmark, Bar(Milliseconds = 150)]
    public void SecondOfPlay() => Host.Run(seconds: 1);

    [Benchmark]
    public void FrameOfScrolling()
    {
        // Moves by a hundredth of the way each frame and wraps round before 1, so a pass takes
        // about 100 frames.
        _town.VerticalPosition = (_town.VerticalPosition + 0.01f) % 1;
        Host.Step();
    }

    [Benchmark, Bar(Milliseconds = 1)]
    public void FrameOfUpdateAndLayout() => Host.Step();

    [Benchmark, Bar(Milliseconds = 5)]
    public void SecondMinimised() => Host.Run(seconds: 1);

    private void Open(bool draws)
    {
        OpenHost(draws);
        // The terms would lie over the town.
        Preferences.SetNumber("AgreedTermsVersion", 2);
        Start.Game(Host, new StartOptions { Tutorials = false });
        if (!Host.RunUntil(() => PexilLoader.Instance.IsLoaded)) throw new InvalidOperationException("The game did not start");

        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        var player = services.Resolve<EntityStats>();
        // Comes before the loop, whose purchases need the money.
        player.AddCurrencyAmount(player.GameCurrencyId!, 1e12, "benchmark", default, SprayVisuals.Disabled, UI.ParticleCount.Default);
        foreach (IGenerator business in player.StageGenerators)
        {
            business.Buy();
            business.IncrementGeneratorUnit(50);
            business.Automate();
        }
        var screens = services.Resolve<ScreenManager>();
        // Closes one dialog after another, with a frame after each so that the next can come up,
        // until none is active.
        for (; screens.ActiveModal is { } news; Host.Step()) news.Close();
        _town = screens.GetScreen(GameScreen.Type.MainScreen).AnchorHandler!.Get<ScrollView>()!;
        Host.Run(seconds: 5);
    }
}
