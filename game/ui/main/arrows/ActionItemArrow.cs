using Vuxo.Audio;

namespace UI;

/// <summary>The arrow at an edge of the screen that leads to the next thing to do beyond it.</summary>
public class ActionItemArrow : Button
{
    [Authored(Optional = true)]
    public string soundActionArrowClicked = "";

    /// <summary>Called with the id of the place that the arrow leads to.</summary>
    public Action<int>? goToActionItem;

    private int _actionItemId;

    /// <param name="actionItemId">An item's <see cref="ActionItem.objectGuid"/>; 0 leads nowhere.</param>
    public void SetActionItem(int actionItemId) => _actionItemId = actionItemId;

    public void OnClickButton()
    {
        if (_actionItemId == 0) return;
        Sounds.PlaySound(soundActionArrowClicked);
        goToActionItem?.Invoke(_actionItemId);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Clicked.Add(OnClickButton);
    }
}
