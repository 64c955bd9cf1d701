namespace Veltrane;

/// <summary>Base of the designer assets that hold a reward.</summary>
public abstract class RewardDataAsset<TRecord> : StaticDataAsset<TRecord, IRewardData>
    where TRecord : class, IRewardData, new();
