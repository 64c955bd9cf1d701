using Veltrane;

namespace UI.Screens;

public class HeaderVisualDataAsset : VisualDataAsset<HeaderVisualData>;
