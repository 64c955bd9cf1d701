using Veltrane;

namespace Vuxo.Audio;

/// <summary>The sounds of one part of the game by their ids.</summary>
public class AudioBank : IDataAsset;
