using System.Numerics;
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells what a claimed goal paid. The claim has paid it already.</summary>
[Unfinished("the reward's crate and cards")]
public class GoalCompleteModal : Modal
{
    [Authored]
    private Label _bodyDisplay = null!;

    [Authored]
    private Picture _rewardDisplay = null!;

    [Authored]
    private Button _openButton = null!;

    public override bool AllowBackButtonClosing => false;

    public override Button? PositiveButton => _openButton;

    public void Initialize(ClaimGoalAction action, ScreenManager screenManager)
    {
        base.Initialize();
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        // The action goes back to its pool after this call.
        string source = action.CurrencySource;
        IStage stage = DependencyContainer.Resolve<IStage>();
        CurrencyAmount[] rewards = action.rewardResults ?? [];
        if (action.IsSimpleCurrencyReward && rewards is [var reward, ..] && currencies.GetCurrency(reward.currencyId) is { } currency)
        {
            double amount = reward.currencyAmount;
            _rewardDisplay.Sprite = currency.GetVisuals()?.IconMedium ?? currency.GetVisuals()?.IconReward;
            _bodyDisplay.Text = Translator.PhraseVar(
                "goalcomplete_currencybody", Translator.AbbreviateNumberShort(amount), currency.GetVisuals()?.CurrencyName);
            _openButton.Clicked.Add(() => Spray(currency, amount, source));
        }
        else
        {
            CoolerVisualData? crate = action.goal.goalData.CrateVisuals();
            _rewardDisplay.Sprite = crate?.ImageLargeOpen ?? crate?.ImageLargeClosed;
            _bodyDisplay.Text = string.Join("\n", rewards.Select(card =>
                $"{Translator.AbbreviateNumberShort(card.currencyAmount)} × {currencies.GetCurrency(card.currencyId)?.GetVisuals()?.CurrencyName}"));
        }
        _openButton.Clicked.Add(() => Finish(stage));
    }

    private void Spray(ICurrency currency, double amount, string source)
    {
        var bus = DependencyContainer.Resolve<IActionManager>();
        var sprayed = bus.GetEvent<CurrencyManuallySprayedEvent>();
        sprayed.currency = currency;
        sprayed.difference = amount;
        sprayed.location = new Vector2(_openButton.Node.Position.X, _openButton.Node.Position.Y);
        sprayed.source = source;
        bus.QueueEvent(sprayed);
    }

    private void Finish(IStage stage)
    {
        // A second tap in the same frame must not tell it twice.
        _openButton.Clicked.Clear();
        var bus = DependencyContainer.Resolve<IActionManager>();
        var claimed = bus.GetEvent<GoalClaimedEvent>();
        claimed.stage = stage;
        bus.QueueEvent(claimed);
        Close();
    }
}
