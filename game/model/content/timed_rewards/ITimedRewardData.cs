namespace Veltrane;

/// <summary>A reward that can be claimed whenever its time has run out.</summary>
public interface ITimedRewardData : IStaticData;
