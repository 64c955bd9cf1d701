namespace UI.Screens;

/// <summary>Will show on the main screen what an upgrade does to a business.</summary>
public class MainScreenUpgradeAnimation : Component
{
    public bool CurrentlyAnimating => false;
}
