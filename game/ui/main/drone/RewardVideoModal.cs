/*
 * Offers the current content's timed reward for a video or a ticket. Show must come first: it
 * loads the reward, fills both pages and connects the buttons. Payment goes through Pay, which
 * claims, grants and turns to the success page; the granted amounts come in through a listener and
 * are kept until Close sprays them. Declining claims without granting, so the wait starts anew and
 * the drone leaves. Closing without either leaves the reward unclaimed.
 */
using Localization;
using UI.Buttons;
using Veltrane;

namespace UI.Modals;

/// <summary>The drone's offer. A video or a ticket pays it and turns the page; declining sends the drone away, closing lets it stay.</summary>
public class RewardVideoModal : VideoOfferModal
{
    [Authored]
    private Button _buttonNope = null!;

    [Authored]
    private RewardedVideoButton _buttonYes = null!;

    [Authored]
    private Button _buttonSweet = null!;

    [Authored]
    private Label _titleDisplay = null!;

    [Authored]
    private Label _successTitleDisplay = null!;

    [Authored]
    private Label _offerMessageDisplay = null!;

    [Authored]
    private Label _successMessageDisplay = null!;

    [Authored]
    private Label _successRewardMessageDisplay = null!;

    [Authored]
    private Label _rewardAmountDisplay = null!;

    [Authored]
    private Label _rewardSuccessAmountDisplay = null!;

    [Authored]
    private Picture _rewardIconDisplay = null!;

    [Authored]
    private Picture _rewardIconSuccessDisplay = null!;

    [Authored]
    private SceneObject _watchVideoContent = null!;

    [Authored]
    private SceneObject _successContent = null!;

    [Authored]
    private SceneObject _adTicketsPromo = null!;

    private ITimedReward _timedReward = null!;
    /// <summary>
    /// Granted but not yet flown to the header. Empty before a payment and again after Close.
    /// </summary>
    private CurrencyAmount[] _unsprayed = [];
    /// <summary>
    /// Guards Claim, so that the timed reward is claimed once per dialog, be it by paying or by
    /// declining.
    /// </summary>
    private bool _isClaimed;

    public void Show(string placementId)
    {
        _buttonYes.SetPlacementId(placementId);
        _buttonYes.Offer(Translator.Phrase("generic_get_reward_txt"), RewardedVideoButton.PossibleAdTicketStates.ADTICKETS_USEONLY);
        _adTicketsPromo.SetActive(LacksAdTickets);
        _timedReward = DependencyContainer.Resolve<ITimedRewardsManager>().GetTimedReward(_entityStats.CurrentContent!.contentData.TimedVideoRewardId)!;
        // The reward must be a currency reward; the cast throws for another kind.
        Describe((CurrencyRewardData)DependencyContainer.Resolve<IRewardManager>().GetReward(_timedReward.timedRewardData.rewardId)!.rewardData);
        // Listening starts before a payment can be made, so that the granted amounts aren't
        // missed. The reward is passed along to tie the listener to it.
        this.Listen<GrantTimedRewardsAction>(_actionManager, granted => _unsprayed = granted.CurrencyRewards, _timedReward);
        OnVideoOrTicket(Pay);
        _buttonSweet.Clicked.Add(Close);
        _buttonNope.Clicked.Add(OnNoButton);
    }

    public override void Close()
    {
        // After a decline or a plain close the list is empty and nothing flies.
        foreach (CurrencyAmount paid in _unsprayed)
        {
            _actionManager.Spray(
                _entityStats.GetCurrency(paid.currencyId)!, paid.currencyAmount, _timedReward.timedRewardData.id,
                _rewardIconSuccessDisplay.Node.Center(), ParticleCount.Medium);
        }
        // Emptied so that a further Close doesn't spray the same amounts again.
        _unsprayed = [];
        base.Close();
    }

    private void Describe(CurrencyRewardData reward)
    {
        ICurrencyVisualData? looks = _entityStats.GetCurrency(reward.currencyId)?.GetVisuals();
        // A currency without visuals gives an empty name. Otherwise both forms are needed: "Coins"
        // for the running text and "COINS" for the titles and the success message.
        string name = looks?.CurrencyName ?? "", capitals = name.ToUpperInvariant();
        _titleDisplay.Text = _successTitleDisplay.Text = Translator.PhraseVar("rewardvideo_header", capitals);
        _offerMessageDisplay.Text = Translator.PhraseVar("rewardvideo_message", name);
        _successMessageDisplay.Text = Translator.PhraseVar("rewardvideo_success_message", capitals);
        _successRewardMessageDisplay.Text = Translator.PhraseVar("rewardvideo_success_body", name);
        _rewardIconDisplay.Sprite = _rewardIconSuccessDisplay.Sprite = looks?.IconSmall;
        // The upper bound of the reward is shown on both pages: a max of 50 reads "x50".
        _rewardAmountDisplay.Text = _rewardSuccessAmountDisplay.Text = $"x{reward.max}";
    }

    private void Pay()
    {
        // If the claim was already made, nothing is granted and the page doesn't turn.
        if (!Claim()) return;
        // The spray is marked as manual because Close does it, from the icon on the success page.
        _timedReward.GrantRewards(friendBonus: false, SprayVisuals.ManuallyCalled, ParticleCount.Medium);
        _watchVideoContent.SetActive(false);
        _successContent.SetActive(true);
    }

    private void OnNoButton()
    {
        // The result doesn't matter here: the dialog closes whether or not the reward had been
        // claimed before.
        Claim();
        Close();
    }

    /// <summary>Begins the wait for the next drone; false when that has been done.</summary>
    private bool Claim()
    {
        if (_isClaimed) return false;
        _isClaimed = true;
        _timedReward.Claim();
        // Hides the drone at once, without waiting for an event. There may be no controller to
        // find.
        SceneObject.FindAny<DroneController>()?.HideDrone();
        return true;
    }
}
