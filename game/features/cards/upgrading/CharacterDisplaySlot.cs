using Core;
using Veltrane;
using Vuxo.Utils;

namespace UI;

/// <summary>A place on a screen where one person is seen, once the player has their card.</summary>
public class CharacterDisplaySlot : Component
{
    /// <summary>The id of the person's card.</summary>
    [Authored]
    private string characterId = "";

    [Authored]
    private Picture characterImageDisplay = null!;

    [Authored]
    private AddressableImage characterReference = null!;

    private IActionManager _actionManager = null!;
    private IUpgradeableCurrency _currency = null!;

    protected override void OnCreated()
    {
        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        _actionManager = container.Resolve<IActionManager>();
        _currency = container.Resolve<ICurrencyManager>().GetCurrency<IUpgradeableCurrency>(characterId)!;
        // Loading switches the picture on, whoever is in it.
        characterReference.onLoadComplete += ShowIfObtained;
    }

    protected override void OnEnabled()
    {
        if (Node is LayoutRect) this.ListenWhileEnabled<CurrencyObtainedEvent>(_actionManager, _ => Refresh(), _currency);
        else Destroy();
    }

    protected override void OnStarted() => Refresh();

    private void Refresh()
    {
        characterReference.ShowSprite(_currency.GetVisuals()!.IconLarge);
        ShowIfObtained();
    }

    private void ShowIfObtained() => characterImageDisplay.Enabled = _currency.obtained;
}
