/*
 * Fetches the active coupon sale over HTTP and answers typed reads of its settings.
 * InitializeAsync empties the dictionary, runs GrabServerConfig against a time limit, settles the
 * status and then raises the event; Keep copies a sale that came into the dictionary. The
 * properties read through GetValue under the same nameof keys that Keep writes, so a fetched
 * setting needs its line in both places. Reads work at any time, since the status never decides
 * which value they give.
 */
using System.Globalization;

namespace Server;

/// <summary>
/// What the game server itself configures: the sale of coupons. It is fetched once, at the boot, and kept in memory; whatever
/// didn't come reads as its default.
/// </summary>
public class ServerRemoteConfig
{
    private const string AnyVersion = "0.0.0";

    private readonly Dictionary<string, object?> currentLiveValues = [];
    private InitializationStatus _initializationStatus;

    /// <summary>
    /// InitializeAsync doesn't clear these listeners. One that is added after a run has ended isn't
    /// called for that run and has to look at Status.
    /// </summary>
    private event Action? Initialized;

    /// <summary>Raised at the end of every initialization, whatever came of it.</summary>
    public static event Action? OnInitialized
    {
        add => Instance.Initialized += value;
        remove => Instance.Initialized -= value;
    }

    public enum InitializationStatus
    {
        Pending = 0,
        /// <summary>
        /// Also the outcome when the server answered without an active sale: the fetch went well,
        /// and the properties give their defaults.
        /// </summary>
        Success = 1,
        Failed = 2,
    }

    public static ServerRemoteConfig Instance => ProcessState.Of<ServerRemoteConfig>();

    public InitializationStatus Status => _initializationStatus;

    public int CouponSaleLevel => GetValue(true, nameof(CouponSaleLevel), 6);
    public string CouponSaleStartDateTime => GetValue(true, nameof(CouponSaleStartDateTime), "");
    public string CouponSaleEndDateTime => GetValue(true, nameof(CouponSaleEndDateTime), "");
    public int CouponSaleUpdateInterval => GetValue(true, nameof(CouponSaleUpdateInterval), 1);
    public bool CouponSaleKillSwitch => GetValue(true, nameof(CouponSaleKillSwitch), false);
    public string CouponSaleClientMinVersion => GetValue(true, nameof(CouponSaleClientMinVersion), AnyVersion);
    public bool CouponSaleIsInternal => GetValue(true, nameof(CouponSaleIsInternal), false);
    public string CouponSalePatternUrl => GetValue(true, nameof(CouponSalePatternUrl), "");
    public string CouponSalePatternColor => GetValue(true, nameof(CouponSalePatternColor), "");
    public string CouponSaleBackgroundColor => GetValue(true, nameof(CouponSaleBackgroundColor), "");

    public Task Initialize() => InitializeAsync(timeout: 60);

    /// <summary>Never fails. A fetch that takes longer than so many seconds goes on, and may still bring its values.</summary>
    public async Task InitializeAsync(double timeout)
    {
        // Values of an earlier run go first, so a failed fetch leaves the defaults in force and
        // not an old sale.
        currentLiveValues.Clear();
        _initializationStatus = InitializationStatus.Pending;
        try
        {
            using var patience = new CancellationTokenSource();
            Task fetch = GrabServerConfig();
            Task first = await Task.WhenAny(fetch, Clock.Delay(TimeSpan.FromSeconds(timeout), patience.Token));
            patience.Cancel();
            // A timeout doesn't cancel the fetch. If a sale comes at second 70 with a limit of 60,
            // Keep still stores it and the properties give it, while the status stays Failed.
            if (first != fetch) Fail("Timeout exceeded when trying to fetch server remote config settings");
            else if (_initializationStatus == InitializationStatus.Pending) _initializationStatus = InitializationStatus.Success;
        }
        catch (Exception failure)
        {
            Fail("Exception during initialization: " + failure.Message);
        }
        Initialized?.Invoke();
    }

    /// <summary>One fetch. A failure is logged and leaves the defaults in force.</summary>
    public async Task GrabServerConfig()
    {
        try
        {
            var request = new HTTPRequest("/couponSale/getActiveCouponSale", "GET", bodyString: null);
            var response = await HTTPClient.SendRequestAsync<CouponSaleResponseData>(request, retryAttempts: 3, retryDelay: 1000);
            if (response?.activeSale is { } sale) Keep(sale);
            else Debug.LogWarning("[ServerRemoteConfig] No active coupon sale found from server.");
        }
        catch (Exception failure)
        {
            Fail("Failed to fetch coupon sale config: " + failure.Message);
        }
    }

    /// <param name="allowedToChangeWhilePlaying">Makes no difference: nothing is fetched while playing.</param>
    public T GetValue<T>(bool allowedToChangeWhilePlaying, string key, T defaultValue)
    {
        if (!currentLiveValues.TryGetValue(key, out object? value)) return defaultValue;
        if (value is T ready) return ready;
        try
        {
            // A value of another type is converted: a stored 1 asked for as text gives "1", while
            // "abc" asked for as an int throws and ends at the default. A stored null is not
            // IConvertible and gets the default too. The invariant culture reads "1.5" alike on
            // every machine.
            if (value is IConvertible) return (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception failure)
        {
            Debug.LogWarning(
                $"[ServerRemoteConfig] Failed to get server remote config value for key '{key}'. Using default value '{defaultValue}'. Exception: {failure.Message}");
        }
        if (_initializationStatus == InitializationStatus.Pending)
            Debug.LogWarning($"[ServerRemoteConfig] Server Remote Config not yet initialized. Using '{key}'='{defaultValue}'.");
        return defaultValue;
    }

    /// <summary>
    /// Texts that are null in the sale are stored as the same defaults that the properties name, so
    /// a sale without a colour reads just like no sale.
    /// </summary>
    private void Keep(CouponSaleServer sale)
    {
        currentLiveValues[nameof(CouponSaleLevel)] = sale.couponSaleLevel;
        currentLiveValues[nameof(CouponSaleStartDateTime)] = sale.startDate ?? "";
        currentLiveValues[nameof(CouponSaleEndDateTime)] = sale.endDate ?? "";
        currentLiveValues[nameof(CouponSaleUpdateInterval)] = sale.couponSaleUpdateInterval;
        currentLiveValues[nameof(CouponSaleKillSwitch)] = sale.couponSaleKillSwitch;
        currentLiveValues[nameof(CouponSaleClientMinVersion)] = sale.clientMinVersion ?? AnyVersion;
        currentLiveValues[nameof(CouponSaleIsInternal)] = sale.isInternal;
        currentLiveValues[nameof(CouponSalePatternUrl)] = sale.patternUrl ?? "";
        currentLiveValues[nameof(CouponSalePatternColor)] = sale.patternColor ?? "";
        currentLiveValues[nameof(CouponSaleBackgroundColor)] = sale.backgroundColor ?? "";
    }

    private void Fail(string reason)
    {
        _initializationStatus = InitializationStatus.Failed;
        Debug.LogError("[ServerRemoteConfig] " + reason);
    }
}
