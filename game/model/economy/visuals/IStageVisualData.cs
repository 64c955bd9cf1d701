namespace Veltrane;

public interface IStageVisualData;
