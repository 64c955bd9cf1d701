using Veltrane;

namespace Core;

/// <summary>Dates are in seconds since 1970; 0 = never.</summary>
public class CouponSaleSaveData
{
    /// <summary>The offer dialog has opened by itself in the current sale.</summary>
    public bool couponIntroShown;
    public bool couponActive;
    public double couponIntroLastShownDate;
    public double couponLastBoughtDate;

    /// <summary>The main game's record, made on first use; null until the player's state is loaded.</summary>
    public static CouponSaleSaveData? Instance =>
        PlayerSaveState.LoadedMainSave is { } save ? save.CouponSaleSaveData ??= new CouponSaleSaveData() : null;

    public void ClearData()
    {
        couponIntroShown = false;
        couponActive = false;
        couponIntroLastShownDate = 0;
        couponLastBoughtDate = 0;
    }
}
