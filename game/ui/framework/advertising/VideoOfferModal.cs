using Core;
using Core.Analytics;
using Services.Advertising;
using Veltrane;

namespace UI.Modals;

/// <summary>
/// A dialog that pays for a video or a ticket. It hears of all of them from its creation on, also while another dialog is in
/// front, and pays only for its own.
/// </summary>
public abstract class VideoOfferModal : Modal
{
    protected EntityStats _entityStats = null!;
    protected IActionManager _actionManager = null!;
    private IAdvertisingManager? _advertisingManager;
    private int _frameOfShowing;
    private bool _isFilmFromHere;

    /// <summary>Whether to tell the player that there are tickets to be had.</summary>
    protected bool LacksAdTickets => PexilRemoteConfig.Instance.EnableAdTickets && _entityStats.AdTicketsCurrencyAmount <= 0;

    /// <summary>Whether the player has this dialog in view. One that was only brought up by what they just did isn't meant.</summary>
    private bool IsInView => ActiveAndEnabled && _frameOfShowing != GameTime.Frame;

    public override void Initialize()
    {
        base.Initialize();
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _actionManager = DependencyContainer.Resolve<IActionManager>();
        _advertisingManager = DependencyContainer.TryResolveNullable<IAdvertisingManager>();
        this.Listen<RewardedVideoOpenedEvent>(_actionManager, _ => _isFilmFromHere = IsInView);
    }

    protected static void ReportAdOffer(string placementId) => AnalyticsMediator.Report(platform => platform.OnAdOffer(placementId));

    protected void OnVideoOrTicket(Action reward)
    {
        OnVideo(reward);
        OnTicket(reward);
    }

    /// <summary>A message may cover the dialog while its video plays. One that is paid for without having played comes from the dialog in view.</summary>
    protected void OnVideo(Action reward) => this.Listen<RewardedVideoWatchedEvent>(_actionManager, _ =>
    {
        if (_advertisingManager is { IsAdPlaying: true } ? _isFilmFromHere : IsInView) reward();
    });

    protected void OnTicket(Action reward) => this.Listen<AdTicketConsumedEvent>(_actionManager, _ =>
    {
        if (IsInView) reward();
    });

    protected override void OnEnabled()
    {
        _frameOfShowing = GameTime.Frame;
        base.OnEnabled();
    }
}
