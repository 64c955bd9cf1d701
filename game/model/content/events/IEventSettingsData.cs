namespace Veltrane;

/// <summary>The rewards of a timed event and where they can be claimed.</summary>
public interface IEventSettingsData : IStaticData;
