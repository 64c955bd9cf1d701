namespace Veltrane;

public interface ICoolerVisualData;
