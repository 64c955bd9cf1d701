using System.Numerics;
using Localization;
using Tests.Model.Economy;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Main;

/// <summary>Businesses of the first day, without the town around them.</summary>
internal sealed class Street
{
    private readonly HeadlessHost _host;
    private readonly LayoutRect _ground;
    private readonly MainScreen _screen;

    public Street(HeadlessHost host)
    {
        _host = host;
        GameSettings.UpgradeMax = false;
        Translator.LoadTranslation(PhraseFiles.Game.Load("text/phrases.csv"), "EN");
        Game = host.NewGame(AuthoredData.Game).Play(GameSettings.Instance.defaultContentInfo);
        // A new player gets to that a little later.
        ISharedContentData shared = Game.Container.Resolve<ISharedContent>().SharedContentData;
        Game.Container.Resolve<IConditionManager>().GetCondition(shared.AutomateUnlockConditionId)!.SavedData.met = true;
        Translator.AddNumbers(shared.NumberMapping);
        new SceneObject("Camera").Add<Camera>().Background = Color.Parse("#9CCB7A");
        new SceneObject("Input").Add<PointerInput>();
        _ground = new SceneObject("Ground", layout: true).Rect;
        _ground.Object.Add<Canvas>();
        _screen = Lantern.Templates.Get("MainScreen").Create<MainScreen>(active: false);
    }

    public Game Game { get; }

    public string Cash => Game.Content.contentData.GameCurrencyId;

    public IGenerator Business(int number) => Game.Stage.generators[number];

    /// <summary>Puts a business on the screen, so high above its middle.</summary>
    public GeneratorRow Show(int number, float y = 0, bool left = true)
    {
        var row = Lantern.Templates.Get(left ? "GeneratorRowLeft" : "GeneratorRowRight").Create<GeneratorRow>(_ground, active: false);
        row.Rect.AnchoredPosition = new Vector2(0, y);
        row.Initialize(Game.Container, _screen, Business(number));
        row.Object.SetActive(true);
        _host.Step(2);
        return row;
    }

    /// <summary>Buys the business and so many customers more.</summary>
    public IGenerator Open(int number, int customers = 1, bool automated = false)
    {
        IGenerator business = Business(number);
        double before = Game.Held(Cash);
        Game.Give(Cash, 1e30);
        business.Buy();
        if (customers > 1) business.IncrementGeneratorUnit(customers - 1);
        if (automated) business.Automate();
        Game.Currencies.SetCurrencyAmount(Cash, before, "test");
        return business;
    }

    /// <summary>The price of the next customers.</summary>
    public double CostOf(int customers, IGenerator business) => Game.Formulas.GetIncrementGeneratorUnitCost(customers, business, true, null);

    /// <summary>Makes all businesses so many times faster for a while.</summary>
    public void Hurry(double times, int seconds)
    {
        const string speed = "shrd_category_generator_speed_multiplicative";
        var data = Town.Author<TimedBoostData>(new
        {
            id = "hurry",
            duration = seconds,
            maxDuration = seconds,
            modifierDatas = new[] { new { affectAll = true, modifierCategoryId = speed, amounts = new[] { times } } },
        });
        var boost = (TimedBoost)data.CreateBoost(Game.Modifiers, Game.Bus);
        data.modifierDatas[0].Load(Game.Data.GetData<IModifierCategoryData>(speed)!);
        Game.Modifiers.RegisterModifier(boost);
        boost.Load(Game.Timers);
        boost.IncrementDuration();
    }
}
