using System.Collections;
using Core;
using Veltrane;

namespace UI.Screens;

/// <summary>Leads through the darkened town after an upgrade, and shows at each business what it has gained.</summary>
public class MainScreenUpgradeAnimation : Component
{
    private const int FirstStageToShowPower = 3;
    private const float PowerSeconds = 2.5f;

    [Authored]
    private SceneObject inputBlocker = null!;

    [Authored]
    private SceneObject overlay = null!;

    [Authored]
    private float delayBeforeCashTextChange;

    [Authored]
    private float delayAfterCashTextChange;

    private ScreenManager _screenManager = null!;
    private MainScreen _mainScreen = null!;
    private IStage _currentStage = null!;

    public bool CurrentlyAnimating { get; private set; }

    public void Initialize(MainScreen mainScreen, DependencyContainer container)
    {
        _mainScreen = mainScreen;
        _screenManager = container.Resolve<ScreenManager>();
        _currentStage = container.Resolve<IStage>();
    }

    /// <summary>Whether the card's present level has changed anything that is open now.</summary>
    public bool CanShow(IUpgradeableCurrency card) => GetModifiedEntities(card).Any(step => step.isValid);

    /// <summary>Shows what the card's present level has changed. A tap ends it, and does nothing else meanwhile.</summary>
    public void ShowAnimation(IUpgradeableCurrency card) => StartRoutine(ShowUpgradeSequenceAnimation(GetModifiedEntities(card)));

    /// <summary>Ends it early, and leaves all as it would have been at its end.</summary>
    public void Stop() => StopAllRoutines();

    /// <summary>First the ground floor, then every business of the stage, also those that gain nothing.</summary>
    internal Queue<ModifiedEntities> GetModifiedEntities(IUpgradeableCurrency card)
    {
        Queue<ModifiedEntities> steps = [];
        ILookup<bool, IModifierData> isPower =
            card.getChangedModifiersForLevel(card.currentLevel).ToLookup(modifier => modifier.modifierCategoryId.Contains("ascension_power"));
        if (isPower.Count == 0) return steps;
        if (PexilLoader.Instance.CurrentStageIndex is not < FirstStageToShowPower && _mainScreen.Map.GetMapCharacterGenerator() is { } people)
        {
            foreach (IModifierData power in isPower[true]) steps.Enqueue(new ModifiedEntities(card, [power]) { characterGenerators = new([people]) });
        }
        foreach (IGenerator generator in _currentStage.generators)
        {
            IEnumerable<IModifierData> own = isPower[false].Where(modifier => modifier.affectAll || modifier.modifiableId == generator.generatorData.id);
            steps.Enqueue(new ModifiedEntities(card, own) { modifiedGenerator = generator });
        }
        return steps;
    }

    private static Sprite? IconOf(IModifierData modifier) => UpgradeFacts.CategoryLook(modifier)?.ModifierRewardIcon;

    private IEnumerator ShowUpgradeSequenceAnimation(Queue<ModifiedEntities> steps)
    {
        // A button that the player isn't to see yet must not come back with the others.
        SceneObject[] hidden = Array.FindAll(
            [_mainScreen.GoalDisplay, _mainScreen.ActionArrows, _mainScreen.UpgradeMode.Object, _mainScreen.EventButton.Object, _mainScreen.GamePassButton.Object],
            control => control.Active);
        try
        {
            SetAnimating(true, hidden);
            SetOldCashValues(steps);
            foreach (ModifiedEntities step in steps.Where(step => step.isValid))
            {
                yield return step.modifiedGenerator is { } generator ? AnimateModifiedGenerators(step, generator) : AnimateAdditionalAnimators(step);
                yield return null;
            }
        }
        finally
        {
            foreach (ModifiedEntities step in steps)
            {
                if (step is { isValid: true, modifiedGenerator: { } generator }) _mainScreen.GetGeneratorRow(generator.generatorData.id).RefreshPayout();
            }
            SetAnimating(false, hidden);
            _mainScreen.RestUpgradeMode();
            _screenManager.CheckForClearMainScreen();
        }
    }

    private void SetAnimating(bool animating, SceneObject[] controls)
    {
        CurrentlyAnimating = animating;
        inputBlocker.SetActive(animating);
        overlay.SetActive(animating);
        _screenManager.SetBarsVisible(!animating);
        _screenManager.HighPriorityCanvas.Enabled = _screenManager.ModalCanvas.Enabled = !animating;
        foreach (SceneObject control in controls) control.SetActive(!animating);
    }

    private void SetOldCashValues(Queue<ModifiedEntities> steps)
    {
        foreach (ModifiedEntities step in steps.Where(step => step.isValid))
        {
            if (step.modifiedGenerator is not { } generator) continue;
            if (step.modifiers.LastOrDefault(modifier => !modifier.modifierCategoryId.Contains("speed")) is not { } takings) continue;
            (double amount, double previous) = step.AmountsOf(takings);
            _mainScreen.GetGeneratorRow(generator.generatorData.id).SetPayoutText(generator.payout / (amount / previous));
        }
    }

    private IEnumerator AnimateModifiedGenerators(ModifiedEntities step, IGenerator generator)
    {
        GeneratorRow row = _mainScreen.GetGeneratorRow(generator.generatorData.id);
        row.Highlight();
        try
        {
            yield return ScrollTo(row.GeneratorId);
            foreach (IModifierData modifier in step.modifiers)
            {
                (double amount, double previous) = step.AmountsOf(modifier);
                row.PlayPermanentUpgradeAnimation(IconOf(modifier), amount, previous);
                yield return new WaitSeconds(delayBeforeCashTextChange);
                row.SetPayoutText(generator.payout);
                yield return new WaitSeconds(delayAfterCashTextChange);
            }
        }
        finally
        {
            row.RemoveHighlight();
        }
    }

    private IEnumerator AnimateAdditionalAnimators(ModifiedEntities step)
    {
        foreach (CharacterGeneratorRow row in step.characterGenerators)
        {
            row.SetFace(step.currency.GetVisuals()?.iconCard);
            row.ShowUpgradeObject(true);
            row.Highlight();
            try
            {
                yield return ScrollTo(row.Object.Name);
                foreach (IModifierData modifier in step.modifiers)
                {
                    (double amount, double previous) = step.AmountsOf(modifier);
                    row.PlayPermanentUpgradeAnimation(IconOf(modifier), amount, previous);
                    yield return new WaitSeconds(PowerSeconds);
                }
            }
            finally
            {
                row.ShowUpgradeObject(false);
                row.RemoveHighlight();
            }
        }
    }

    private IEnumerator ScrollTo(string row)
    {
        bool isThere = false;
        _mainScreen.AnchorHandler!.GoToAnchor(row + ":TOP", () => isThere = true);
        while (!isThere) yield return null;
    }
}
