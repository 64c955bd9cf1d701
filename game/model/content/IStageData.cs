namespace Veltrane;

public interface IStageData : IStaticData;
