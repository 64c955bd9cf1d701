/*
 * Announces a crate that the player has been sent: it lists the rewards with UnopenedCrates, shows
 * the closed crate, and passes the same amounts on to a CoolerModal through the open button.
 */
using Veltrane;

namespace UI.Modals;

/// <summary>A crate has come by post, from the server. Its rewards are the player's already.</summary>
public class CoolerRewardModal : Modal
{
    private const int ParcelSlot = 6;

    [Authored]
    private Button openButton = null!;

    [Authored]
    private Picture coolerImage = null!;

    public override Button? PositiveButton => openButton;

    public void SetReward(IList<CurrencyAmount> rewards)
    {
        CurrencyAmount[] amounts = [.. rewards];
        UnopenedCrates.Instance.Add(this, amounts);
        // Null is allowed: the picture then gets no sprite, and CoolerModal starts its reveal
        // without a crate.
        CoolerVisualData? crate = VisualDataManager.Instance.GetCoolerVisualData(ParcelSlot);
        coolerImage.Sprite = crate?.ImageLargeClosed;
        CloseAfter(openButton, () => _screenManager.ShowModal<CoolerModal>(forceToTopOfQueue: false)?.Initialize(amounts, crate, "promo", ""));
    }
}
