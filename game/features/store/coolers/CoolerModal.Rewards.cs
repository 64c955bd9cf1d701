using System.Numerics;
using Core;
using Services;
using Veltrane;

namespace UI.Modals;

// What the cards say. The rewards are the player's already, so what was held before is worked out backwards.
public partial class CoolerModal
{
    /// <summary>One for each reward, for the overview.</summary>
    private readonly Queue<DisplayCurrencyAmount> _rewardQueue = [];

    /// <summary>The same, those of one currency together, to be shown one by one.</summary>
    private readonly Queue<DisplayCurrencyAmount> _soloRewardQueue = [];
    private EntityStats _entityStats = null!;
    private ICurrencyManager _currencyManager = null!;
    private double _friendBonus;

    private static bool IsFirstGain(ICurrency? currency, double amount) =>
        currency is { currencySavedData.isNew: true, currencyData.CurrencyType: CurrencyType.CardCharacter } && currency.Get() - amount == 0;

    private void QueueRewards(IList<CurrencyAmount> rewards)
    {
        _friendBonus = _type == FreeCrate ? DependencyContainer.Resolve<ISocial>().GetCurrentBonusFriendCount() : 0;
        foreach (CurrencyAmount reward in rewards) QueueForOverview(reward);
        foreach (IGrouping<string, double> amounts in rewards.GroupBy(reward => reward.currencyId, reward => reward.currencyAmount))
        {
            if (_currencyManager.GetCurrency(amounts.Key, silentFailure: true) is { } currency) QueueForReveal(currency, [.. amounts]);
            else Debug.LogError("Currency was null\nCurrency id: " + amounts.Key);
        }
    }

    private void QueueForOverview(CurrencyAmount reward)
    {
        ICurrency? currency = _currencyManager.GetCurrency(reward.currencyId, silentFailure: true);
        double bonus = BonusOn(currency);
        if (bonus > 0) _entityStats.AddCurrencyAmount(reward.currencyId, bonus, "friend_bonus", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        _rewardQueue.Enqueue(new DisplayCurrencyAmount
        {
            currency = currency,
            currencyId = reward.currencyId,
            targetAmount = reward.currencyAmount,
            bonusAmount = bonus,
            displayNew = IsFirstGain(currency, reward.currencyAmount),
        });
    }

    private void QueueForReveal(ICurrency currency, double[] amounts)
    {
        bool isCard = currency.currencyData.CurrencyType is CurrencyType.CardCharacter or CurrencyType.CardBusiness or CurrencyType.CardCollector;
        bool isNew = IsFirstGain(currency, amounts.Sum());
        double held = currency.Get() - amounts.Sum();
        foreach (double amount in amounts)
        {
            _soloRewardQueue.Enqueue(new DisplayCurrencyAmount
            {
                currency = currency,
                startingAmount = held,
                targetAmount = isCard ? held + amount : amount,
                bonusAmount = BonusOn(currency),
                displayNew = isNew,
            });
            held += amount;
            isNew = false;
        }
    }

    private double BonusOn(ICurrency? currency) => currency is not null && currency == _entityStats.SoftCurrency ? _friendBonus : 0;

    /// <summary>What one revealed card shows: it counts from the starting amount to the target, with the bonus as an extra.</summary>
    public class DisplayCurrencyAmount
    {
        public ICurrency? currency;
        public double startingAmount;
        public double targetAmount;
        public double bonusAmount;
        public bool displayNew;

        /// <summary>Only has to be set for a currency that wasn't found.</summary>
        public string currencyId
        {
            get => currency?.currencyData.id ?? field;
            init;
        } = "";
    }
}
