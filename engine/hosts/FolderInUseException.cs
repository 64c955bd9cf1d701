namespace Lantern;

/// <summary>Another run of the program has the data folder.</summary>
public sealed class FolderInUseException(Exception cause) : IOException("The program is already running there.", cause);
