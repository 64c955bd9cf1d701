using Core;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Benchmarks;

/// <summary>The way through every screen of the game, from the town and back to it.</summary>
internal sealed class Tour(Visitor visitor)
{
    public const string Pass = "the season pass", Garden = "the garden", Event = "an event", Leaderboard = "the leaderboard";

    private const string Dialog = "a dialog over the town", Crate = "a waiting crate", Card = "a card from a crate", Evening = "the evening";

    private static readonly (string Name, string Button, GameScreen.Type Screen)[] Tabs =
    [
        ("Shops", "Tabs/Shops", GameScreen.Type.RenovateScreen),
        ("People", "Tabs/People", GameScreen.Type.CharacterScreen),
        ("Market", "Tabs/Store", GameScreen.Type.StoreScreen),
        ("Friends", "Tabs/Friends", GameScreen.Type.SocialScreen),
        (Pass, "Sides/SeasonPass", GameScreen.Type.GamePassScreen),
    ];

    public static IEnumerable<string> Stops => [.. Tabs.Select(tab => tab.Name), Dialog, Crate, Card, Garden, Event, Leaderboard, Evening];

    /// <summary>Called with a stop's name just before the frame that opens it.</summary>
    public Action<string>? Opening { get; init; }

    /// <summary>Called when a stop is there, with nothing over it.</summary>
    public Action<string>? Arrived { get; init; }

    private MeasuredWindow Window => visitor.Window;

    /// <summary>All stops but the evening.</summary>
    public void Walk()
    {
        foreach ((string name, string button, GameScreen.Type screen) in Tabs)
        {
            Visit(name, button, () => visitor.Screens.CurrentScreen == screen);
            visitor.ReturnToTown();
        }
        VisitDialog();
        VisitCrate();
        VisitGarden();
        VisitEvent();
    }

    /// <summary>From there, no way leads back to this day.</summary>
    public void EndTheDay()
    {
        IStage stage = visitor.Stats.CurrentStage!;
        stage.stageSavedData.goalSequenceSavedData[0]!.GoalIndex = stage.stageData.numberOfGoalsRequired;
        Open(Evening, PexilLoader.Instance.StartAscend);
        Window.RunUntil(() => SceneObject.Find("ButtonRewards") is not null, Evening);
        Arrived?.Invoke(Evening);
    }

    private void Visit(string name, string button, Func<bool> hasCome)
    {
        Window.Tap(button);
        Opening?.Invoke(name);
        Window.Run(0.5);
        Window.RunUntil(hasCome, name);
        visitor.ClearTheView();
        Arrived?.Invoke(name);
    }

    private void Open(string name, Action open)
    {
        Window.Tap(open);
        Opening?.Invoke(name);
        Window.Run(0.5);
    }

    private void VisitDialog()
    {
        Open(Dialog, () => visitor.Screens.ShowModal<HelpModal>(forceToTopOfQueue: true));
        Arrived?.Invoke(Dialog);
        visitor.ClearTheView();
    }

    private void VisitCrate()
    {
        Open(Crate, () => visitor.ShowCrate());
        Window.Run(2);
        Arrived?.Invoke(Crate);
        while (SceneObject.Find("Overlay/Solo") is null) visitor.Tap("SkipButton");
        Window.Run(3);
        Arrived?.Invoke(Card);
        while (SceneObject.Find("ButtonComplete") is null) visitor.Tap("SkipButton");
        visitor.Tap("ButtonComplete");
        visitor.ClearTheView();
    }

    private void VisitGarden()
    {
        visitor.Screens.GetActiveScreen!.AnchorHandler!.GoToPosition(0);
        Window.Run(1.5);
        Visit(Garden, "Prizes/Collections", () => visitor.Garden is { IsActive: true } && !IsLoading());
        // A new keepsake is being unveiled.
        Window.Run(4);
        visitor.ClearTheView();
        visitor.Tap("GardenScreen/Exit", () => visitor.Garden is null && !IsLoading());
        visitor.ClearTheView();
    }

    private void VisitEvent()
    {
        visitor.Tap("Event/Views/InProgress");
        Visit(Event, "Enter", () => !IsLoading() && visitor.Stats.IsInEvent);
        Visit(Leaderboard, "Tabs/Friends", () => visitor.Screens.CurrentScreen == GameScreen.Type.SocialScreen);
        visitor.ReturnToTown();
        visitor.Tap("Event/Views/Exit");
        visitor.Tap("Leave", () => !IsLoading() && !visitor.Stats.IsInEvent);
        visitor.ClearTheView();
    }

    private static bool IsLoading() => !PexilLoader.Instance.IsLoaded || SceneObject.FindAny<ContentLoadingScreen>() is not null;
}
