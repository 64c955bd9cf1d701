using Veltrane;

namespace UI.Screens;

/// <summary>Will show in the town what an upgrade does to each business.</summary>
[Unfinished("the animation")]
public class MainScreenUpgradeAnimation : Component
{
    public bool CurrentlyAnimating => false;

    public void Initialize(MainScreen mainScreen, DependencyContainer container)
    {
    }

    public void ShowAnimation(IUpgradeableCurrency card)
    {
    }
}
