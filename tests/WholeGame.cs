using Core;
using Core.Analytics;
using Platform.Sheets;
using Services;
using Tests.Server;
using Tests.Ui;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests;

/// <summary>The fixture of a feature's tests: the whole game, started as the program starts it, on a device that outlives it.</summary>
internal sealed class WholeGame : IDisposable
{
    private readonly Device _device = new();
    private readonly StartOptions _options;
    private readonly bool _isDevelopment;
    private readonly Action<GameHost>? _launched;

    /// <param name="day">Begins on this day, with what is unlocked by then, the people who have come and the shops of earlier days, all at their first level.</param>
    /// <param name="tutorials">Whether they are played.</param>
    /// <param name="language">The player's choice.</param>
    /// <param name="at">When it is; a Monday morning otherwise.</param>
    /// <param name="development">As with the option --dev.</param>
    /// <param name="prepare">Runs when the player is signed in and nothing is loaded yet: to change the save or the preferences.</param>
    /// <param name="offers">Whether promotions, sales and news come.</param>
    public WholeGame(
        int day = 1, bool tutorials = false, string language = "EN", DateTimeOffset? at = null, bool development = false, Action? prepare = null,
        bool offers = false)
    {
        (_options, _isDevelopment) = (new StartOptions { Tutorials = tutorials, Offers = offers }, development);
        if (at is { } time) _device.Clock.Advance(time - _device.Clock.GetUtcNow());
        Launch();
        Preferences.SetText("current_user_language", language);
        StandIns.FollowLanguage();
        Host.AgreeToTerms();
        Preferences.Save();
        Assert.True(Host.RunUntil(() => PlayerSaveState.Instance.Initialized), "Nobody was signed in");
        if (day > 1) BeginOn(day);
        // It would stand in the way of every test from day 5 on.
        PlayerSaveState.Instance.Root.SharedSave.NameChangeIntroShown = true;
        prepare?.Invoke();
        Host.AwaitGame();
    }

    private WholeGame(DateTimeOffset at, Action<GameHost> launched)
    {
        (_options, _launched) = (new StartOptions(), launched);
        _device.Clock.Advance(at - _device.Clock.GetUtcNow());
        Launch();
        Host.AwaitGame();
    }

    /// <summary>The first start ever: an empty data folder, all features on, and nothing done for the player.</summary>
    /// <param name="launched">Runs before the first frame of every start.</param>
    public static WholeGame Untouched(DateTimeOffset at, Action<GameHost> launched) => new(at, launched);

    /// <summary>Another one after each restart.</summary>
    public GameHost Host { get; private set; } = null!;

    public EntityStats Stats => Get<EntityStats>();

    public ScreenManager Screens => Get<ScreenManager>();

    /// <summary>What a stand-in shows above the game; its buttons are SheetChoice0, SheetChoice1 … and SheetClose.</summary>
    public Sheet? Sheet => SceneObject.FindAny<SheetView>()?.Sheet;

    public T Get<T>() where T : class => PexilLoader.Instance.DependencyContainer!.Resolve<T>();

    public double Amount(string currencyId) => Stats.GetCurrencyAmount(currencyId);

    public void Give(string currencyId, double amount) =>
        Get<ICurrencyManager>().AddCurrencyAmount(currencyId, amount, "test", default, SprayVisuals.Disabled, ParticleCount.Default);

    /// <summary>Taps each by its name or the end of its path, as a finger could, and gives it half a second.</summary>
    public void Tap(params string[] names)
    {
        foreach (string name in names)
        {
            Host.Tap(name);
            Host.Run(0.5);
        }
    }

    /// <summary>Whether an active object has this name or end of a path.</summary>
    public bool Sees(string name) => SceneObject.Find(name) is not null;

    /// <summary>What the label on or in the active object of this name says.</summary>
    public string Text(string name) =>
        SceneObject.Find(name)?.GetInChildren<Label>()?.Text ?? throw new InvalidOperationException($"No active label is called \"{name}\".");

    /// <summary>Opens a dialog and looks at it.</summary>
    public T Show<T>(Action<T>? initialize = null) where T : Modal
    {
        T dialog = Screens.ShowModal<T>(forceToTopOfQueue: true) ?? throw new InvalidOperationException($"{typeof(T).Name} has no template.");
        initialize?.Invoke(dialog);
        Host.Run(1);
        Look(dialog, "dialog_" + typeof(T).Name);
        return dialog;
    }

    /// <summary>The dialog on top, which has to be of this kind.</summary>
    public T Dialog<T>() where T : Modal => Assert.IsType<T>(Screens.ActiveModal, exactMatch: false);

    /// <summary>Saves a picture of the screen, and fails when something of this dialog or screen doesn't fit, in any language.</summary>
    public void Look(Component thing, string pictureName)
    {
        Host.Picture(pictureName);
        Fit.Check(thing.Object);
    }

    /// <summary>Minimises the window for so long.</summary>
    public void Away(TimeSpan time)
    {
        Host.Pause();
        Host.Run(1);
        Host.Clock.Advance(time);
        Host.Resume();
        Host.Run(0.5);
    }

    /// <summary>Ends the program and starts it again.</summary>
    /// <param name="away">The time in between.</param>
    /// <param name="killed">Whether it ends without its last save.</param>
    /// <param name="prepare">Runs before the first frame of the new start.</param>
    public void Restart(TimeSpan away = default, bool killed = false, Action? prepare = null)
    {
        if (killed) Host.Kill();
        else Host.Dispose();
        _device.Clock.Advance(away);
        Launch();
        prepare?.Invoke();
        Host.AwaitGame();
    }

    public void Dispose()
    {
        using (_device) Host.Dispose();
    }

    private static void BeginOn(int day)
    {
        MainSaveData save = PlayerSaveState.Instance.Root.MainSave;
        save.ContentSavedData.currentStageId = $"mg01_season{day:000}";
        save.CurrentStage = new StageSavedData { stageID = save.ContentSavedData.currentStageId };

        // From the files: the model has none yet, and must find them in the save when it loads.
        foreach (var card in AuthoredData.Game.ReadDatabase("mg01").Select(record => record.Asset).OfType<UpgradeableCurrencyDataAsset>().Select(asset => asset.Data))
        {
            // Prizes come with no day: they have to be won.
            if (card.tagIds.Any(tag => tag.EndsWith("_reward_tag", StringComparison.Ordinal))) continue;
            int comesOn = int.Parse(card.availableStageId[^3..]);
            if ((card.CurrencyType, day - comesOn) is (CurrencyType.CardCharacter, >= 0) or (CurrencyType.CardBusiness, > 0))
                save.UpgradeableCurrencyLookup[card.id] = new UpgradeableCurrencySavedData { available = true, obtained = true };
        }
    }

    private void Launch()
    {
        Host = new GameHost(new HeadlessOptions { DataFolder = _device.Folder, Clock = _device.Clock, IsDevelopment = _isDevelopment });
        ProcessState.Set(new AnalyticsMediator());
        _launched?.Invoke(Host);
        Start.Game(Host, _options);
    }
}
