/*
 * Holds a template's list of promotions, with their texts, images, plot point names and tier
 * numbers, as plain data without logic.
 */
namespace Features.GamePass;

/// <summary>Comes with a template; the game doesn't read it.</summary>
public class GamePassPromotionsData
{
    /// <summary>
    /// Null unless it is set; the empty template sets an empty list instead.
    /// </summary>
    public List<GamePassPromotion>? SeasonPassPromotions { get; set; }
}

/// <summary>
/// Texts stay null and tier numbers stay 0 unless they are set.
/// </summary>
public class GamePassPromotion
{
    public string? BackgroundImage { get; set; }
    public string? BackgroundDescription { get; set; }
    public string? PurchaseReminders { get; set; }
    public string? ExclusiveRewardImage { get; set; }
    public string? ExclusiveRewardDescription { get; set; }
    public string? PlotPointName { get; set; }
    public string? DescriptionText { get; set; }
    public string? PurchaseReminderDescription { get; set; }
    public string? MilestonePlotPointName { get; set; }
    public string? MilestonePlotPointName20 { get; set; }
    public int Tier { get; set; }
    public int MilestoneTier { get; set; }
    public int MilestoneTier20 { get; set; }
}
