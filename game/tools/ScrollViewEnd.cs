namespace Tools;

public static class ScrollViewEnd
{
    /// <summary>Scrolls a log to its newest line, also one that was added in this frame.</summary>
    public static void ShowEnd(this ScrollView list)
    {
        Layout.Update();
        list.StopMovement();
        list.VerticalPosition = 0;
    }
}
