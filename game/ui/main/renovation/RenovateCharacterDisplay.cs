using Veltrane;
using Vuxo.Utils;

namespace UI;

/// <summary>Somebody who works in a business, or the place that is kept for them.</summary>
public class RenovateCharacterDisplay : Component
{
    [Authored]
    private Picture _unlockedDisplay = null!;

    [Authored]
    private AddressableImage _unlockedAddressableImage = null!;

    [Authored]
    private SceneObject _lockedDisplay = null!;

    public void Initialize(IUpgradeableCurrency currency)
    {
        _lockedDisplay.SetActive(false);
        _unlockedDisplay.Object.SetActive(true);
        _unlockedAddressableImage.ShowSprite(currency.GetVisuals()!.IconLarge);
    }

    public void ShowLocked()
    {
        _lockedDisplay.SetActive(true);
        _unlockedDisplay.Object.SetActive(false);
    }
}
