namespace Lantern;

public enum Axis
{
    Horizontal,
    Vertical,
}
