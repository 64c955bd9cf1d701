namespace UI;

/// <summary>Says which business stands on a piece of the town.</summary>
public class MapTileDisplay : Component
{
    [Authored(Optional = true)]
    public GeneratorRow? row;
}
