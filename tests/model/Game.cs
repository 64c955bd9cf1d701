using Core;
using Veltrane;

namespace Tests;

/// <summary>
/// Plays authored contents from day to day: it loads them as the game loader does, without screens. Closing the game gives
/// its save, from which another can go on later.
/// </summary>
internal sealed class Game(AuthoredData data, string? save = null) : GameModel(save)
{
    private static PexilLoader Loader => PexilLoader.Instance;

    public IContent Content => Container.Resolve<IContent>();
    public IStage Stage => Container.Resolve<IStage>();
    public IEventCalendar Calendar => Container.Resolve<IEventCalendar>();

    /// <summary>Starts a content where the player left it. Another one that is being played is left first.</summary>
    public Game Play(ContentInfo content)
    {
        if (Loader.CurrentContent is not null)
        {
            Loader.CleanContent();
            VeltraneLoader.Instance.UnloadServices();
            VeltraneLoader.Instance.LoadServices();
        }

        // An event only changes what the main game looks like.
        if (content is not EventContentInfo || Loader.CurrentContent is null)
            VisualDataManager.Instance.SetBaseVisualData(content.visualDataId!, data.Load<VisualDataDatabase>(content.visualDataId!));
        Loader.SetContent(content);
        data.Load<IStaticDataDatabase>(content.sharedDataId!).Load(Data);
        data.Load<IStaticDataDatabase>(content.staticDataId!).Load(Data);
        Loader.LoadSharedContent();
        Loader.LoadContent();
        BeginStage();
        return this;
    }

    public double Held(string currencyId) => Currencies.GetCurrencyAmount(currencyId);

    public void Give(string currencyId, double amount) =>
        Currencies.AddCurrencyAmount(currencyId, amount, "test", default, SprayVisuals.Disabled, UI.ParticleCount.Default);

    public IGenerator Business(string id) => Stage.GetGenerator(id)!;

    /// <summary>Ends the day, pays for it by the power that the player gathered, and begins the next one.</summary>
    public CurrencyAmount[] Ascend(double power = 0)
    {
        IStage ended = Stage;
        CurrencyAmount[] paid = [];
        Bus.SubscribeOnce<AscensionRewardsGrantedEvent>(granted => paid = granted.currencyRewardAmounts);
        Bus.SubscribeOnce<AscendAction>(_ =>
        {
            var grant = Bus.GetAction<GrantAscendRewardsAction>();
            grant.Load(ended, power);
            Bus.QueueAction(grant, ended);
        });
        Loader.Ascend();
        BeginStage();
        return paid;
    }

    /// <summary>Earns and claims what the day asks for, and begins the next one.</summary>
    public void FinishDay()
    {
        while (!Stage.CanAscend())
        {
            Give(Content.contentData.GameCurrencyId, 100);
            Stage.ClaimGoal(Stage.activeGoals.OfType<IGoal>().First());
        }
        Ascend();
    }

    /// <summary>The game is not to be used any more.</summary>
    public string Close()
    {
        Loader.CleanContent();
        VeltraneLoader.Instance.UnloadServices();
        return WriteSave();
    }

    private void BeginStage()
    {
        IStage stage = Loader.BuildStage();
        Container.Resolve<EntityStats>().Initialize(Container);
        Content.BeginStage(stage);
        Bus.QueueEvent(new LoadStageCompleteEvent { stage = stage });
    }
}

internal static class GameStart
{
    /// <summary>A game that lives by the host's frames, with the remote configuration at hand as after every boot.</summary>
    public static Game NewGame(this HeadlessHost host, AuthoredData data, string? save = null)
    {
        host.Await(PexilRemoteConfig.Instance.Initialize());
        return new Game(data, save);
    }
}
