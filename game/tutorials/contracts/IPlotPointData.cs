namespace Quarn.Framework;

/// <summary>A record of a tutorial. No two records of a stage have the same id, whatever their kinds.</summary>
public interface IPlotPointData : IStaticData;

/// <summary>One such record as designers write it.</summary>
public interface IPlotPointDataAsset : Veltrane.IDataAsset
{
    string id { get; }

    string name { get; }

    IPlotPointData plotPointData { get; }
}
