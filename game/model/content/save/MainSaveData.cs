namespace Veltrane;

public class MainSaveData : BaseSaveData
{
    public ContentSavedData ContentSavedData = new();

    /// <summary>The one top-up of premium currency for a player stuck on a goal has been paid.</summary>
    public bool StuckGoalCurrencyUsed;

    /// <summary>Icons whose promotion has been introduced in the main game.</summary>
    public List<PromotionData.IconOptions> CompletedMainPromoTypes = [];

    /// <summary>The same for events; emptied with the event branch.</summary>
    public List<PromotionData.IconOptions> CompletedEventPromoTypes = [];

    public override void Cleanup()
    {
        ContentSavedData = null!;
        StuckGoalCurrencyUsed = false;
        base.Cleanup();
    }
}
