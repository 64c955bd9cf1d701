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

    // What stands for kinds of goals that aren't about one thing.
    [Authored]
    private Sprite imageGenericCard = null!;

    [Authored]
    private Sprite imageAllBusiness = null!;

    [Authored]
    private Sprite imageUpgradeCharacter = null!;

    [Authored]
    private Sprite imageUpgradeBusiness = null!;

    [Authored]
    private Sprite imageAutomateCard = null!;

    [Authored]
    private Sprite imageTrades = null!;

    [Authored]
    private Sprite imageNewGenericCard = null!;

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
        Refresh();
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _actionLayer.OnGoalProgress += OnGoalProgress;
    }

    protected override void OnDestroyed() => _actionLayer?.OnGoalProgress -= OnGoalProgress;

    private static Sprite? IconOf(ICurrency? currency) => currency?.GetVisuals()?.IconMedium;

    private void ShowLogo()
    {
        goalIconDisplay.Sprite = GetGoalLogo(_goal, out Named<Sprite> reference);
        goalIconDisplay.Enabled = goalIconDisplay.Sprite is not null;
        if (reference.Exists)
        {
            goalIconAddressableImage.ShowSprite(reference);
            return;
        }
        goalIconAddressableImage.Enabled = false;
        goalIconDisplay.Color = Color.White;
    }

    /// <param name="reference">Set in place of a sprite for a portrait, which may have to be downloaded.</param>
    private Sprite? GetGoalLogo(IGoal goal, out Named<Sprite> reference)
    {
        reference = goal is GetUpgradesForSpecificCurrencyGoal { upgradeable: { currencyData.CurrencyType: not CurrencyType.CardBusiness } person }
            ? person.GetVisuals()!.IconLarge
            : default;
        return goal switch
        {
            MakeTradeGoal => imageTrades,
            HitGeneratorUnitTargetsGoal or GetTotalGeneratorUnitsGoal or GetGeneratorUnitsForGeneratorsGoal or GetGeneratorUnitsForAllGeneratorsGoal
                => imageAllBusiness,
            AutomateGeneratorsGoal => imageAutomateCard,
            GetGeneratorUnitsForSpecificGeneratorGoal or AutomateSpecificGeneratorGoal or CollectFromSpecificGeneratorGoal or BuySpecificGeneratorGoal
                => GetBusinessIcon((IGeneratorGoal)goal),
            CollectRewardTypeGoal rewards => rewards.targetReward is { } target ? GetSprite(target.rewardData.id) : null,
            CollectUpgradeableCurrencyGoal or UpgradeAnyCurrencyGoal or CollectCurrenciesOfRarityGoal => imageGenericCard,
            CollectCurrenciesWithTagsGoal or SpendCurrenciesWithTagsGoal or UpgradeCurrenciesWithTagsGoal => imageNewGenericCard,
            UpgradeCurrencyTypeGoal or UpgradeCurrencyTypeToLevelGoal
                => ((ICardTypeGoalData)goal.goalData).CurrencyType == CurrencyType.CardBusiness ? imageUpgradeBusiness : imageUpgradeCharacter,
            GetUpgradesForSpecificCurrencyGoal upgrades => reference.Exists ? null : IconOf(upgrades.upgradeable),
            CollectCurrencyGoal collecting => IconOf(collecting.currency),
            SpendCurrencyGoal spending => IconOf(spending.currency),
            _ => null,
        };
    }

    private Sprite? GetBusinessIcon(IGeneratorGoal goal) =>
        goal.GetGenerator()?.generatorData.associatedUpgradeableCurrencyIds is [var card, ..] ? IconOf(_entityStats.GetCurrency(card)) : null;

    private Sprite? GetSprite(string rewardId)
    {
        if (DependencyContainer.Resolve<IRewardManager>().FindReward(rewardId) is not { } reward) return null;
        return reward is CurrencyReward && reward.CalculateRewards(1, null) is [var amount, ..]
            ? IconOf(_entityStats.GetCurrency(amount.currencyId))
            : _goal.goalData.CrateVisuals()?.ImageLargeClosed;
    }

    private void Refresh()
    {
        if (_goal.canClaim)
        {
            lockIconAnimator.SetTrigger(OnUnlockTrigger);
            Sounds.PlaySound(onUnlockSound);
            gotItButtonMessage.Text = $"<size=88%>{Translator.Phrase("generic_collectbutton_txt")}</size>";
        }
        progressSlider.Value = GoalProgress.Share(_goal);
        progressDisplay.Text = GoalProgress.Words(_goal);
    }

    private void OnGoalProgress(GoalProgressedEvent progressed)
    {
        if (progressed.goal.goalData.id == _goal.goalData.id) Refresh();
    }

    private void OnGotItButton()
    {
        _actionLayer?.OnGoalProgress -= OnGoalProgress;
        if (_goal.canClaim) _entityStats.CurrentStage?.ClaimGoal(_goal);
        Close();
    }
}
