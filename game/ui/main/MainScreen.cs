using Veltrane;

namespace UI.Screens;

/// <summary>The town with its businesses. So far it is only a view.</summary>
public class MainScreen : GameScreen
{
    [Authored(Optional = true)]
    public MainScreenUpgradeAnimation? _upgradeAnimations;

    /// <summary>Called at every load of a stage.</summary>
    public Task InitializeAsync(DependencyContainer container) => Task.CompletedTask;
}
