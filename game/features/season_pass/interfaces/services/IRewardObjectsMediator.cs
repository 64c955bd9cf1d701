namespace Features.GamePass;

/// <summary>Gives the tiers what they grant.</summary>
public interface IRewardObjectsMediator
{
    /// <summary>Called for each new pass.</summary>
    void Initialize();
}
