using UI.Screens;
using Veltrane;

namespace Core;

// The ways out of the dialogs about cards.
public partial class ScreenManager
{
    /// <summary>Goes to the town, and shows there what the card's level does. False, and all stays as it is, when nothing of that could be seen now.</summary>
    public bool ShowUpgradeInTown(IUpgradeableCurrency card)
    {
        if (_mainScreen?.UpgradeAnimation.CanShow(card) != true) return false;
        CurrentScreen = GameScreen.Type.MainScreen;
        _mainScreen.PlayUpgradeAnimation(card);
        return true;
    }

    /// <summary>Whether header and footer are drawn. They go on working either way.</summary>
    public void SetBarsVisible(bool visible)
    {
        HeaderScreen?.Canvas?.Enabled = visible;
        FooterScreen?.Canvas?.Enabled = visible;
    }
}
