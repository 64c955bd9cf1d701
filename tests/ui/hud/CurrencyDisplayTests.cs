/*
 * Checks how the coin counter in the header follows the real balance. Earning changes the balance
 * at once, but the counter waits until the icons of the effect have landed, while spending and
 * silent earning show immediately. With ManuallyCalled the effect waits for an event, which Spray
 * sends. The tests move time on through the host and read the counter as text.
 */
using UI;
using Veltrane;

namespace Tests.Ui.Hud;

public sealed class CurrencyDisplayTests : IDisposable
{
    private readonly Bars _bars = new();

    /// <summary>
    /// The expected sums below start from these 100 coins.
    /// </summary>
    public CurrencyDisplayTests() => _bars.Game.Currencies.SetCurrencyAmount(_bars.Coins, 100, "test");

    public void Dispose() => _bars.Dispose();

    [Fact]
    public void What_is_spent_or_earned_in_silence_is_shown_at_once()
    {
        Assert.Equal("100", _bars.ShownCoins);
        _bars.Game.Currencies.RemoveCurrencyAmount(_bars.Coins, 30, "test");
        Assert.Equal("70", _bars.ShownCoins);
        // The balance is now 75.4, and the counter shows whole coins only.
        _bars.Earn(5.4, SprayVisuals.Disabled);
        Assert.Equal("75", _bars.ShownCoins);
    }

    [Fact]
    public void What_is_earned_flies_in_and_is_counted_up()
    {
        _bars.Earn(200);
        Assert.Equal("100", _bars.ShownCoins);
        List<double> shown = [];
        // The condition also records the counter each time it is asked, and stops at 300 or when
        // the time is up.
        _bars.Host.RunUntil(() =>
        {
            shown.Add(double.Parse(_bars.ShownCoins));
            return shown[^1] == 300;
        }, TimeSpan.FromSeconds(CurrencyDisplay.SPRAY_ANIMATION_TIMEOUT));
        // A list equal to its sorted self never went down. The count of distinct values then shows
        // that the sum arrived in several steps and not in one jump.
        Assert.Equal(shown.Order(), shown);
        Assert.Equal(300, shown[^1]);
        Assert.InRange(shown.Distinct().Count(), 4, 11);
    }

    [Fact]
    public void More_than_the_player_has_is_never_shown()
    {
        _bars.Earn(200);
        _bars.Game.Currencies.RemoveCurrencyAmount(_bars.Coins, 290, "test");
        // The balance is 100 + 200 - 290 = 10. The 200 are still in flight, so without them the
        // counter would fall below zero, and it stops at 0. It may then rise to 10 but not beyond.
        Assert.Equal("0", _bars.ShownCoins);
        for (int i = 0; i < 120; i++)
        {
            _bars.Host.Step();
            Assert.InRange(double.Parse(_bars.ShownCoins), 0, 10);
        }
        Assert.Equal("10", _bars.ShownCoins);
    }

    /// <summary>
    /// The event must name the same source and nearly the same amount as the earning. A difference
    /// of 0.05 still matches, while 0.2 does not and leaves the 500 coins waiting.
    /// </summary>
    [Theory]
    [InlineData(500.05, "600")]
    [InlineData(500.2, "100")]
    public void An_announced_effect_is_known_by_its_amount(double amount, string shown)
    {
        _bars.Earn(500, SprayVisuals.ManuallyCalled, "goal");
        _bars.Host.Run(4);
        Assert.Equal("100", _bars.ShownCoins);
        Spray("goal", amount);
        _bars.Host.Run(4);
        Assert.Equal(shown, _bars.ShownCoins);
    }

    [Fact]
    public void An_effect_that_never_comes_is_not_waited_for_forever()
    {
        _bars.Earn(500, SprayVisuals.ManuallyCalled, "goal");
        // The wait ends between 29.5 and 30.5 seconds, and the coins are then shown without an
        // effect. An event that comes after that must not count them again, which would give 1100.
        _bars.Host.Run(29.5);
        Assert.Equal("100", _bars.ShownCoins);
        _bars.Host.Run(1);
        Assert.Equal("600", _bars.ShownCoins);
        Spray("goal", 500);
        _bars.Host.Run(4);
        Assert.Equal("600", _bars.ShownCoins);
    }

    [Fact]
    public void Some_collectors_let_their_icons_fly_later()
    {
        // This source delays the effect: nothing has landed after 2.5 seconds, but all of it has
        // after 3.5.
        _bars.Earn(50, source: "mg01_collector06_entity");
        _bars.Host.Run(2.5);
        Assert.Equal("100", _bars.ShownCoins);
        _bars.Host.Run(1);
        Assert.Equal("150", _bars.ShownCoins);
    }

    [Fact]
    public void An_effect_without_a_source_is_an_error()
    {
        _bars.Host.Expect("No source was provided for manual mg01_currency_game currency call!");
        Spray("", 5);
    }

    /// <summary>
    /// Less than one coin gives no icon, and 2.5 coins give two even with Large. Huge amounts stay
    /// drawable: 1e30 gets 53 icons where 60 gets 33.
    /// </summary>
    [Theory]
    [InlineData(0.4, ParticleCount.Default, 0)]
    [InlineData(2.5, ParticleCount.Large, 2)]
    [InlineData(100, ParticleCount.Default, 13)]
    [InlineData(6, ParticleCount.RelativeToBalance, 4)]
    [InlineData(60, ParticleCount.SimpleDynamic, 33)]
    [InlineData(1e30, ParticleCount.SimpleDynamic, 53)]
    [InlineData(60, ParticleCount.Medium, 20)]
    public void The_more_is_earned_the_more_icons_fly(double amount, ParticleCount method, int icons) =>
        Assert.Equal(icons, new CurrencySprayDisplay().CalculateParticleCount(_bars.Game.Currencies.GetCurrency(_bars.Coins)!, amount, method));

    /// <summary>
    /// Changes no balance itself. It announces the effect for coins that Earn has already added, so
    /// source and amount have to repeat those of that call.
    /// </summary>
    private void Spray(string source, double amount)
    {
        var sprayed = _bars.Game.Bus.GetEvent<CurrencyManuallySprayedEvent>();
        sprayed.currency = _bars.Game.Currencies.GetCurrency(_bars.Coins)!;
        sprayed.source = source;
        sprayed.difference = amount;
        _bars.Game.Bus.QueueEvent(sprayed);
    }
}
