using Tests.Tutorials;
using Veltrane;

namespace Tests.Tools;

/// <summary>Makes a data folder for the real program: a town in the middle of a day, with every shop at work and nothing left to be told.</summary>
internal static class SaveProgram
{
    private const string Usage = "save DAY FOLDER: makes a new data folder in which that day is in full swing, to be played with --data";
    private const int Customers = 200;

    // Time enough for what is played here.
    private static readonly TimeSpan Lead = TimeSpan.FromMinutes(4);

    public static bool Run(string[] arguments)
    {
        if (arguments is [var number, var folder] && int.TryParse(number, out int day) && day > 0 && !Path.Exists(folder))
        {
            Make(day, folder);
            return true;
        }
        Console.Error.WriteLine(Usage);
        return false;
    }

    /// <param name="at">When the game is left; now otherwise.</param>
    /// <param name="play">What else has happened on that day, within a minute or two.</param>
    public static void Make(int day, string folder, DateTimeOffset? at = null, Action<WholeGame>? play = null)
    {
        DateTimeOffset Present() => at ?? TimeProvider.System.GetUtcNow();
        using var game = new WholeGame(day, tutorials: true, offers: true, at: Present() - Lead, prepare: SkipIntroductions);
        ClearTheView(game);
        OpenEveryShop(game);
        ClearTheView(game);
        play?.Invoke(game);
        // Some dialogs come only at a later start.
        game.Restart();
        ClearTheView(game);
        // Up to the present: a start within the next minute goes straight to the town, without a report of the time away.
        while (game.Host.Clock.GetUtcNow() < Present()) game.Host.Run(1);
        game.Restart(prepare: () => Copy(game.Host.Options.DataFolder, folder));
    }

    private static void SkipIntroductions()
    {
        var save = PlayerSaveState.Instance.Root;
        save.MainSave.EventIntroShown = save.SharedSave.GamePassMapIntroSeen = save.SharedSave.GamePassIntroSeen = true;
        save.SharedSave.CollectionsSaveData.HasSeenCollectionsIntro = true;
    }

    public static void OpenEveryShop(WholeGame game)
    {
        string coins = game.Stats.GameCurrencyId!;
        game.Give(coins, 1e200);
        foreach (IGenerator shop in game.Stats.StageGenerators)
        {
            TrainKeepers(game, shop);
            shop.Buy();
            game.Host.Step();
            shop.IncrementGeneratorUnit(Customers);
            shop.Automate();
            game.Host.Step();
            Assert.True(shop.IsAutomated(), $"{shop.generatorData.id} doesn't run by itself");
        }
        // Beside such a sum no earnings would show.
        game.Get<ICurrencyManager>().RemoveCurrencyAmount(coins, game.Amount(coins), "test");
    }

    private static void TrainKeepers(WholeGame game, IGenerator shop)
    {
        var keepers = shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements
            .Select(need => game.Get<ICurrencyManager>().GetCurrency<IUpgradeableCurrency>(need.upgradeableCurrencyId)!).ToList();
        while (!shop.CanAffordAutomationCards() && keepers.Where(card => !card.isMaxLevel).MinBy(card => card.currentLevel) is { } keeper)
        {
            foreach (UpgradeRequirement price in keeper.GetLevelUpgradeData(keeper.currentLevel)!.upgradeRequirements)
                game.Give(price.requirementId, price.requiredAmount);
            keeper.Upgrade(game.Get<IContent>(), game.Get<ISharedContent>(), 0);
            game.Host.Step();
        }
    }

    private static void ClearTheView(WholeGame game)
    {
        for (int quietSeconds = 0; quietSeconds < 12; quietSeconds++)
        {
            game.Host.Run(1);
            if (!game.Tutorials.isPlaying && game.Screens.ActiveModal is null) continue;
            game.SkipTutorials();
            game.Screens.ActiveModal?.Close();
            quietSeconds = 0;
        }
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from).Where(file => Path.GetFileName(file) != "in-use")) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (string folder in Directory.GetDirectories(from)) Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }
}
