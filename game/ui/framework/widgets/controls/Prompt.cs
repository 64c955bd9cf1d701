namespace UI;

/// <summary>Has the place, but not yet the looks, of something that points at a control.</summary>
public class Prompt : Component
{
    public enum Direction
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    public void Initialize(LayoutRect target, Direction direction)
    {
    }
}
