namespace Veltrane;

public interface IStageData : IStaticData
{
    /// <summary>What the player has of the start currency when the stage begins for the first time.</summary>
    double startCurrencyAmount { get; }

    string startCurrencyId { get; }
}
