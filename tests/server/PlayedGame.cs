using Core;
using Server;
using Veltrane;

namespace Tests.Server;

/// <summary>One run of the whole game on a device, from its first scene to its end. All shops of the day run by themselves.</summary>
internal sealed class PlayedGame
{
    public PlayedGame(Device device)
    {
        Host = device.Start();
        Start.Game(Host, new StartOptions { Tutorials = false });
        Assert.True(Host.RunUntil(() => PexilLoader.Instance.IsLoaded));
        foreach (IGenerator shop in Shops)
        {
            if (shop.IsAutomated()) continue;
            Give(shop.generatorBalanceData.buyCurrencyId, 1e12);
            shop.Buy();
            Give(shop.generatorBalanceData.automateCurrencyId, 1e12);
            shop.Automate();
        }
        Host.Await(UserService.Instance.SaveUserToServer());
    }

    public GameHost Host { get; }

    public static IGenerator[] Shops => PexilLoader.Instance.CurrentStage!.generators;

    public static double Cash => Currencies.GetCurrencyAmount(Shops[0].generatorBalanceData.payoutCurrencyId);

    private static ICurrencyManager Currencies => PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>();

    /// <summary>Only what the test asks for is saved from here on.</summary>
    public void StopSaving()
    {
        Host.Run(seconds: 1);
        SceneObject.FindAny<Main>()!.Enabled = false;
    }

    public void Close() => Host.Dispose();

    /// <summary>Ends the program without its last save.</summary>
    public void Kill() => Host.Kill();

    private static void Give(string currencyId, double amount) =>
        Currencies.AddCurrencyAmount(currencyId, amount, "test", default, SprayVisuals.Disabled, UI.ParticleCount.Default);
}
