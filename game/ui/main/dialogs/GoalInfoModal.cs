/*
 * Shows one goal with its logo, message, reward and progress, and follows the progress while it is
 * open. Initialize fills the dialog, refreshes it once and then subscribes to progress events;
 * events for this goal refresh it again. When the goal can be claimed, Refresh unlocks the icon
 * and turns the button's text into an invitation to collect. The button claims if it can, and
 * closes in either case.
 */
using Core;
using Localization;
using Veltrane;
using Vuxo.Audio;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Tells about a goal on offer, and claims it once it is done.</summary>
public class GoalInfoModal : Modal
{
    private static readonly int OnUnlockTrigger = Animator.Id("OnUnlock");

    [Authored]
    private Label goalTitleDisplay = null!;

    [Authored]
    private Picture goalIconDisplay = null!;

    [Authored]
    private AddressableImage goalIconAddressableImage = null!;

    [Authored]
    private Label goalMessageDisplay = null!;

    [Authored]
    private Picture goalRewardDisplay = null!;

    [Authored]
    private Label progressDisplay = null!;

    [Authored]
    private Slider progressSlider = null!;

    [Authored]
    private Animator lockIconAnimator = null!;

    [Authored]
    private Button gotItButton = null!;

    [Authored]
    private string onUnlockSound = null!;

    [Authored]
    private Label gotItButtonMessage = null!;

    [Authored]
    private GoalLogos _logos = null!;

    /// <summary>
    /// Null until Initialize has run, so OnDestroyed has to allow for a dialog that was never
    /// filled.
    /// </summary>
    private ActionLayer? _actionLayer;
    private EntityStats _entityStats = null!;
    private IGoal _goal = null!;

    public override Button? PositiveButton => gotItButton;

    public void Initialize(IGoal goal, string goalMessage, Sprite? rewardImage)
    {
        base.Initialize();
        _goal = goal;
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        gotItButton.Clicked.Add(OnGotItButton);
        goalTitleDisplay.Text = goal.goalExtendedData.GoalTitle;
        ShowLogo();
        goalMessageDisplay.Text = goalMessage;
        goalRewardDisplay.Sprite = rewardImage;
        // Shows the present state without waiting for an event: a goal that is already done
        // unlocks as the dialog opens.
        Refresh();
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _actionLayer.OnGoalProgress += OnGoalProgress;
    }

    /// <summary>
    /// The action layer would otherwise keep a reference to the destroyed dialog. After
    /// OnGotItButton the handler is already gone, and removing it again does nothing.
    /// </summary>
    protected override void OnDestroyed() => _actionLayer?.OnGoalProgress -= OnGoalProgress;

    private void ShowLogo()
    {
        // A portrait may have to be downloaded.
        Named<Sprite> portrait = _goal is GetUpgradesForSpecificCurrencyGoal { upgradeable: { currencyData.CurrencyType: not CurrencyType.CardBusiness } person }
            ? person.GetVisuals()!.IconLarge
            : default;
        // A portrait and a logo exclude each other. With a portrait the sprite is emptied and the
        // picture disabled until the addressable image has something to show; a goal without
        // either leaves it disabled.
        goalIconDisplay.Sprite = portrait.Exists ? null : _logos.LogoOf(_goal);
        goalIconDisplay.Enabled = goalIconDisplay.Sprite is not null;
        if (portrait.Exists)
        {
            goalIconAddressableImage.ShowSprite(portrait);
            return;
        }
        goalIconAddressableImage.Enabled = false;
        goalIconDisplay.Color = Color.White;
    }

    private void Refresh()
    {
        if (_goal.canClaim)
        {
            lockIconAnimator.SetTrigger(OnUnlockTrigger);
            Sounds.PlaySound(onUnlockSound);
            gotItButtonMessage.Text = $"<size=88%>{Translator.Phrase("generic_collectbutton_txt")}</size>";
        }
        // The bar and its words are updated in both states, so a finished goal shows its final
        // progress too.
        progressSlider.Value = GoalProgress.Share(_goal);
        progressDisplay.Text = GoalProgress.Words(_goal);
    }

    private void OnGoalProgress(GoalProgressedEvent progressed)
    {
        // Goals are matched by id, as the event is raised for other goals as well.
        if (progressed.goal.goalData.id == _goal.goalData.id) Refresh();
    }

    private void OnGotItButton()
    {
        // Unsubscribed before the claim, so that progress events caused by it don't refresh a
        // dialog that is about to close.
        _actionLayer?.OnGoalProgress -= OnGoalProgress;
        // Whether it can be claimed is asked again at the press, since the goal may have been
        // finished while the dialog was open. Without a current stage the claim is skipped and the
        // dialog still closes.
        if (_goal.canClaim) _entityStats.CurrentStage?.ClaimGoal(_goal);
        Close();
    }
}
