namespace UI.Tools;

/// <summary>Takes a certain place among its siblings.</summary>
public class ForceSiblingIndex : Component
{
    [Authored(Optional = true)]
    private int targetIndex = -1;

    private int LastIndex => Node.Parent!.ChildCount - 1;

    public void SetTargetIndex(int index)
    {
        targetIndex = index;
        Apply();
    }

    public void GoUp() => SetTargetIndex(Math.Max(0, Node.SiblingIndex - 1));

    public void GoDown() => SetTargetIndex(Math.Min(LastIndex, Node.SiblingIndex + 1));

    protected override void OnCreated() => Apply();

    private void Apply()
    {
        if (targetIndex >= 0 && targetIndex <= LastIndex) Node.SiblingIndex = targetIndex;
    }
}
