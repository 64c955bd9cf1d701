namespace UI;

/// <summary>A place in the town where a business can stand.</summary>
public class GeneratorPlaceholder : Component
{
    /// <summary>The places are taken in this order, which begins with the first business.</summary>
    [Authored(Optional = true)]
    public int Order;

    /// <summary>Whether the business is built like those on the left of the street.</summary>
    [Authored(Optional = true)]
    public bool Left;
}
