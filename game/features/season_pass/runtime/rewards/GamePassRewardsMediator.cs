/*
 * Binds a reward object to a tier for which a reward can be made. One shared template is
 * overwritten with the tier's amount and currency and asked for a reward at once, so the tiers
 * have to be done one after another. When that throws, the tier is logged and passed over, and the
 * loop goes on.
 */
using Veltrane;

namespace Features.GamePass;

/// <summary>Makes a reward of the game's model for each tier of both tracks.</summary>
public class GamePassRewardsMediator : IRewardObjectsMediator
{
    private const string TemplateId = "GP_Reward";

    public void Initialize()
    {
        foreach (ITrackReward tier in Running.Pass.Tracks.SelectMany(track => track.Rewards))
        {
            if (LoadReward(tier, Running.Services) is { } reward) Running.Runner.BindRewardObject(new RewardObject(reward, tier));
        }
    }

    private static IReward? LoadReward(ITrackReward tier, DependencyContainer services)
    {
        IGamePassRewardData? template = services.Resolve<IStaticDataManager>().GetData<IGamePassRewardData>(TemplateId);
        try
        {
            // A missing template throws here, inside the try, and so is logged for the tier at
            // hand.
            var row = tier.GetData<RewardData>();
            (template!.amount, template.currencyID) = (row.Amount, row.Reward);
            return ((IRewardData)template).CreateReward(
                services.Resolve<ICurrencyManager>(), services.Resolve<IRewardManager>(), services.Resolve<IActionManager>(), null);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception($"[GamePass] Error loading reward object for the reward: {tier.RewardId} Exception: {failure}"));
            return null;
        }
    }
}
