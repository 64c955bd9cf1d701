/*
 * Fills one row of a leaderboard's prize list. Initialize colours the row and ties its scrolling
 * to the parent list; ShowLeaderboardRewards writes the ranks, sets the trophy, spawns a card
 * under rewardRoot for each prize, and then decides from the number of cards whether the scroll
 * buttons appear. ScrollLeft and ScrollRight both go through Scroll, which moves the row by one
 * step and updates which button can be pressed.
 */
using System.Numerics;
using Core.Services.EventLeaderboards;
using Features.Cards;
using Localization;
using Veltrane;

namespace UI;

/// <summary>One tier of an event's leaderboard: its ranks, its trophy and its prizes.</summary>
public class EventLeaderboardsRewardRankDisplay : Component
{
    /// <summary>
    /// Tolerance for the normalised position, so that a float that stops just short of 0 or 1 still
    /// counts as the end.
    /// </summary>
    private const float AtTheEnd = 0.001f;

    [Authored]
    private Label title = null!;

    [Authored]
    private Picture rewardIcon = null!;

    [Authored]
    private LayoutRect rewardRoot = null!;

    [Authored]
    private ScrollRectProxy scrollRect = null!;

    /// <summary>
    /// A share of the whole scroll range, not a number of cards: at 0.1, ten presses cross the row.
    /// </summary>
    [Authored(Optional = true)]
    private float scrollStep = 0.1f;

    [Authored]
    private Button scrollButtonLeft = null!;

    [Authored]
    private Button scrollButtonRight = null!;

    [Authored(Optional = true)]
    private Vector3 cardScale = Vector3.One;

    [Authored]
    private Picture cardBackground = null!;

    [Authored]
    private Picture headerLabel = null!;

    /// <summary>So many cards fit without scrolling.</summary>
    [Authored(Optional = true)]
    private int visibleItems;

    /// <param name="parentScrollRect">The list that the row stands in, which gets its drags.</param>
    /// <param name="overrideColor">For the ground behind the cards, in place of the header's colour.</param>
    public void Initialize(ScrollView? parentScrollRect, Color headerColor, Color? overrideColor = null)
    {
        scrollRect.parentScrollRect = parentScrollRect;
        headerLabel.Color = headerColor;
        cardBackground.Color = overrideColor ?? headerColor;
    }

    public void ShowLeaderboardRewards(EventLeaderboardReward tier, IEventCalendarItem item)
    {
        // A tier with equal bounds shows one number: 1 and 1 give "1", while 4 and 10 give "4-10".
        string ranks = tier.absoluteMinRank == tier.absoluteMaxRank ? $"{tier.absoluteMaxRank}" : $"{tier.absoluteMinRank}-{tier.absoluteMaxRank}";
        title.Text = $"{Translator.Phrase("leaderboardrewards_rank")} {ranks}";
        rewardIcon.Sprite = VisualDataManager.Instance.GetEventLeaderboardRewardRank(tier.rewardVisual ?? "");

        RewardCardSpawner spawner = Get<RewardCardSpawner>()!;
        spawner.SetScale(cardScale);
        foreach (EventLeaderboardCurrencyAmount reward in tier.rewards)
        {
            // A currency that can't be resolved gets no card, and so doesn't count towards
            // scrolling below.
            if (item.EventSettings.GetLeaderboardRewardCurrency(reward.currencyId) is { } currency)
                spawner.SpawnRewardCard(currency, unlocked: true, reward.currencyAmount, rewardRoot, forceMainTheme: true);
        }
        // Has to follow the spawning, since it counts the children of rewardRoot. With
        // visibleItems at 4, four cards hide the buttons and five show them.
        bool scrolls = rewardRoot.ChildCount > visibleItems;
        scrollButtonLeft.Object.SetActive(scrolls);
        scrollButtonRight.Object.SetActive(scrolls);
    }

    public void ScrollLeft() => Scroll(-scrollStep);

    public void ScrollRight() => Scroll(scrollStep);

    private void Scroll(float step)
    {
        float position = scrollRect.HorizontalPosition = Math.Clamp(scrollRect.HorizontalPosition + step, 0, 1);
        // A step to the right re-enables the left button and the other way round; only the button
        // for the direction just taken depends on the position. From 0.95 a step of 0.1 is clamped
        // to 1, so right goes off and left stays on.
        scrollButtonLeft.Interactable = step > 0 || position >= AtTheEnd;
        scrollButtonRight.Interactable = step < 0 || 1 - position >= AtTheEnd;
    }
}
