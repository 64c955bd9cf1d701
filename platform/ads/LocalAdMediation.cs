/*
 * Plays the part of an ad service with adverts from a local file. Starting, loading and showing
 * each wait for Answer first, which turns an exception into an AdError, and then tell their
 * outcome through events. CreateRewardedAd gives out ads that hold one Film each: Load fills an
 * empty one through NextFilm, and Show uses it up on the sheet. The parsed file and the load
 * counter belong to the service, so its ads take turns through one list.
 */
using System.Text.Json.Nodes;
using Platform.Sheets;

namespace Platform.Ads;

/// <summary>Advertises the town's own shops on the sheet, one after the other, as <c>adverts.json</c> has them.</summary>
/// <param name="surroundings">Where it runs.</param>
/// <param name="offMainThread">Runs named work elsewhere; whoever awaits that goes on on the main thread.</param>
public sealed class LocalAdMediation(Surroundings surroundings, Func<string, Func<Task>, Task> offMainThread) : IAdMediation
{
    private const string Network = "Brindlewick Gazette";

    /// <summary>
    /// Read at first use and then kept, so later changes to the file have no effect on this
    /// instance.
    /// </summary>
    private JsonNode? _programme;
    /// <summary>
    /// Counts the films made, not the calls to Load: an ad that still holds a film makes no new
    /// one.
    /// </summary>
    private int _loads;

    public event Action? Initialized;

    public event Action<AdError?>? InitializationFailed;

    public event Action<AdImpression?>? ImpressionReady;

    public Conduct Conduct { get; } = new(surroundings);

    /// <summary>While it is set, videos load but fail to open, with this code.</summary>
    public int? ShowFailureCode { get; set; }

    public bool HasConsent { get; set; }

    public bool TracksNetworkState { get; set; }

    /// <summary>
    /// Show reads it after the sheet is answered. While it is off, a video watched to the end
    /// raises Closed without Rewarded.
    /// </summary>
    public bool ReportsRewardsToClient { get; set; }

    public bool IsAppPaused { get; set; }

    private ISheet Sheet => surroundings.Sheet;

    private JsonNode Programme => _programme ??= ServerJson.ReadFile(Path.Combine(surroundings.ContentFolder, "adverts.json"))!;

    public async void InitializeRewarded(string appKey, string userId)
    {
        if (await Answer("ads: start") is { } error) InitializationFailed?.Invoke(error);
        else Initialized?.Invoke();
    }

    public IRewardedAd CreateRewardedAd(string adUnitId) => new RewardedAd(this, adUnitId);

    private async Task<AdError?> Answer(string work)
    {
        try
        {
            await offMainThread(work, () => Conduct.Answer());
            return null;
        }
        catch (Exception failure)
        {
            // An IOException, as Conduct throws when offline, becomes 520; any other failure
            // becomes 509.
            return new AdError(failure is IOException ? AdError.NoConnection : AdError.NothingToShow, failure.Message);
        }
    }

    private Film NextFilm(string adUnitId)
    {
        // Day of the year plus counter, modulo the length: with 5 adverts on day 33, the first
        // film is at index 3, then come 4 and 0.
        JsonArray adverts = Programme["adverts"]!.AsArray();
        // Not the same shop at every start.
        JsonNode advert = adverts[(surroundings.Time.GetUtcNow().DayOfYear + _loads++) % adverts.Count]!;
        var sheet = new Sheet((string)advert["title"]!, (string)advert["text"]!)
        {
            IsFilm = true,
            Source = (string)Programme["source"]!,
            Picture = (string?)advert["picture"],
            Countdown = TimeSpan.FromSeconds((double)Programme["seconds"]!),
        };
        // The counter has already gone up by now, so the first film is auction-1.
        return new Film(sheet, new AdInfo(
            $"auction-{_loads}", adUnitId, adUnitId, Network, "rewarded", "1", "ZZ", (double)Programme["revenue"]!, "ESTIMATE", "A"));
    }

    private sealed record Film(Sheet Sheet, AdInfo Info);

    private sealed class RewardedAd(LocalAdMediation service, string adUnitId) : IRewardedAd
    {
        private Film? _film;

        public event Action<AdInfo>? Loaded;

        public event Action<AdError?>? LoadFailed;

        public event Action<AdInfo>? Displayed;

        public event Action<AdError?>? DisplayFailed;

        public event Action<AdInfo, AdReward?>? Rewarded;

        public event Action<AdInfo>? Closed;

        // These advertisements lead nowhere.
        public event Action<AdInfo>? Clicked { add { } remove { } }

        public bool IsReady => _film is not null;

        public async void Load()
        {
            // Loading again before showing raises Loaded with the film already held.
            if (await service.Answer("ads: load") is { } error) LoadFailed?.Invoke(error with { AdId = adUnitId });
            else Loaded?.Invoke((_film ??= service.NextFilm(adUnitId)).Info);
        }

        public async void Show(string placementName)
        {
            AdError? error = await service.Answer("ads: show");
            // A failure from Answer takes precedence: offline, the code is 520 even if
            // ShowFailureCode is set.
            if (service.ShowFailureCode is { } code) error ??= new AdError(code, "The video could not be opened.");
            if (error is not null || _film is not { } film)
            {
                // A film that is held stays, so IsReady remains true and Show can be tried again.
                DisplayFailed?.Invoke((error ?? new AdError(AdError.NothingToShow, "No video is loaded.")) with { AdInfo = _film?.Info });
                return;
            }
            // Emptied before any event, so that a handler sees IsReady as false and can load the
            // next film while this one plays.
            _film = null;
            AdInfo info = film.Info;
            Displayed?.Invoke(info);
            service.ImpressionReady?.Invoke(new AdImpression(info.AdNetwork, info.AdUnitId, info.AdUnitName, info.InstanceName, info.Revenue, info.Country));
            SheetAnswer answer = await service.Sheet.Ask(film.Sheet);
            try
            {
                if (answer.WaitedOut && service.ReportsRewardsToClient) Rewarded?.Invoke(info, new AdReward(placementName, 1));
            }
            finally
            {
                // Raised even if a Rewarded handler throws, and after the reward, as the interface
                // promises.
                Closed?.Invoke(info);
            }
        }
    }
}
