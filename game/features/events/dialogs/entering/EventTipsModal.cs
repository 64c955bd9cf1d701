using System.Collections;
using Core;
using Localization;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Explains an event to who enters it for the first time. Each page lifts what it talks about over the dialog.</summary>
public class EventTipsModal : RunningEventModal
{
    private const float ShowcaseSeconds = 1.5f;

    // The header's displays.
    private const int Cash = 0;
    private const int Soft = 1;
    private const int Hard = 2;

    private static readonly (string Feature, string Tip)[] Pages =
    [
        ("EventTutorial_LimitedTime", "EventTutorial_SoftCurrency"),
        ("EventTutorial_Milestones", "EventTutorial_HardCurrency"),
        ("EventTutorial_Leaderboard", "EventTutorial_LeaderboardRank"),
        ("EventTutorial_CollectorsText1", "EventTutorial_CollectorsText2"),
    ];

    [Authored]
    private Label featureDescription = null!;

    [Authored]
    private Label eventTip = null!;

    /// <summary>One for each page.</summary>
    [Authored]
    private List<SceneObject> eventFeatureImages = [];

    [Authored]
    private AddressableImage currencyIcon = null!;

    [Authored]
    private Picture cashIcon = null!;

    /// <summary>Shows the first card that a milestone pays, if one does.</summary>
    [Authored]
    private Picture cardIcon = null!;

    /// <summary>Goes while the collectors are shown.</summary>
    [Authored]
    private SceneObject visuals = null!;

    /// <summary>Takes back what the page has changed on the screen.</summary>
    private Action? _undo;
    private List<Collector> _collectors = [];
    private int _page;

    private MainScreen? Town => _screenManager.TryGetScreen(GameScreen.Type.MainScreen, out GameScreen? screen) && screen is MainScreen { Initialized: true } town
        ? town
        : null;

    public EventProgressDisplay? GetEventProgressDisplay() => Town?.EventProgressDisplay;

    public void SetTipDetails(int page)
    {
        if (page >= 0 && page < Pages.Length)
        {
            featureDescription.Text = Translator.Phrase(Pages[page].Feature);
            eventTip.Text = Translator.Phrase(Pages[page].Tip);
        }
        page = Math.Clamp(page, 0, eventFeatureImages.Count - 1);
        for (int i = 0; i < eventFeatureImages.Count; i++) eventFeatureImages[i].SetActive(i == page);
        Action? show = page switch
        {
            0 => ShowSoftCurrency,
            1 => ShowMilestones,
            2 => ShowLeaderboard,
            3 => FindCollectors,
            4 => ShowCollectors,
            _ => null,
        };
        show?.Invoke();
    }

    /// <summary>Turns the page. The last one is followed by the event's prizes.</summary>
    public override void OnEnterButtonClicked()
    {
        CleanUp();
        if (_page < eventFeatureImages.Count - 1) SetTipDetails(++_page);
        else OnSkipButtonClicked();
    }

    public void OnSkipButtonClicked()
    {
        CleanUp();
        Close();
        PlayerSaveState.Instance.Root.EventSave.EventTipsSeen = true;
        if (CurrentEvent?.HasLeaderboard() == true) _screenManager.ShowModal<StartEventModal>(forceToTopOfQueue: false);
        else _screenManager.ShowModal<StartMiniEventModal>(forceToTopOfQueue: false);
    }

    /// <summary>Puts back all that was lifted, lit or locked.</summary>
    public void CleanUp()
    {
        _undo?.Invoke();
        _undo = null;
    }

    protected override void OnCloseButtonClicked() => OnSkipButtonClicked();

    protected override void OnVisible()
    {
        // A dialog that came between may have cut the collectors' show short.
        visuals.SetActive(true);
        if (_page == 0) StartRoutine(ShowFirstPage());
        base.OnVisible();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CleanUp();
    }

    private IEnumerator ShowFirstPage()
    {
        var tutorials = DependencyContainer.Resolve<IPlotPointService>().plotPointController;
        while (!tutorials.plotPointsFinished) yield return null;
        if (_page == 0) SetTipDetails(_page);
    }

    private void ShowSoftCurrency()
    {
        if (DependencyContainer.Resolve<EntityStats>().SoftCurrency?.GetVisuals() is { } looks) currencyIcon.ShowSprite(looks.IconLarge);
        HighlightHeader(Soft);
    }

    private void ShowMilestones()
    {
        cashIcon.ShowIfAny(DependencyContainer.Resolve<EntityStats>().GameCurrency?.GetVisuals()?.IconSmall);
        cardIcon.ShowIfAny(CurrentEvent?.EventSettings.eventSettingsData.milestoneRewardTargets
            .SelectMany(target => target.rewardCurrencies).Select(reward => reward.currency)
            .FirstOrDefault(currency => currency is IUpgradeableCurrency)?.GetVisuals()?.iconCard);
        HighlightHeader(Cash);
        HighlightHeader(Hard);
        if (GetEventProgressDisplay() is not { } progress) return;
        progress.TryGetGlow(out SceneObject? glow);
        Highlight(progress.Object, glow);
        progress.SetEventRewardsButtonInteractable(false);
        _undo += () => progress.SetEventRewardsButtonInteractable(true);
    }

    private void ShowLeaderboard()
    {
        if (_screenManager.FooterScreen?.SocialButton is not { } tab) return;
        tab.TryGetGlow(out SceneObject? glow);
        Highlight(tab.Button.Object, glow);
        tab.Button.Interactable = false;
        _undo += () => tab.Button.Interactable = true;
    }

    private void FindCollectors()
    {
        _collectors = [.. (Town?.Map.CollectorLoaders ?? []).Where(loader => loader.Exists()).Select(loader => loader!.Collector).OfType<Collector>()];
        if (_collectors.Count == 0) OnEnterButtonClicked();
    }

    private void ShowCollectors()
    {
        if (_collectors.Exists(collector => collector.IsBought())) StartRoutine(Showcase());
        else OnEnterButtonClicked();
    }

    private IEnumerator Showcase()
    {
        visuals.SetActive(false);
        _screenManager.CurrentScreen = GameScreen.Type.MainScreen;
        _screenManager.GetActiveScreen?.AnchorHandler?.GoToAnchor(_collectors[0].Anchor);
        foreach (Collector collector in _collectors) Highlight(collector.Object, glow: null);
        yield return new WaitSeconds(ShowcaseSeconds);
        visuals.SetActive(true);
        OnEnterButtonClicked();
    }

    private void HighlightHeader(int index)
    {
        if (_screenManager.HeaderScreen?.GetCurrencyDisplay(index) is not { } display) return;
        display.TryGetGlow(out SceneObject? glow);
        Highlight(display.Icon, glow);
    }

    private void Highlight(SceneObject target, SceneObject? glow)
    {
        var lift = target.Add<PlotPointHighlightLayerResolver>();
        glow?.SetActive(true);
        _undo += () =>
        {
            if (lift.Exists()) lift.Destroy();
            if (glow.Exists()) glow.SetActive(false);
        };
    }
}
