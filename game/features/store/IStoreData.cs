namespace Veltrane;

/// <summary>What the store sells.</summary>
public interface IStoreData : IStaticData;
