namespace Veltrane;

/// <summary>Where on this button the smart pointer sits.</summary>
public class ActionIndicatorSettings : Component
{
    [Authored(Optional = true)]
    private float _xOffset;

    [Authored(Optional = true)]
    private float _yOffset;

    [Authored(Optional = true)]
    private bool _flip;

    public float XOffset => _xOffset;

    public float YOffset => _yOffset;

    public bool Flip => _flip;
}
