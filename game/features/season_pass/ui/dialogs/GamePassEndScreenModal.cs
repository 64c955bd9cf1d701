/*
 * Settles a pass that has ended. Initialize first claims the tasks that are ready, then reads the
 * tracks, works out the figures and shows either a card for each currency still to be paid or a
 * summary of the progress. The figures stay in fields, because OnContinue passes them on when it
 * finalizes the pass.
 */
using Localization;
using Features.Cards;
using UI.Modals;
using Veltrane;

namespace Features.GamePass;

/// <summary>Closes a pass that has ended: shows what is still to be paid, or else how far the player has come.</summary>
public class GamePassEndScreenModal : GamePassThemedModal
{
    private const int CardsInRow = 3;

    [Authored]
    private SceneObject _noRewardsParent = null!;
    [Authored]
    private Label _milestoneReachedText = null!;
    [Authored]
    private Label _pointsEarnedText = null!;
    [Authored]
    private Label _prizesUnlockedText = null!;
    [Authored]
    private SceneObject _claimRewardsParent = null!;

    /// <summary>A row of cards.</summary>
    [Authored]
    private Template _rewardCardParent = null!;
    [Authored]
    private Node _rewardCardParentRowParent = null!;
    [Authored]
    private Template _rewardCardTemplate = null!;
    [Authored]
    private Label _continueButtonText = null!;

    private int _milestoneReachedValue;
    private int _prizesUnlockedValue;
    private int _readyRewards;

    /// <summary>
    /// The order counts: the tracks are read after the tasks have been claimed, so that points and
    /// rewards gained by those claims can show in the figures.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        // They count, also for who never opened the pass again.
        foreach (ITask task in Running.Pass.Tasks.FindAll(task => task.Status == TaskStatus.ReadyForClaim)) Running.Runner.ClaimTask(task.GetState());
        List<ITrack> tracks = Running.Pass.Tracks;
        ITrack free = tracks[0];
        // Only active tracks count, so rewards of a track that isn't active appear neither in the
        // cards nor in the number of prizes.
        ITrackReward[] rewards = [.. tracks.Where(track => track.Status == TrackStatus.Active).SelectMany(track => track.Rewards)];
        ITrackReward[] ready = Array.FindAll(rewards, reward => reward.Status == TrackRewardStatus.ReadyToClaim);
        // The tier before the next reward is the last one reached: with tier 5 next, this is 4.
        // With no next reward all tiers are done, and the number of rewards is taken.
        _milestoneReachedValue = free.ProgressHandler.NextReward?.Tier - 1 ?? free.Rewards.Count;
        // Prizes already claimed count as unlocked too: two ready and three claimed give 5.
        _prizesUnlockedValue = ready.Length + rewards.Count(reward => reward.Status == TrackRewardStatus.Claimed);
        CurrencyAmount[] unclaimedRewards = [.. ready.Select(reward => reward.GetRewardObject()).OfType<RewardObject>().Select(reward => reward.CurrencyAmount)];
        _readyRewards = unclaimedRewards.Length;

        CoolerModal.DisplayCurrencyAmount[] cards = [.. Merge(unclaimedRewards)];
        // Merge leaves out currencies the game doesn't know, so the cards it really made decide
        // which panel and which button text are shown.
        _claimRewardsParent.SetActive(cards.Length > 0);
        _noRewardsParent.SetActive(cards.Length == 0);
        _continueButtonText.Text = Translator.Phrase(cards.Length > 0 ? "gamepass_general_claim" : "gamepass_endscreen_noclaim_btn");
        _milestoneReachedText.Text = $"{_milestoneReachedValue}";
        _pointsEarnedText.Text = $"{free.ProgressHandler.GainedPoints}";
        _prizesUnlockedText.Text = $"{_prizesUnlockedValue}";
        SpawnCards(cards);
    }

    protected override void OnContinue()
    {
        // Set right meanwhile, the device's clock may have taken the end back.
        if (Running.Pass.Status == GamePassStatus.EndedNotClaimed)
            Running.Runner.FinalizeGamePass(_milestoneReachedValue, _prizesUnlockedValue, _readyRewards);
    }

    /// <summary>A card for each currency that the game knows.</summary>
    private IEnumerable<CoolerModal.DisplayCurrencyAmount> Merge(CurrencyAmount[] amounts)
    {
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        // One card stands for all amounts of a currency: 10 and 5 of the same id become a single
        // card of 15. A group holds at least one amount, so First can't fail.
        foreach (IGrouping<string, double> ofOne in amounts.GroupBy(amount => amount.currencyId, amount => amount.currencyAmount))
        {
            if (currencies.GetCurrency(ofOne.Key, silentFailure: true) is not { } currency) continue;
            yield return new CoolerModal.DisplayCurrencyAmount
            {
                currency = currency,
                targetAmount = ofOne.Sum(),
                displayNew = currency is { currencySavedData.IsNew: true, currencyData.CurrencyType: CurrencyType.CardCharacter }
                    && currency.currencySavedData.Amount == ofOne.First(),
            };
        }
    }

    /// <summary>
    /// Seven cards make rows of three, three and one; without cards no row is created.
    /// </summary>
    private void SpawnCards(CoolerModal.DisplayCurrencyAmount[] cards)
    {
        foreach (CoolerModal.DisplayCurrencyAmount[] ofRow in cards.Chunk(CardsInRow))
        {
            Node row = _rewardCardParent.Create(_rewardCardParentRowParent).Node;
            foreach (CoolerModal.DisplayCurrencyAmount card in ofRow)
                _rewardCardTemplate.Create<CoolerModalCard>(row).Initialize(card, countUp: false, animateCountDisplay: false);
        }
    }
}
