namespace Veltrane;

/// <summary>The store's place in the save; nothing is kept there yet.</summary>
public class StoreSavedData;
