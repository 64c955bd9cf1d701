namespace Veltrane;

public interface IContentData
{
    /// <summary>The cash that businesses pay out.</summary>
    string GameCurrencyId { get; }

    /// <summary>The currency that card upgrades cost.</summary>
    string SoftCurrencyId { get; }
    string[] StageIds { get; }

    /// <summary>The shortest wait between two trade offers, in seconds.</summary>
    float TradeCooldownMin { get; }

    float TradeCooldownMax { get; }
}
