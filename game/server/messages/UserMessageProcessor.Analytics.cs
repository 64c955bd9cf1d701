/*
 * Collects analytics events in memory and posts them to the game server in batches.
 * LogVuxolyticEvent adds an event and starts a flush once the interval has passed; a change of
 * focus forces one. A flush empties the list into a batch, and Upload puts the batch back if
 * sending fails, so its events go out with a later flush.
 */
using Core;
using Veltrane;

namespace Server;

// The game's own stream of analytics events, which goes to the game server in batches.
public partial class UserMessageProcessor
{
    private const long FLUSH_AFTER_N_MS = 5000;

    private readonly List<VuxolyticEvent> _vuxolyticEvents = [];
    private long _vuxolyticEventsLastFlushedAt;
    private bool currentlyFlushing;

    public UserMessageProcessor() => App.Focused += OnFocusChanged;

    public void LogVuxolyticEvent(VuxolyticEvent evt)
    {
        _vuxolyticEvents.Add(evt);
        // No timer runs: only a new event checks the interval. With the last flush at 10000 ms, an
        // event at 15000 waits and one at 15001 starts a flush.
        if (_vuxolyticEventsLastFlushedAt + FLUSH_AFTER_N_MS < TimerUtil.NowMs) FlushVuxolyticEvents(force: false).DoNotAwait();
    }

    /// <param name="force">Also while another upload runs.</param>
    public async Task FlushVuxolyticEvents(bool force)
    {
        // The very first events come before the server's address is known.
        if ((currentlyFlushing && !force) || HTTPClient.ServerBaseURL == "") return;
        currentlyFlushing = true;
        try
        {
            if (_vuxolyticEvents.Count > 0) await Upload(TakeBatch());
        }
        finally
        {
            currentlyFlushing = false;
        }
    }

    private void OnFocusChanged(bool focus) => FlushVuxolyticEvents(force: true).DoNotAwait();

    private VuxolyticEvent[] TakeBatch()
    {
        // Set before the upload, so that after a failure too the interval must pass before an
        // event starts another flush.
        _vuxolyticEventsLastFlushedAt = TimerUtil.NowMs;
        VuxolyticEvent[] batch = [.. _vuxolyticEvents];
        _vuxolyticEvents.Clear();
        // Turns the time into an offset from this upload: an event at 12 s, sent at 15 s, gets -3.
        // The flag keeps a batch that was put back from being shifted twice.
        foreach (VuxolyticEvent evt in batch.Where(evt => !evt.RelativeTimeAdjusted))
            (evt.LocalRelativeTime, evt.RelativeTimeAdjusted) = (evt.LocalRelativeTime - GameTime.RealNow, true);
        return batch;
    }

    private async Task Upload(VuxolyticEvent[] batch)
    {
        var request = new HTTPRequest(
            "/api/analytics", "POST", new Dictionary<string, object?> { ["vuxolyticEvents"] = batch },
            new Dictionary<string, string> { ["Authorization"] = "Bearer " + GamePlatformSettings.Instance.AnalyticsUploadToken })
        {
            BeforeRetry = () =>
            {
                if (QuitGameListener.IsQuitting) throw new OperationCanceledException("The end of the program doesn't wait for analytics.");
            },
        };
        try
        {
            await HTTPClient.SendRequestAsync<UserMessageResponseData>(request, 3);
        }
        catch (Exception failure)
        {
            if (failure is not (HTTPRequestNetworkFailureException or OperationCanceledException)) Debug.LogException(failure);
            _vuxolyticEvents.AddRange(batch);
        }
    }
}
