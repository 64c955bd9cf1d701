namespace Veltrane;

/// <summary>A place for what one game adds to its contents.</summary>
public class ContentExtendedData;
