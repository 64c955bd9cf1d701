namespace Veltrane;

/// <summary>How the bank fills.</summary>
public interface IBankConfigurationData : IStaticData;
