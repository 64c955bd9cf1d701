using Core;
using Core.Utils;
using Server;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>The town's button for the coupon sale. The first time that a sale is seen, its dialog opens by itself.</summary>
public class CouponSaleMap : MapButton
{
    /// <summary>Shown once the coupon is activated.</summary>
    [Authored]
    private SceneObject PromoContent = null!;

    [Authored]
    private Label timer = null!;

    /// <summary>Takes the sale's colour.</summary>
    [Authored]
    private Picture CouponSaleButtonImage = null!;

    private CouponSaleService _couponSaleService = null!;
    private TimeSpan _couponSaleUpdateInterval;
    private Routine? _punchThru;
    private CancellationTokenSource? _updateLoop;
    private bool _isAsleep;

    public void Initialize(DependencyContainer container)
    {
        if (!TryResolve(container) || container.TryResolveNullable<CouponSaleService>() is not { } service) return;
        _couponSaleService = service;
        _couponSaleUpdateInterval = TimeSpan.FromSeconds(Math.Max(1, ServerRemoteConfig.Instance.CouponSaleUpdateInterval));
        CouponSaleButtonImage.Color = CouponSaleService.BackgroundColor;
        App.Paused -= SleepWhilePaused;
        App.Paused += SleepWhilePaused;
        StartUpdateLoop();
    }

    public void StartUpdateLoop()
    {
        if (_updateLoop is null) UpdateLoop((_updateLoop = new()).Token).DoNotAwait();
    }

    public void StopUpdateLoop()
    {
        _updateLoop?.Cancel();
        _updateLoop = null;
    }

    public override void ShowButton(string source)
    {
        base.ShowButton(source);
        PromoContent.SetActive(CouponSaleSaveData.Instance!.couponActive);
    }

    /// <summary>Offers the coupon, or leads to the packs when it is active.</summary>
    public void ShowCouponModal()
    {
        if (_couponSaleService.IsCouponActive()) _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.BuyHardCurrency);
        else _screenManager.ShowModal<CouponSaleOfferModal>(forceToTopOfQueue: true);
    }

    protected override void OnPressed() => ShowCouponModal();

    protected override void OnDestroyed()
    {
        App.Paused -= SleepWhilePaused;
        StopUpdateLoop();
    }

    /// <summary>Delays go on while the game is paused, and would wake it every second for a button that nobody sees.</summary>
    private void SleepWhilePaused(bool paused)
    {
        if (paused && _updateLoop is not null)
        {
            StopUpdateLoop();
            _isAsleep = true;
        }
        else if (!paused && _isAsleep)
        {
            _isAsleep = false;
            StartUpdateLoop();
        }
    }

    private async Task UpdateLoop(CancellationToken stopped)
    {
        try
        {
            while (!stopped.IsCancellationRequested)
            {
                double remaining = _couponSaleService.GetRemainingTime();
                _couponSaleService.ClearDataForRecurringSale();
                await Clock.Delay(_couponSaleUpdateInterval, stopped);
                if (stopped.IsCancellationRequested) return;
                ShowSale(remaining);
                await Clock.Delay(_couponSaleUpdateInterval, stopped);
            }
        }
        catch (Exception) when (stopped.IsCancellationRequested)
        {
            // The town is gone, and nobody waits for this any more.
        }
        catch (Exception failure)
        {
            Debug.Log($"[CouponSale] CouponSaleMap - UpdateNewsLoop Exception: {failure}");
            StopUpdateLoop();
        }
    }

    private void ShowSale(double remaining)
    {
        if (!_couponSaleService.CanShowCouponSale())
        {
            HideButton("no sale");
            if (_screenManager.ActiveModal is CouponSaleOfferModal offer) offer.Close();
            return;
        }
        // Leaving the town ends the routine: then it begins anew.
        if (_punchThru is null or { IsDone: true } && Object.ActiveInTree && _couponSaleService.CanShowCouponIntro())
            _punchThru = StartCouponSalePunchThru();
        ShowButton("sale");
        if (remaining > 0) timer.Text = TimeConverter.PrettyTime(remaining, clipIfLong: true);
    }

    private Routine StartCouponSalePunchThru() => this.OnceTownIsClear(() =>
    {
        if (!_couponSaleService.CanShowCouponSale()) return;
        CouponSaleSaveData saved = CouponSaleSaveData.Instance!;
        (saved.couponIntroShown, saved.couponIntroLastShownDate) = (true, TimerUtil.Now);
        ShowCouponModal();
    });
}
