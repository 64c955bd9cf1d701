/*
 * Plays 500 randomly chosen deeds and looks for broken rules after each one. Play starts a game,
 * draws a deed, steps the host and then checks that the action queue is empty and no balance is
 * negative. The helper methods are the deeds, and they act on the game in _game. Reopen replaces
 * that game by one loaded from its save, so a deed must read the field when it runs and not keep
 * an object from before.
 */
using System.Numerics;
using Veltrane;

namespace Tests.Model.Content;

/// <summary>Whatever a player does, and in whichever order: no error is reported and nothing gained is lost.</summary>
public class RandomPlayerTests
{
    /// <summary>
    /// Used for one run only, as Play disposes it at its end; xUnit creates a new instance of the
    /// class for each test.
    /// </summary>
    private readonly GameHost _host = new();
    /// <summary>
    /// The fixed seed makes a failing run repeatable. Deeds draw from it as well, so adding or
    /// reordering one changes all that follows.
    /// </summary>
    private readonly Random _random = new(1);
    private Game _game = null!;
    private ContentInfo _main = null!;

    [Fact]
    public void Anything_can_be_done_in_Brindlewick() => Play(AuthoredData.Game, GameSettings.Instance.defaultContentInfo);

    [Fact]
    public void Anything_can_be_done_in_the_village_and_at_its_fair() => Play(Village.Data, Village.Main, Village.FairInfo);

    private void Play(AuthoredData data, ContentInfo main, ContentInfo? eventContent = null)
    {
        using GameHost host = _host;
        _main = main;
        _game = host.NewGame(data).Play(main);
        // A deed listed twice is drawn twice as often.
        Action[] deeds =
        [
            () => Business().Buy(), () => Business().Buy(), () => Business().Automate(), AddCustomers, AddCustomers,
            () => Business().Collect(Vector2.Zero, SprayVisuals.Enabled, 1), CollectFromCollectors,
            ClaimGoals, UpgradeCards, Gain, Gain, Ascend,
            () => host.Run(seconds: _random.Next(20)),
            () => _game.Bus.QueueEvent(new TimeSkipEvent { TimeSkipped = _random.Next(90_000) }),
            () => _game.Container.Resolve<TradeService>().RejectCurrentTrade(),
            LeaveForAWhile, () => Reopen(data),
            () => _game.Play(eventContent is not null && _random.Next(2) == 0 ? eventContent : main),
        ];
        for (int i = 0; i < 500; i++)
        {
            deeds[_random.Next(deeds.Length)]();
            // The step comes before the checks, so that actions queued by the deed have had their
            // turn.
            host.Step();
            Assert.True(_game.Bus.isActionQueueEmpty);
            Assert.All(_game.Currencies.GetAllCurrencies(), currency => Assert.True(currency.Get() >= 0));
        }
    }

    private IGenerator Business() => _game.Stage.generators[_random.Next(_game.Stage.generators.Length)];

    private void AddCustomers()
    {
        IGenerator business = Business();
        // Customers can only be added to a business that has been bought. The count below may be
        // zero when nothing is affordable.
        if (!business.generatorSavedData.isPurchased) return;
        int count = _game.Formulas.GetMaxAffordableUnits(business, true, maxCap: 30, null, debug: false);
        if (count > 0) business.IncrementGeneratorUnit(count);
    }

    private void CollectFromCollectors()
    {
        foreach (ICollectorEntity collector in _game.Container.Resolve<ICollectorManager>().GetCollectors()) collector.Collect(1);
    }

    private void ClaimGoals()
    {
        // The goals are copied first, so that a claim which changes the active goals cannot
        // disturb the loop.
        foreach (IGoal goal in _game.Stage.activeGoals.OfType<IGoal>().ToArray()) _game.Stage.ClaimGoal(goal);
    }

    private void UpgradeCards()
    {
        foreach (IUpgradeableCurrency card in _game.Currencies.GetAllCurrencies().OfType<IUpgradeableCurrency>())
            card.Upgrade(_game.Content, null!, 0);
    }

    private void Gain()
    {
        ICurrency[] currencies = _game.Currencies.GetAllCurrencies();
        ICurrency currency = currencies[_random.Next(currencies.Length)];
        bool isCash = currency.currencyData.id == _game.Content.contentData.GameCurrencyId;
        // Cash is given in powers of ten from 1 to 100,000,000, so that cheap and costly things
        // come within reach. Other currencies get 1 to 19.
        _game.Give(currency.currencyData.id, isCash ? Math.Pow(10, _random.Next(9)) : _random.Next(1, 20));
    }

    private void Ascend()
    {
        // An event has no ascension here, even if the stage would allow it.
        if (_game.Stage.CanAscend() && _game.Content is not IEventContent) _game.Ascend(power: _random.Next(3));
    }

    private void LeaveForAWhile()
    {
        // The clock moves between pause and return, so the game sees an absence of up to 1999
        // minutes, more than a day.
        _game.Offline.OnApplicationPaused(true);
        _host.Clock.Advance(TimeSpan.FromMinutes(_random.Next(2000)));
        _game.Offline.OnApplicationPaused(false);
    }

    private void Reopen(AuthoredData data)
    {
        // The balances are noted before closing. After the time away each may have grown but not
        // shrunk; a currency that was not there before counts from zero.
        Dictionary<string, double> held = _game.Currencies.GetAllCurrencies().ToDictionary(one => one.currencyData.id, one => one.Get());
        string save = _game.Close();
        _host.Clock.Advance(TimeSpan.FromMinutes(_random.Next(2000)));
        _game = _host.NewGame(data, save).Play(_main);
        Assert.All(_game.Currencies.GetAllCurrencies(), currency =>
            Assert.True(currency.Get() >= held.GetValueOrDefault(currency.currencyData.id)));
    }
}
