namespace Veltrane;

public interface ICollectorVisualData;
