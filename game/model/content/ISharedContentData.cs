namespace Veltrane;

/// <summary>The ids that the main game and the events share.</summary>
public interface ISharedContentData : IStaticData
{
    string TradesUnlockConditionId { get; }
}
