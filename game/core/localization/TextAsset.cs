using Veltrane;

namespace Localization;

/// <summary>A text that is delivered like other content.</summary>
public sealed record TextAsset(string Name, string Text) : IDataAsset;
