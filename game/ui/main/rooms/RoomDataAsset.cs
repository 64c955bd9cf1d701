using Veltrane;

namespace UI;

/// <summary>What designers may one day say about a room.</summary>
public class RoomDataAsset : IDataAsset;
