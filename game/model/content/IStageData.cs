namespace Veltrane;

public interface IStageData;
