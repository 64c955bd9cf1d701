using System.Numerics;
using Core;
using Core.Services.EventLeaderboards;
using Localization;
using Veltrane;
using static Core.Services.EventLeaderboards.EventLeaderboardsManager;

namespace UI;

/// <summary>Fills the rows of an event's leaderboard, wherever they are shown.</summary>
/// <param name="youColor">For the player's own rows.</param>
public sealed class LeaderboardRowPainter(DependencyContainer services, Color youColor)
{
    // The name stands in the middle of the row, or above the player's number.
    private const float NameAlone = 2;
    private const float NameAboveNumber = 18;

    private readonly EventLeaderboardsManager _leaderboards = services.Resolve<EventLeaderboardsManager>();
    private readonly string _currencySprite = SpriteTag.Of(CurrencySpriteOf(services));
    private readonly Color _plainColor = PreviewOf(services)?.ColorTheme.backgroundColor ?? youColor;

    /// <param name="tier">Its place among the tiers that have places, from 0.</param>
    public static string GetRankTierBadgeName(int tier) =>
        "General_Sprites_Elements_RankBadge_" + tier switch { 0 => "Gold", 1 => "Silver", 2 => "Bronze", _ => "Grey" };

    /// <summary>The event's own colour for all tiers beyond the best.</summary>
    public Color ColorOfTier(int tier) => tier >= 0 && tier < _leaderboards.leaderboardRankColors.Length ? _leaderboards.leaderboardRankColors[tier] : _plainColor;

    /// <param name="namesPlayer">Whether the player's own entry shows the name, in place of "you".</param>
    public void Fill(EventLeaderboardEntryDisplay row, LeaderboardEntry entry, bool namesPlayer)
    {
        VisualDataManager looks = VisualDataManager.Instance;
        row.RankNumber.Text = entry.Rank.ToString();
        row.PlayerName.Literal = row.PlayerNumber.Literal = true;
        row.PlayerName.Text = entry.You && !namesPlayer ? Translator.Phrase("leaderboard_you_label") : entry.Name ?? "";
        row.PlayerName.Rect.AnchoredPosition = new Vector2(row.PlayerName.Rect.AnchoredPosition.X, entry.You ? NameAlone : NameAboveNumber);
        row.PlayerNumber.Text = entry.You ? "" : $"({entry.TempPlayerID})";
        row.Score.Text = _currencySprite + Translator.AbbreviateNumberShort(Math.Floor(entry.ProjectedCurrency), 60);
        row.Score.Color = looks.GetHeaderVisualData().GameCurrencyColor;
        if (_leaderboards.GetRankTier(entry) is not { } tier) return;

        row.EntryBackground.Color = entry.You ? youColor : ColorOfTier(tier);
        row.RankNumberBackground.Sprite = looks.GetEventLeaderboardRewardBadge(GetRankTierBadgeName(tier));
        row.RewardIcon.Object.SetActive(entry.Reward is not null);
        if (entry.Reward is { } reward) row.RewardIcon.Sprite = looks.GetEventLeaderboardRewardRank(reward.rewardVisual ?? "");
    }

    /// <summary>In town it is the event being claimed, also when the server has told of the next one by now.</summary>
    private static EventPreviewVisualData? PreviewOf(DependencyContainer services)
    {
        var calendar = services.Resolve<IEventCalendar>();
        return (services.Resolve<EntityStats>().IsInEvent ? calendar.CurrentEventCalendarItem : calendar.CompletedEventCalendarItem)?.Preview();
    }

    /// <summary>The scores are in the event's money, of which the town knows only through the preview.</summary>
    private static string? CurrencySpriteOf(DependencyContainer services) =>
        PreviewOf(services)?.inlineSpriteAssets?.FirstOrDefault(set => set.name == "Icon_DollarStack")?.sprites[0].Name
            ?? services.Resolve<EntityStats>().GameCurrency?.GetVisuals()?.SpriteAsset;
}
