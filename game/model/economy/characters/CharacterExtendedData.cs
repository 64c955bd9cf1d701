namespace Veltrane;

/// <summary>A place for what one game adds to its characters.</summary>
public class CharacterExtendedData;
