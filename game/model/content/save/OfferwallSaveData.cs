using Veltrane;

namespace Core;

/// <summary>The offer-wall button on the map. Times are in seconds since 1970.</summary>
public class OfferwallSaveData
{
    public bool offerwallAlreadyShown;

    /// <summary>The player has pressed the button since it was last shown.</summary>
    public bool offerwallOnHideButtonClicked;
    public double offerwallLastShownTime;

    // Set by the server to override the rules for one player.
    public bool forceOfferwallShow;
    public bool forcePurchaser;
    public bool forceNonPurchaser;

    // What the rules last found.
    public bool isPurchaser;
    public double lastPurchaseTime;
    public int currentStage;
    public int purchaseCount;
    public bool isAnalyticsSent;
    public bool canShow;

    /// <summary>The main game's record, made on first use; null until the player's state is loaded.</summary>
    public static OfferwallSaveData? Instance =>
        PlayerSaveState.LoadedMainSave is { } save ? save.OfferwallSaveData ??= new OfferwallSaveData() : null;

    public void ClearData()
    {
        offerwallAlreadyShown = false;
        offerwallOnHideButtonClicked = false;
        offerwallLastShownTime = 0;
        forceOfferwallShow = false;
        forcePurchaser = false;
        forceNonPurchaser = false;
        isPurchaser = false;
        lastPurchaseTime = 0;
        currentStage = 0;
        purchaseCount = 0;
        isAnalyticsSent = false;
        canShow = false;
    }
}
