using Core;
using Core.Analytics;
using Veltrane;

namespace UI.Modals;

/// <summary>A dialog that pays for a video or a ticket. It hears of all of them while it is open, whatever they were meant for.</summary>
public abstract class VideoOfferModal : Modal
{
    private readonly Subscriptions _subscriptions = new();

    protected EntityStats _entityStats = null!;
    protected IActionManager _actionManager = null!;

    /// <summary>Whether to tell the player that there are tickets to be had.</summary>
    protected bool LacksAdTickets => PexilRemoteConfig.Instance.EnableAdTickets && _entityStats.AdTicketsCurrencyAmount <= 0;

    public override void Initialize()
    {
        base.Initialize();
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _actionManager = DependencyContainer.Resolve<IActionManager>();
    }

    public override void Close()
    {
        _subscriptions.Clear();
        base.Close();
    }

    protected static void ReportAdOffer(string placementId) => AnalyticsMediator.Report(platform => platform.OnAdOffer(placementId));

    /// <summary>Listens until the dialog closes.</summary>
    protected void Subscribe<T>(Veltrane.EventHandler<T> listener, object? instance = null) where T : IEvent =>
        _subscriptions.Add(_actionManager, listener, instance);

    protected void OnVideoOrTicket(Action reward)
    {
        Subscribe<RewardedVideoWatchedEvent>(_ => reward());
        Subscribe<AdTicketConsumedEvent>(_ => reward());
    }

    protected override void OnDestroyed() => _subscriptions.Clear();
}
