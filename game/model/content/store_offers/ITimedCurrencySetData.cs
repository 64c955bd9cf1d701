namespace Veltrane;

/// <summary>A shelf of cards that changes whenever its time has run out.</summary>
public interface ITimedCurrencySetData : IStaticData;
