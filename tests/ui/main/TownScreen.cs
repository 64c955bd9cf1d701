using Core;
using Localization;
using Services.AssetBundles;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Main;

/// <summary>The main screen of the first day on a phone, over the model alone: no boot, no header, no footer.</summary>
internal sealed class TownScreen : IDisposable
{
    public TownScreen(HeadlessOptions? options = null)
    {
        Host = new GameHost(options);
        GameSettings.UpgradeMax = false;
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
        Game = Host.NewGame(AuthoredData.Game).Play(GameSettings.Instance.defaultContentInfo);
        Game.Container.Bind<IAssetManager>(new SceneObject("Assets").Add<AssetManager>());
        Game.Container.Resolve<ActionLayer>().Initialize(Game.Container);
        new SceneObject("Camera").Add<Camera>();
        new SceneObject("Input").Add<PointerInput>();
        Screen = Lantern.Templates.Get("MainScreen").Create<MainScreen>();
    }

    public GameHost Host { get; }

    public Game Game { get; }

    public MainScreen Screen { get; }

    public ScrollView Scroll => Screen.AnchorHandler!.Get<ScrollView>()!;

    public StagePanel Goals => Screen.StagePanel;

    /// <summary>Builds the town, and lets it scroll to its first business.</summary>
    public TownScreen Open()
    {
        Host.Await(Screen.InitializeAsync(Game.Container));
        Host.Run(1.5);
        return this;
    }

    /// <summary>Buys a business with money that nobody misses, so that only the goals notice.</summary>
    public IGenerator Buy(int number, int customers = 1, bool keepDialogs = false)
    {
        IGenerator business = Game.Stage.generators[number];
        Game.Give(Game.Content.contentData.GameCurrencyId, 1e9);
        business.Buy();
        if (customers > 1) business.IncrementGeneratorUnit(customers - 1);
        Host.Step();
        if (!keepDialogs) CloseDialogs();
        return business;
    }

    public void CloseDialogs()
    {
        while (Game.Container.Resolve<ScreenManager>().ActiveModal is { } dialog)
        {
            dialog.Close();
            Host.Step();
        }
    }

    public void Dispose() => Host.Dispose();
}
