using Core;
using Veltrane;

namespace Features.GamePass;

/// <summary>The pieces of a pass reach each other through the one facade, and ask for it at each call: passes come and go.</summary>
internal static class Running
{
    public static GamePassFacade Facade => GamePassFacade.Instance ?? throw new InvalidOperationException("The season pass hasn't been started");

    public static IGamePassRunner Runner => Facade.GamePassRunner;

    public static IGamePass Pass => Runner.CurrentGamePass ?? throw new InvalidOperationException("No season pass is running");

    public static GamePassCompleteDataModel Template => Facade.DataManager.GetData().GetData<GamePassCompleteDataModel>();

    public static IGamePassAnalyticsController? Analytics => Facade.AnalyticsController;

    /// <summary>Until it completes, nothing may be kept that says that the pass has paid: the payment would be lost with the program.</summary>
    public static Task TownSave => Runner is GamePassRunner runner ? runner.TownSave : Task.CompletedTask;

    /// <summary>Whether the pass was begun without a saved state.</summary>
    public static bool IsInitialLaunch => Runner is GamePassRunner { IsGamePassInitialLaunch: true };

    /// <summary>The services of the game as it is now. They are replaced when the application starts anew; the pass is not.</summary>
    public static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    public static bool IsInEvent => Services.Resolve<EntityStats>().IsInEvent;

    public static void MarkChanged(bool critical = false) => Pass.SetGamePassStateChanged(critical);
}
