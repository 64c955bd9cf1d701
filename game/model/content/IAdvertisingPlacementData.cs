namespace Veltrane;

/// <summary>A place in the game where an advertisement is offered.</summary>
public interface IAdvertisingPlacementData : IStaticData;
