/*
 * Checks that ActionLayer passes the model's events on to screens, once each and in order, until
 * Cleanup. The handlers write into one list, which is cleared between phases so that each check
 * sees its own events.
 */
using Core;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Shell;

public class ActionLayerTests
{
    [Fact]
    public void Screens_hear_of_the_model_until_the_game_is_cleaned_up()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        var layer = game.Container.Resolve<ActionLayer>();
        layer.Initialize(game.Container);
        // A second call must not subscribe again, or each line of the exact list below would come
        // twice.
        layer.Initialize(game.Container);
        List<string> heard = [];
        layer.OnCurrencyEvent += news => heard.Add(news.currency.currencyData.id);
        layer.OnSoftCurrencyEvent += _ => heard.Add("is cash");
        layer.OnUpgradeCurrencyEvent += _ => heard.Add("is soft");
        layer.OnHardCurrencyEvent += _ => heard.Add("is hard");
        layer.OnCurrencyUpgraded += card => heard.Add(card.currencyData.id + " upgraded");
        foreach (string id in new[] { "cash", "flour", "gems", "recipe" }) game.Give(id, 1);
        // The general event comes before the one for the kind of currency; the recipe raises just
        // the general one.
        Assert.Equal(["cash", "is cash", "flour", "is soft", "gems", "is hard", "recipe"], heard);

        heard.Clear();
        layer.OnGeneratorIncrementUnitAction += action => heard.Add($"{action.generator.generatorSavedData.generatorUnit} units");
        layer.OnScreenChanged += _ => heard.Add("screen");
        IGenerator bakery = game.Business("bakery");
        bakery.Buy();
        game.Give("cash", 1000);
        heard.Clear();
        // Buying gave the first unit, so this makes two.
        bakery.IncrementGeneratorUnit(1);
        Assert.Contains("2 units", heard);

        heard.Clear();
        layer.Cleanup();
        game.Give("cash", 1);
        bakery.IncrementGeneratorUnit(1);
        // Cleanup cuts the layer off from the model, but a handler added to the layer itself stays
        // and still hears a direct call.
        layer.OnScreenChanged!(default);
        Assert.Equal(["screen"], heard);
    }
}
