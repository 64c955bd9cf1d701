using Core.Utils;
using Server;
using Veltrane;

namespace Core;

/// <summary>
/// The rules of the coupon sale: while the server's window is open, the player can activate a coupon that doubles one pack of
/// hard currency. A date or version that the server wrote badly is an error for whoever asks.
/// </summary>
public partial class CouponSaleService : IService
{
    private CouponSale? _couponSaleData = new();
    private EntityStats? _entityStats;
    private int _level;
    private string _startDate = "", _endDate = "", _minClientVersion = "";
    private bool _isInternal, _killSwitch, _isCouponSaleActive;

    /// <summary>The coupon has been activated.</summary>
    public event Action? OnCouponStateChanged;

    private static CouponSaleSaveData Saved => CouponSaleSaveData.Instance!;

    private bool HasWindow => _startDate.Length > 0 && _endDate.Length > 0;

    private double WindowStart => TimeConverter.ToEpoch(TimeConverter.ParseUtcDateTime(_startDate));

    private double WindowEnd => TimeConverter.ToEpoch(TimeConverter.ParseUtcDateTime(_endDate));

    public void Load(Action<IService>? callback = null)
    {
        _entityStats = PexilLoader.Instance.DependencyContainer!.TryResolveNullable<EntityStats>();
        ServerRemoteConfig config = ServerRemoteConfig.Instance;
        (_level, _startDate, _endDate) = (config.CouponSaleLevel, config.CouponSaleStartDateTime, config.CouponSaleEndDateTime);
        (_isInternal, _killSwitch, _minClientVersion) = (config.CouponSaleIsInternal, config.CouponSaleKillSwitch, config.CouponSaleClientMinVersion);
        _killSwitch |= !Start.Options.Offers;
        ClearDataForRecurringSale();
    }

    public void Cleanup() => _couponSaleData = null;

    public void UpdateCouponSaleData()
    {
        if (_startDate.Length > 0) _couponSaleData?.startTime = TimerUtil.ToTimestampMs(TimeConverter.ParseUtcDateTime(_startDate));
    }

    /// <summary>Whether a sale runs for this player, who hasn't taken its pack yet.</summary>
    public bool CanShowCouponSale()
    {
        if (_killSwitch || (_isInternal && UserService.Instance.AccountType != AccountType.INTERNAL_VUXO_ACCOUNT)) return false;
        if (_minClientVersion.Length > 0 && Version.Parse(App.Version) < Version.Parse(_minClientVersion)) return false;
        if (_entityStats is { IsInEvent: true } || _entityStats.StageNumberForOffers() < _level || !HasWindow) return false;
        return IsOpen() && !(Saved.couponLastBoughtDate > 0 && IsInWindow(Saved.couponLastBoughtDate)) && GetRemainingTime() > 0;
    }

    /// <summary>In seconds: negative after the end, 0 without a sale.</summary>
    public double GetRemainingTime() => _endDate.Length == 0 ? 0 : WindowEnd - TimerUtil.Now;

    public bool IsCouponActive() => Saved.couponActive && CanShowCouponSale() && Saved.couponLastBoughtDate == 0;

    /// <summary>Whether the dialog has yet to open by itself in this sale.</summary>
    public bool CanShowCouponIntro() => CanShowCouponSale() && !(Saved.couponIntroShown && IsInWindow(Saved.couponIntroLastShownDate));

    /// <summary>A new sale forgets what happened in an earlier one.</summary>
    public void ClearDataForRecurringSale()
    {
        try
        {
            if (HasWindow && IsOpen() && (IsEarlier(Saved.couponIntroLastShownDate) || IsEarlier(Saved.couponLastBoughtDate))) Saved.ClearData();
        }
        catch (Exception failure)
        {
            Debug.LogException(new InvalidOperationException(
                "[CouponSale] CouponSaleService - ClearDataForRecurringSale function failed with exception: " + failure.Message, failure));
        }

        bool IsEarlier(double date) => date > 0 && date < WindowStart;
    }

    /// <summary>An activated coupon can't be put back: false only changes what <see cref="IsCouponSaleActive"/> says.</summary>
    public void SetCouponActive(bool active)
    {
        _isCouponSaleActive = active;
        Saved.couponActive = true;
        OnCouponStateChanged?.Invoke();
    }

    public bool IsCouponSaleActive() => _isCouponSaleActive;

    private bool IsOpen() => WindowStart <= TimerUtil.Now && TimerUtil.Now <= WindowEnd;

    private bool IsInWindow(double date) => TimeConverter.IsTimestampWithinRange(date, WindowStart, WindowEnd);
}
