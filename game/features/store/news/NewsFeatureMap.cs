/*
 * Runs a loop that fetches the news and brings up the town's button while a post is unread.
 * Initialize comes first: it resolves the service, reads the remote config once and starts the
 * loop, which OnDestroyed cancels. MayShow gates both the fetch and the display. The button's
 * state is mirrored in the service's IsNewsButtonOnMap, and setting HideNewsButtonOnMap there
 * makes OnFrame take the button down.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The town's button for the news: it asks the server now and then, and shows while a post is unread.</summary>
public class NewsFeatureMap : MapButton
{
    private NewsFeatureService? _newsFeatureService;
    private TimeSpan _newsFeatureUpdateInterval;
    private bool _isSwitchedOff, _forceShowMap;
    private CancellationTokenSource? _updateLoop;

    private bool MayShow =>
        !_isSwitchedOff && NewsFeatureSaveData.Instance is not null && _entityStats is { IsInEvent: false }
        && _entityStats.StageNumberForOffers() >= PexilRemoteConfig.Instance.NewsFeatureLevel;

    public void Initialize(DependencyContainer container)
    {
        if (!TryResolve(container) || !container.TryResolve(out _newsFeatureService)) return;
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        // At least one second, so that a configured 0 or negative value can't make the loop ask
        // the server without pause.
        _newsFeatureUpdateInterval = TimeSpan.FromSeconds(Math.Max(1, config.NewsFeatureUpdateInterval));
        _isSwitchedOff = config.NewsFeatureForceHideOnMap || config.NewsFeatureKillSwitch || !Start.Options.Offers;
        _forceShowMap = config.NewsFeatureForceShowOnMap;
        // The button of the day before is gone.
        HideButton("new town");
        StartUpdateNewsLoop();
    }

    public void StartUpdateNewsLoop()
    {
        // The field doubles as the sign that a loop is running: another call does nothing until
        // StopUpdateNewsLoop has cleared it.
        if (_updateLoop is null) UpdateNewsLoop((_updateLoop = new()).Token).DoNotAwait();
    }

    public void StopUpdateNewsLoop()
    {
        _updateLoop?.Cancel();
        _updateLoop = null;
    }

    public void ShowNewsFeature()
    {
        _screenManager.ShowModal<SettingsModal>(forceToTopOfQueue: false)?.OnNewsTabButton();
        HideButton("read");
    }

    public override void ShowButton(string source)
    {
        base.ShowButton(source);
        _newsFeatureService?.IsNewsButtonOnMap = true;
    }

    public override void HideButton(string source)
    {
        base.HideButton(source);
        // Both flags fall together. A request to hide that was left standing would take the button
        // down again in the first frame after it is next shown.
        if (_newsFeatureService is { } news) news.IsNewsButtonOnMap = news.HideNewsButtonOnMap = false;
    }

    protected override void OnPressed() => ShowNewsFeature();

    // Looked at here, because the loop sleeps for minutes.
    protected override void OnFrame()
    {
        if (_newsFeatureService is { HideNewsButtonOnMap: true, IsNewsButtonOnMap: true }) HideButton("asked to");
    }

    protected override void OnDestroyed() => StopUpdateNewsLoop();

    private async Task UpdateNewsLoop(CancellationToken stopped)
    {
        try
        {
            while (!stopped.IsCancellationRequested)
            {
                if (MayShow) await _newsFeatureService!.RefreshNewsDataAsync();
                // The town may have gone during the fetch, and its button must not be touched
                // then.
                if (stopped.IsCancellationRequested) return;
                ShowIfUnread();
                await Clock.Delay(_newsFeatureUpdateInterval, stopped);
            }
        }
        catch (Exception) when (stopped.IsCancellationRequested)
        {
            // The town is gone, and nobody waits for this any more.
        }
        catch (Exception failure)
        {
            Debug.LogException(new InvalidOperationException($"[News] NewsFeatureMap UpdateNewsLoop Exception: {failure}"));
            // Clears _updateLoop, without which a later StartUpdateNewsLoop would take the failed
            // loop for a running one.
            StopUpdateNewsLoop();
        }
    }

    private void ShowIfUnread()
    {
        // Asked again, because the conditions may have changed during the fetch. When the player
        // qualifies but nothing is unread or forced, the button keeps its state.
        if (!MayShow)
        {
            HideButton("not for this player");
        }
        else if (_forceShowMap || _newsFeatureService!.HasUnreadNews())
        {
            ShowButton("unread");
            (_screenManager.ActiveModal as SettingsModal)?.RefeshNewsAlertIcon();
        }
    }
}
