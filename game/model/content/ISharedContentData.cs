namespace Veltrane;

/// <summary>The ids that the main game and the events share.</summary>
public interface ISharedContentData : IStaticData
{
    string HardCurrencyId { get; }

    string AdTicketCurrencyId { get; }

    string Timeskip1HourCurrencyId { get; }

    string Timeskip4HourCurrencyId { get; }

    string Timeskip24HourCurrencyId { get; }

    string TradesUnlockConditionId { get; }
}
