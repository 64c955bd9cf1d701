/*
 * Fills a dialog from one Promotion, counts its time down and passes the player's answer on.
 * Initialize writes the words, spawns the reward cards and hooks up the buttons; confirming goes
 * through PurchasePromotion of the manager, cancelling closes, with a question first on a last
 * chance. The countdown can start from Initialize or from OnEnabled, whichever finds the dialog
 * both set up and active. SetLastChance replaces it with a fixed phrase, and _lastChance and
 * _usesTimer carry that choice to the other methods.
 */
using System.Collections;
using Core;
using Core.Utils;
using Features.Cards;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Presents a promotion and lets the player take it. It closes when the time is up, unless it is the last chance.</summary>
public class PromotionConfirmationModal : Modal
{
    [Authored]
    private Label title = null!;

    [Authored(Optional = true)]
    private Label? subTitle;

    [Authored]
    private Label timer = null!;

    [Authored]
    private Label value = null!;

    /// <summary>Its first child has the place for one reward, its second those for two, and so on.</summary>
    [Authored]
    private LayoutRect cards = null!;

    [Authored]
    private Button confirmButton = null!;

    [Authored]
    private Button cancelButton = null!;

    [Authored]
    private RewardCardSpawner rewardCardSpawner = null!;

    [Authored(Optional = true)]
    private SceneObject[] lastChanceHighlights = [];

    [Authored(Optional = true)]
    private SceneObject[] lastChanceDisabled = [];

    /// <summary>For every type but the global one.</summary>
    [Authored]
    private SceneObject eventBackground = null!;

    [Authored]
    private SceneObject globalBackground = null!;

    [Authored]
    private SceneObject textValueDisplayParent = null!;

    [Authored(Optional = true)]
    private Label? textValueDisplay;

    [Authored]
    private Picture valueDisplayImage = null!;

    /// <summary>In hexadecimal digits.</summary>
    [Authored(Optional = true)]
    private string timerColor = "";

    private PromotionsManager _promotionsManager = null!;
    private Promotion _promotion = null!;
    /// <summary>
    /// The running countdown, kept so that StartTimer and SetLastChance can stop it.
    /// </summary>
    private Routine? _timerRoutine;
    /// <summary>
    /// Set by OnCancelButton; OnConfirm closes it along with the offer.
    /// </summary>
    private PromotionConfirmationMissOutModal? _question;
    /// <summary>
    /// _usesTimer starts as the promotion's own answer, but a last chance clears it.
    /// </summary>
    private bool _lastChance, _usesTimer, _showedPromoNag;

    public override Button? PositiveButton => confirmButton;

    public override Button? NegativeButton => cancelButton;

    /// <summary>
    /// Meant for one call per dialog: a second would add the button handlers again and spawn
    /// another set of cards.
    /// </summary>
    public void Initialize(Promotion promotion, bool lastChance, PromotionsManager promotionsManager)
    {
        (_promotion, _promotionsManager, _usesTimer) = (promotion, promotionsManager, promotion.UsesTimer);
        ShowWords(promotion.Data);
        ShowRewards();
        confirmButton.Clicked.Add(() => OnConfirm().DoNotAwait());
        cancelButton.Clicked.Add(OnCancelButton);
        // The last chance needs the timer's place too, because its phrase is written into the same
        // label.
        timer.Node.Parent!.Object.SetActive(_usesTimer || lastChance);
        if (lastChance) SetLastChance();
        if (Object.ActiveInTree) StartTimer();
    }

    /// <summary>
    /// Clearing _usesTimer matters: an expired promotion has 0 seconds left, so a countdown would
    /// end at once and close the dialog.
    /// </summary>
    public void SetLastChance()
    {
        (_lastChance, _usesTimer) = (true, false);
        foreach (SceneObject highlight in lastChanceHighlights) highlight.SetActive(true);
        foreach (SceneObject other in lastChanceDisabled) other.SetActive(false);
        timer.Text = Translator.Phrase("promooffer_lastchance");
        timer.Color = Color.White;
        StopRoutine(_timerRoutine);
    }

    /// <summary>The dialog stays when the offer can't be taken.</summary>
    public async Task OnConfirm()
    {
        // The nag flag goes along for analytics only. While the purchase is awaited the dialog can
        // vanish, hence the check before closing.
        if (!await _promotionsManager.PurchasePromotion(_promotion, _lastChance, _showedPromoNag)) return;
        // It waits behind the offer when a third dialog has come between.
        if (_question.Exists()) _question.Close();
        if (this.Exists()) Close();
    }

    public void OnCancelButton()
    {
        // Once the offer is used up there is nothing left to miss, so even a last chance closes
        // without the question.
        if (!_lastChance || _promotion.IsUsedUp)
        {
            Close();
            return;
        }
        // Stays set when the player returns from the question, so a later purchase is reported as
        // one that followed it.
        _showedPromoNag = true;
        _question = _screenManager.ShowModal<PromotionConfirmationMissOutModal>(forceToTopOfQueue: true);
        // The callback is this dialog's own Close, so agreeing to miss out ends the offer's dialog
        // as well.
        _question?.Initialize(onConfirm: Close);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartTimer();
    }

    private void ShowWords(PromotionData data)
    {
        title.Text = _promotion.Title(DependencyContainer.Resolve<EntityStats>().IsInEvent);
        subTitle?.Text = data.DisplaySubtitle;
        value.Text = data.DisplayValue;
        textValueDisplay?.Text = data.offerValue;
        // Text and picture exclude each other: an existing offerValueImage hides the text's
        // parent.
        textValueDisplayParent.SetActive(!data.offerValueImage.Exists);
        valueDisplayImage.Object.SetActive(data.offerValueImage.Exists);
        valueDisplayImage.Sprite = data.offerValueImage;
        bool isGlobal = data.displayIcon == PromotionData.IconOptions.GlobalPromo;
        globalBackground.SetActive(isGlobal);
        eventBackground.SetActive(!isGlobal);
    }

    private void ShowRewards()
    {
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        CurrencyAmount[] contents = DependencyContainer.Resolve<Store>().ContentsOf(_promotion.StoreOfferData);
        // The number of rewards picks the layout: three rewards use child 2. The offer must hold
        // at least one, and cards needs a child for that number.
        Node set = cards.GetChild(contents.Length - 1);
        set.Object.SetActive(true);
        // A layout with fewer places than rewards shows only the first ones.
        var rewards = contents.Take(set.ChildCount).Select(amount => (Currency: currencies.GetCurrency(amount.currencyId)!, Amount: amount.currencyAmount));
        // The sort is stable, so equals keep the offer's order. A new person, coins and a known
        // person get 2, 0 and 1, and appear as coins, known person, new person.
        if (contents.Length > 2) rewards = rewards.OrderBy(reward => Suspense(reward.Currency));
        foreach ((int slot, var reward) in rewards.Index())
            rewardCardSpawner.SpawnRewardCard(reward.Currency, true, reward.Amount, set.GetChild(slot), false);

        // People come last, and of them those whom the player doesn't know yet.
        static int Suspense(ICurrency currency) => currency.currencyData.CurrencyType != CurrencyType.CardCharacter ? 0 : currency.obtained ? 1 : 2;
    }

    private void StartTimer()
    {
        // Initialize and OnEnabled may both come here; stopping the old routine first leaves one
        // countdown at most.
        StopRoutine(_timerRoutine);
        if (_usesTimer) _timerRoutine = StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        string color = string.IsNullOrWhiteSpace(timerColor) ? "FEFA00" : timerColor;
        // The time is read afresh each second rather than counted here, so an expiry from outside
        // also ends the loop. With 1.5 seconds left it waits once more, finds about 0.5 and stops.
        for (var second = new WaitSeconds(1); _promotion.SecondsRemaining > 1;)
        {
            timer.Text = Translator.PhraseVar("specialoffercard_timer_txt", color, TimeConverter.PrettyTime(_promotion.SecondsRemaining));
            yield return second;
        }
        // Not while the screen manager is still bringing the dialog up.
        yield return null;
        Close();
    }
}
