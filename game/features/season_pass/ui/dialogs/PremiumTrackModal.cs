/*
 * Adds up what the premium track pays, one total for each kind of reward, and unlocks the track
 * when the player continues. PlaceOf ties each currency to a position in _rewards, so the two must
 * keep the same order.
 */
using Veltrane;

namespace Features.GamePass;

/// <summary>Shows what the premium track holds, and opens it.</summary>
public class PremiumTrackModal : GamePassThemedModal
{
    /// <summary>Hard currency, soft currency, cards of people, tickets.</summary>
    [Authored]
    private GamePassRewardLite[] _rewards = null!;

    private static ITrack PremiumTrack => Running.Pass.Tracks[1];

    public override void Initialize()
    {
        base.Initialize();
        // Amounts are cut to whole numbers before they are summed. Rewards at place -1 are
        // gathered too, but no view reads them.
        ILookup<int, int> amounts = PremiumTrack.Rewards.Select(reward => reward.GetRewardObject()).OfType<RewardObject>()
            .ToLookup(reward => PlaceOf(reward.Currency?.currencyData), reward => (int)reward.CurrencyAmount.currencyAmount);
        foreach ((int place, GamePassRewardLite view) in _rewards.Index())
        {
            // A place without rewards gives an empty group and so 0, which hides its view; 100 and
            // 50 at one place show 150.
            int total = amounts[place].Sum();
            view.Object.SetActive(total >= 1);
            view.SetReward(total);
        }
    }

    protected override void OnContinue() => Running.Runner.UnlockTrack(PremiumTrack.GetState());

    private static int PlaceOf(ICurrencyData? currency) => currency switch
    {
        { CurrencyType: CurrencyType.Currency, id: "shrd_currency_hard" } => 0,
        { CurrencyType: CurrencyType.Currency, id: "mg01_currency_soft" } => 1,
        { CurrencyType: CurrencyType.CardCharacter } => 2,
        { CurrencyType: CurrencyType.Currency, id: "shrd_currency_skipits" } => 3,
        _ => -1,
    };
}
