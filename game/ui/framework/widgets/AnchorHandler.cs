namespace UI;

/// <summary>Scrolls to named places. So far it never does.</summary>
public class AnchorHandler : Component
{
    public bool IsScrolling => false;
}
