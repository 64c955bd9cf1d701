/*
 * Draws one promotion as an icon and counts its time down, and opens two dialogs from there: the
 * introduction of its type and the repeated popup of a new-player offer. PromotionIconsList
 * creates it and calls Initialize, then UpdatePromotion, then UpdateTimer once a second. They
 * share CurrentPromotion: Initialize sets it, UpdateTimer clears it when the time is up, and a
 * null one keeps Root hidden and stops the introduction.
 */
using Core;
using Core.Utils;
using Services.StoreService;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The icon of a promotion, with the time that is left. The first sight of it starts that time.</summary>
public class PromotionIconDisplay : Component
{
    private const long DayInMs = 86400000, MinuteInMs = 60000;

    /// <summary>The only type that it shows.</summary>
    [Authored]
    public PromotionData.IconOptions IconType;

    [Authored]
    private SceneObject Root = null!;

    [Authored(Optional = true)]
    private Label? Title;

    [Authored]
    private Label Timer = null!;

    [Authored]
    private Button OpenButton = null!;

    private DependencyContainer _container = null!;
    private Routine? _introRoutine;
    private bool _inEvent;

    public Button openButton => OpenButton;

    /// <summary>Null once its time is up.</summary>
    public Promotion? CurrentPromotion { get; private set; }

    public void Initialize(Action<Promotion?> onClicked, bool inEvent, Promotion promotion)
    {
        StopRoutine(_introRoutine);
        // On a new display CurrentPromotion is still null after this return, so the
        // UpdatePromotion that follows hides Root instead of showing a wrong icon.
        if (promotion.Data.displayIcon != IconType)
        {
            Debug.LogError($"The icon for {IconType} can't show a promotion of type {promotion.Data.displayIcon}");
            return;
        }
        (CurrentPromotion, _inEvent, _container) = (promotion, inEvent, PexilLoader.Instance.DependencyContainer!);
        promotion.MarkShown();
        Title?.Text = promotion.Title(inEvent);
        OpenButton.Clicked.Add(() =>
        {
            // A tap ends an introduction that is still waiting, so it doesn't open on top of what
            // onClicked opens.
            StopRoutine(_introRoutine);
            onClicked(CurrentPromotion);
        });
    }

    public void UpdatePromotion()
    {
        Root.SetActive(CurrentPromotion is not null);
        if (CurrentPromotion is { Data.showIntroPlotPoint: true } && Object.ActiveInTree) _introRoutine = this.OnceTownIsClear(Introduce);
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (CurrentPromotion is not { UsesTimer: true } promotion) return;
        float remaining = promotion.SecondsRemaining;
        Timer.Text = TimeConverter.PrettyTime(remaining, clipIfLong: true);
        // The last fraction of a second already counts as over. With exactly 1 second left neither
        // branch runs: the icon stays, and no popup is opened for an offer about to end.
        if (remaining < 1 || !promotion.Available)
        {
            CurrentPromotion = null;
            Root.SetActive(false);
        }
        else if (remaining > 1 && promotion is { condition: NewPlayerOfferCondition, Data.showPopupOnTriggerDaily: true })
        {
            RemindIfDue(promotion);
        }
    }

    private void RemindIfDue(Promotion promotion)
    {
        long now = _container.Resolve<ITimerService>().timestampInMilliseconds;
        // Not due until more than the whole interval has passed: after a popup at 1000 the next
        // can come at 86401001, or at 61001 with the one-minute interval.
        if (promotion.Save.lastPopupTime + (PexilRemoteConfig.Instance.NewPlayerOfferFastRetriggerTest ? MinuteInMs : DayInMs) >= now) return;
        // It is asked again each second, so it can let a story or another dialog go first.
        if (!_container.Resolve<ScreenManager>().IsClearMainScreen()) return;
        promotion.Save.lastPopupTime = now;
        _container.Resolve<PromotionsManager>().DisplayPromotionPopup(promotion, lastChance: false);
    }

    private void Introduce()
    {
        List<PromotionData.IconOptions> introduced = PromotionsManager.IntroducedTypes(_inEvent);
        // Checked after the wait, because the promotion may have run out meanwhile, or another
        // icon of this type may have come first.
        if (CurrentPromotion is null || introduced.Contains(IconType)) return;
        introduced.Add(IconType);
        _container.Resolve<ScreenManager>().ShowModal<PromoIntroModal>(forceToTopOfQueue: false)?.SetPromo(this);
    }
}
