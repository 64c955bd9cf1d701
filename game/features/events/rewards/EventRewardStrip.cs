/*
 * Base of the strips that show an event's prizes. On start it passes the current event to the
 * subclass's SetEventRewards, which calls AddCard for each prize and may set
 * _nextMilestoneScrollLocation; without a current event the strip stays empty. OnFrame then eases
 * the scroll position towards its target until a drag or scroll event calls StopScroll.
 */
using System.Numerics;
using Core;
using Features.Cards;
using Veltrane;

namespace UI;

/// <summary>A row of an event's prizes that fills itself when it starts. It can glide to a place until the player takes hold of it.</summary>
public abstract class EventRewardStrip : Component
{
    private const float MiddleScrollLocation = 0.5f;
    private const float CloseEnough = 0.0005f;

    [Authored]
    private LayoutRect _eventRewardsParent = null!;

    [Authored]
    private ScrollView _scroll = null!;

    [Authored]
    private ScrollEvents _scrollEvents = null!;

    [Authored(Optional = true)]
    private bool _scrollToMiddle;

    [Authored(Optional = true)]
    private bool _scrollToNextMilestone;

    [Authored(Optional = true)]
    private Vector3 eventRewardScale = new(0.75f, 0.75f, 1);

    /// <summary>
    /// Normalised scroll target, read only when _scrollToNextMilestone is set. A subclass that
    /// leaves it alone makes the strip glide to 0.
    /// </summary>
    protected float _nextMilestoneScrollLocation;
    /// <summary>
    /// Nothing here turns it back on, so once the player has scrolled, the glide stays off even
    /// after the strip is disabled and enabled again.
    /// </summary>
    private bool _scrolling = true;

    protected static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    public void StopScroll() => _scrolling = false;

    protected abstract void SetEventRewards(IEventCalendarItem item);

    /// <summary>A currency that this version of the game doesn't know is left out.</summary>
    protected void AddCard(ICurrency? currency, bool unlocked, double amount)
    {
        if (currency is not null) Get<RewardCardSpawner>()!.SpawnRewardCard(currency, unlocked, amount, _eventRewardsParent, forceMainTheme: true);
    }

    protected override void OnEnabled()
    {
        // Both events end the glide; otherwise OnFrame would pull the strip back against the
        // player's hand.
        _scrollEvents.OnDragEvent += OnDragEvent;
        _scrollEvents.OnScrollEvent += OnDragEvent;
    }

    protected override void OnStarted()
    {
        Get<RewardCardSpawner>()!.SetScale(eventRewardScale);
        if (Services.Resolve<IEventCalendar>().CurrentEventCalendarItem is { } item) SetEventRewards(item);
    }

    protected override void OnFrame()
    {
        if (!_scrolling || !(_scrollToNextMilestone || _scrollToMiddle)) return;
        // The next milestone wins when both options are set.
        float way = (_scrollToNextMilestone ? _nextMilestoneScrollLocation : MiddleScrollLocation) - _scroll.HorizontalPosition;
        // Covers a fraction of the remaining way each frame, so it slows down near the target.
        // With elasticity 0.1 and a frame of 0.02 s the fraction is 0.02: a way of 0.5 moves by
        // 0.01. The clamp to 1 keeps a long frame from overshooting.
        if (MathF.Abs(way) > CloseEnough) _scroll.HorizontalPosition += way * Math.Clamp(_scroll.Elasticity * 10 * GameTime.Delta, 0, 1);
    }

    protected override void OnDisabled()
    {
        _scrollEvents.OnDragEvent -= OnDragEvent;
        _scrollEvents.OnScrollEvent -= OnDragEvent;
    }

    private void OnDragEvent(PointerInfo pointer) => StopScroll();
}
