namespace Veltrane;

/// <summary>What the store sells.</summary>
[Unfinished("its members")]
public interface IStoreData : IStaticData;
