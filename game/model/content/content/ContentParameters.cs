namespace Veltrane;

/// <summary>What a <see cref="Content"/> is made of.</summary>
public class ContentParameters
{
    public required IContentData contentData { get; set; }

    public required ContentSavedData contentSavedData { get; set; }

    public required IActionManager actionManager { get; set; }

    public required ContentInfo contentInfo { get; set; }

    public TradeSet? tradeSet { get; set; }

    public ICollectorEntity[] collectorEntities { get; set; } = [];

    public required ITimerService timerService { get; set; }
}
