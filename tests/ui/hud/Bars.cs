using System.Numerics;
using Core;
using Localization;
using Services;
using Services.StoreService;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Hud;

/// <summary>Header and footer on a phone, over the model alone.</summary>
internal sealed class Bars : IDisposable
{
    /// <param name="allOpen">Whether all screens can be visited, as on later days.</param>
    /// <param name="prepare">Changes the game before there are screens.</param>
    /// <param name="language">English; "XX" has longer words than any other.</param>
    /// <param name="content">What the game ships with, or another town and its first day.</param>
    public Bars(bool allOpen = false, Action<Game>? prepare = null, string language = "EN", ContentPack? content = null)
    {
        if (content is not null) TemplateLibrary.Current = new TemplateLibrary(content);
        Translator.LoadTranslation(LongWords.AddTo(PhraseFiles.Game.Load("text/phrases.csv")), language);
        Game = Host.NewGame(content is null ? AuthoredData.Game : new AuthoredData(content));
        PlayerSaveState.Instance.Root.MainSave.CurrentStage = new StageSavedData { stageID = "mg01_season001" };
        Game.Play(GameSettings.Instance.defaultContentInfo);
        Translator.AddNumbers(Game.Container.Resolve<ISharedContent>().SharedContentData.NumberMapping);
        Game.Container.Resolve<ActionLayer>().Initialize(Game.Container);
        Game.Container.Resolve<IStaticDataManager>().AddData(Game.Container.Resolve<ISharedContent>().SharedContentData.SharedContentExtendedData.FreeOffersData.Data);
        Game.Container.Bind(new FreeOffers(Game.Container));
        Game.Container.Bind(new CouponSaleService());
        Game.Container.Bind<ISocial>(new Social(Game.Container.Resolve<EntityStats>()));
        Game.Container.Bind(new Store(Game.Container));
        Game.Container.Bind(new PromotionsManager(Game.Container));
        new SceneObject("Camera").Add<Camera>();
        new SceneObject("Input").Add<PointerInput>();
        if (allOpen) Open("people", "renovation", "store", "friends");
        prepare?.Invoke(Game);
        Host.Await(Screens.Initialize(Game.Container, default));
        Host.Step(2);
    }

    public GameHost Host { get; } = new();

    public Game Game { get; }

    public ScreenManager Screens => Game.Container.Resolve<ScreenManager>();

    public HeaderScreen Header => Screens.HeaderScreen!;

    public FooterScreen Footer => Screens.FooterScreen!;

    public string Coins => Game.Content.contentData.GameCurrencyId;

    /// <summary>What the header says that the player has.</summary>
    public string ShownCoins => Header.GetCurrencyDisplay(0).AmountDisplay.Text;

    /// <summary>Pays from a place in the middle of the screen.</summary>
    public void Earn(double amount, SprayVisuals visuals = SprayVisuals.Enabled, string source = "test", ParticleCount count = ParticleCount.Default) =>
        Game.Currencies.AddCurrencyAmount(Coins, amount, source, Vector2.Zero, visuals, count);

    public void Open(params string[] features)
    {
        foreach (string feature in features) Condition(feature).SavedData.met = true;
    }

    public ICondition Condition(string feature) => Game.Container.Resolve<IConditionManager>().GetCondition("shrd_unlock_" + feature)!;

    public void Dispose() => Host.Dispose();
}
