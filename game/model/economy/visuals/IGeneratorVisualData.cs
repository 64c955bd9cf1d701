namespace Veltrane;

public interface IGeneratorVisualData;
