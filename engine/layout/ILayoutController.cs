namespace Lantern;

/// <summary>A component that sets places and sizes: its children's (a group) or its own (a fitter).</summary>
public interface ILayoutController
{
    /// <summary>Called when something it depends on changed: first for the width, then for the height.</summary>
    void Arrange(Axis axis);
}
