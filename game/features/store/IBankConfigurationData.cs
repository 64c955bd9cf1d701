namespace Veltrane;

/// <summary>How the bank fills.</summary>
[Unfinished("its members")]
public interface IBankConfigurationData : IStaticData;
