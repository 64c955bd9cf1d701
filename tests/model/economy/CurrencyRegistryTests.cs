/*
 * Exercises the registry that a Town keeps of its currencies: adding amounts with a maximum for
 * time skips, finding currencies by tag, rarity or reward kind, and reporting failed lookups.
 * Tests register currencies through AddCurrency, query town.Currencies and compare ids in order of
 * registration.
 */
using System.Numerics;
using Core;
using UI;
using Veltrane;

namespace Tests.Model.Economy;

public class CurrencyRegistryTests
{
    private const string TimeSkip = "shrd_currency_timeskip_1_hour";

    /// <summary>
    /// The maximum is 9: 7 and 5 make 12, so 9 are kept and 3 converted. A balance already above it
    /// is not cut down, and the excess is counted from 9, so 12 and 1 give 4.
    /// </summary>
    [Theory]
    [InlineData(7, 2, 9, 0)]
    [InlineData(7, 5, 9, 3)]
    [InlineData(12, 1, 12, 4)]
    public void Time_skips_above_the_maximum_are_converted(double held, double added, double kept, double excess)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        // The configuration must be ready before its currency id and conversion value are read.
        host.Await(config.Initialize());
        string converted = config.TimeSkipExcessCurrencyConversionCurrencyId;
        town.AddCurrency(TimeSkip);
        town.AddCurrency(converted);
        town.Give(TimeSkip, held);

        town.Currencies.AddCurrencyAmount(
            TimeSkip, added, "crate", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);

        Assert.Equal(kept, town.Currencies.GetCurrencyAmount(TimeSkip));
        // Only an excess brings up this button, and it is pressed before the converted amount is
        // checked.
        if (excess > 0) SceneObject.Find("GotIt")!.Get<Button>()!.Press();
        Assert.Equal(excess * config.TimeSkip1HourCurrencyConversionValue, town.Currencies.GetCurrencyAmount(converted));
    }

    [Fact]
    public void Currencies_are_found_by_tags_and_rarity_in_the_order_they_came()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var rare = new RarityData("rare", 1);
        town.AddCurrency(new { id = "a" }, rare, "blue");
        town.AddCurrency(new { id = "b" }, rare, "blue", "round");
        town.AddCurrency(new { id = "c" }, null, "round");
        // Registering the same id again must not list it twice.
        town.AddCurrency(new { id = "a" }, rare, "blue");

        Assert.Equal(["a", "b"], Ids(town.Currencies.GetAllCurrenciesOfTagOrRarity("rare")));
        // Rarity is matched like a tag, so b passes with its rarity "rare" and its tag "round".
        Assert.Equal(["b"], Ids(town.Currencies.GetAllCurrenciesWithTags(["rare", "round"], requiresAll: true)));
        Assert.Equal(["a", "b", "c"], Ids(town.Currencies.GetAllCurrenciesWithTags(["rare", "round"], requiresAll: false)));
    }

    [Fact]
    public void Only_the_season_pass_pays_collector_cards()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        const string card = nameof(CurrencyType.CardCollector);
        town.AddCurrency(new { id = "event" }, null, "shrd_event_reward_tag");
        town.AddCurrency(new { id = "pass", currencyType = card }, null, "shrd_gamepass_reward_tag");
        town.AddCurrency(
            new { id = "both", currencyType = card }, null, "shrd_event_reward_tag", "shrd_gamepass_reward_tag");

        Assert.Equal(["event"], Ids(town.Currencies.GetAllRewards()));
        // The flag lets in a collector card with the pass tag alone. The one that also bears the
        // event tag stays out either way.
        Assert.Equal(["event", "pass"], Ids(town.Currencies.GetAllRewards(includeGamePassRewards: true)));
    }

    [Fact]
    public void What_is_not_there_is_reported_and_changes_nothing()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // A silent lookup logs nothing, so no message is expected. The other calls each log one
        // error and fall back to 0, false or null.
        Assert.Null(town.Currencies.GetCurrency("gold", silentFailure: true));
        host.Expect("Currency id: gold not found");
        Assert.Equal(0, town.Currencies.GetCurrencyAmount("gold"));
        host.Expect("Currency id: gold not found");
        Assert.False(town.Currencies.TryAddCurrencyAmount(
            "gold", 1, "", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default));
        // Cash exists but is a plain Currency, so asking for an upgradeable one fails on the type.
        host.Expect("Cannot cast from source type: Currency to return type: IUpgradeableCurrency");
        Assert.Null(town.Currencies.GetCurrency<IUpgradeableCurrency>(Town.Cash));
    }

    private static string[] Ids(ICurrency[] currencies) => Array.ConvertAll(currencies, one => one.currencyData.id);
}
