/*
 * Shows the reward of a claimed goal in one of two forms. Initialize chooses between a currency
 * amount and a crate; either branch sets the picture and text, then passes Offer the action to run
 * when the button is pressed. An amount is sprayed and the claim event queued straight away. A
 * crate opens a CoolerModal first, and the event is queued when that reports the collection.
 */
using Core;
using Localization;
using Veltrane;
using Vuxo.Audio;

namespace UI.Modals;

/// <summary>Hands over what a claimed goal paid: an amount, or a crate to open. Tutorials hear of the claim only when that has been taken.</summary>
public class GoalCompleteModal : Modal
{
    [Authored]
    private Label _coolerNameDisplay = null!;

    [Authored]
    private Button _openButton = null!;

    [Authored]
    private Picture _coolerDisplay = null!;

    [Authored]
    private Picture _currencyDisplay = null!;

    [Authored]
    private Label _claimButtonText = null!;

    [Authored(Optional = true), Phrase]
    private string _descriptionMessage = "goalcomplete_coolerbody";

    [Authored(Optional = true), Phrase]
    private string _singleCurrencyMessage = "goalcomplete_currencybody";

    [Authored]
    private string _reachedSound = null!;

    private IStage _stage = null!;

    /// <summary>
    /// The button carries the step that leads to the claim event, so the back button may not close
    /// the dialog past it.
    /// </summary>
    public override bool AllowBackButtonClosing => false;

    public override Button? PositiveButton => _openButton;

    /// <param name="action">Nothing of it is read later: it goes back to its pool.</param>
    public void Initialize(ClaimGoalAction action, ScreenManager screenManager)
    {
        base.Initialize();
        _stage = DependencyContainer.Resolve<IStage>();
        // A claim without results counts as an empty list, which leads to the crate branch.
        CurrencyAmount[] rewards = action.rewardResults ?? [];
        // Only the first amount is shown here. A simple reward whose list is empty also falls
        // through to the crate.
        if (action.IsSimpleCurrencyReward && rewards is [var reward, ..]) ShowCurrencyReward(reward, action.CurrencySource);
        else ShowCoolerReward(action.goal.goalData, rewards);
    }

    // Once, and not before its turn comes.
    protected override void OnStarted() => Sounds.PlaySound(_reachedSound);

    private void ShowCurrencyReward(CurrencyAmount reward, string source)
    {
        ICurrency currency = DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(reward.currencyId)!;
        ICurrencyVisualData? looks = currency.GetVisuals();
        double amount = reward.currencyAmount;
        ShowPicture(_currencyDisplay, looks?.IconMedium ?? looks?.IconReward);
        _coolerNameDisplay.Text = Translator.PhraseVar(_singleCurrencyMessage, Translator.AbbreviateNumberShort(amount), looks?.NameAfter(amount));
        Offer("generic_greatbutton_txt", () =>
        {
            DependencyContainer.Resolve<IActionManager>().Spray(currency, amount, source, _claimButtonText.Node.Center());
            QueueGoalClaimed();
        });
    }

    private void ShowCoolerReward(IGoalData goal, CurrencyAmount[] rewards)
    {
        // A goal without a crate look of its own borrows the look with id 0. That may be missing
        // too, hence the null checks below.
        CoolerVisualData? crate = goal.CoolerVisualData ?? VisualDataManager.Instance.GetCoolerVisualData(0);
        ShowPicture(_coolerDisplay, crate?.ImageLargeClosed);
        _coolerNameDisplay.Text = Translator.PhraseVar(_descriptionMessage, crate?.name);
        // The rewards are noted as an unopened crate before the button is offered, under this
        // dialog as the key.
        UnopenedCrates.Instance.Add(this, rewards);
        Offer("generic_openbutton_txt", () =>
        {
            CoolerModal opening = _screenManager.ShowModal<CoolerModal>(forceToTopOfQueue: false)!;
            opening.Initialize(rewards, crate, "goal_complete", goal.id);
            // Hooked to the collection and not to the opening, so the claim event waits until the
            // crate's content has been taken.
            opening.OnCoolerCollect += QueueGoalClaimed;
        });
    }

    private void ShowPicture(Picture shown, Sprite? sprite)
    {
        shown.Sprite = sprite;
        // Both pictures are set on each call, so that exactly the one passed in is enabled,
        // whatever was visible before.
        _currencyDisplay.Enabled = shown == _currencyDisplay;
        _coolerDisplay.Enabled = shown == _coolerDisplay;
    }

    private void Offer(string buttonKey, Action take)
    {
        _claimButtonText.Text = Translator.Phrase(buttonKey);
        CloseAfter(_openButton, take);
    }

    private void QueueGoalClaimed()
    {
        // The container is looked up afresh, as this can run after this dialog has closed. Without
        // a container or an action manager the event is dropped with an error.
        if (PexilLoader.Instance.DependencyContainer?.TryResolveNullable<IActionManager>() is not { } bus)
        {
            Debug.LogError("Could not find event manager");
            return;
        }
        var claimed = bus.GetEvent<GoalClaimedEvent>();
        // The stage was resolved in Initialize, so the event names the stage from the time the
        // dialog was filled.
        claimed.stage = _stage;
        bus.QueueEvent(claimed);
    }
}
