/*
 * Explains why a character or collector can't be had yet. Initialize fills the shared face without
 * name or theme, then takes the first reason that fits: game pass, event, goals or a numbered day.
 * The first three show the padlock through ShowPadlock, and all four end in SetFooter.
 */
using Core;
using Localization;
using Veltrane;

namespace Features.Cards;

/// <summary>Somebody who can't be found yet. The card says from when, or where.</summary>
public class CharacterCardDayLocked : Component
{
    [Authored]
    private SceneObject _dayLockedIcon = null!;

    [Authored]
    private Label _dayDisplay = null!;

    [Authored]
    private SceneObject _eventLockedIcon = null!;

    [Authored]
    private Label _dayFooterTitleDisplay = null!;

    [Authored]
    private Label _dayFooterDisplay = null!;

    [Authored]
    private Animator _dayLockedAnimator = null!;

    public void Initialize(IUpgradeableCurrency currency, CharacterCardOptions? options)
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        var entityStats = services.Resolve<EntityStats>();
        ISharedContentData shared = services.Resolve<ISharedContent>().SharedContentData;
        Get<CharacterCardBase>()!.Initialize(
            currency, new CharacterCardBaseOptions { showName = false, setTheme = false, rootObject = options?.rootContainer });

        // The order matters: a card with both reward tags is announced as a game pass prize. The
        // special offer tag overrules only the event tag, so such a card goes on to the goals or
        // the day.
        if (currency.ContainsTagOrRarity(shared.GamePassRewardTag)) ShowPrizeOf("game_pass");
        else if (currency.ContainsTagOrRarity(shared.EventRewardTag) && !currency.ContainsTagOrRarity(shared.SpecialOfferTag)) ShowPrizeOf("event");
        else if (entityStats.IsInEvent || currency.available) ShowGoals();
        else ShowDay(entityStats.GetStageIndex(currency.currencyData.availableStageId) + 1);
    }

    public void OnCardClicked() => _dayLockedAnimator.Play("CharacterCard_DayLocked_TapResponse");

    private static string Capitals(string key) => Translator.Phrase(key).ToUpperInvariant();

    private void ShowPrizeOf(string placeKey)
    {
        ShowPadlock();
        SetFooter("available_in", Capitals(placeKey));
    }

    /// <summary>The day has come, but no goal has brought anything for it yet.</summary>
    private void ShowGoals()
    {
        ShowPadlock();
        SetFooter("complete_goals", Capitals("to_unlock"));
    }

    /// <summary>
    /// Nothing switches the icons back, which works because each state change makes a new view from
    /// the template. ShowDay relies on the authored icons.
    /// </summary>
    private void ShowPadlock()
    {
        _dayLockedIcon.SetActive(false);
        _eventLockedIcon.SetActive(true);
    }

    private void ShowDay(int day)
    {
        _dayDisplay.Text = $"{day}";
        SetFooter("available_at", $"{Capitals("stage_title")} {day}");
    }

    private void SetFooter(string titleKey, string text)
    {
        _dayFooterTitleDisplay.Text = Capitals(titleKey);
        _dayFooterDisplay.Text = text;
    }
}
