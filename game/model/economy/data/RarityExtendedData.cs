namespace Veltrane;

/// <summary>A place for what one game adds to its rarities.</summary>
public class RarityExtendedData;
