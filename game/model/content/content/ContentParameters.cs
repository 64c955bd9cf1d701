/*
 * Carries the services, data and save record that the Content constructor copies into its fields.
 * All but tradeSet and collectorEntities have to be set by the caller.
 */
namespace Veltrane;

/// <summary>What a <see cref="Content"/> is made of.</summary>
public class ContentParameters
{
    public IContentData contentData { get; set; } = null!;

    public ContentSavedData contentSavedData { get; set; } = null!;

    public IActionManager actionManager { get; set; } = null!;

    public ContentInfo contentInfo { get; set; } = null!;

    public TradeSet? tradeSet { get; set; }

    public ICollectorEntity[] collectorEntities { get; set; } = [];

    public ITimerService timerService { get; set; } = null!;
}
