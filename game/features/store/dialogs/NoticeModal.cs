namespace UI.Modals;

/// <summary>A dialog that only tells the player something: its button and its close button both end it.</summary>
public abstract class NoticeModal : Modal
{
    [Authored]
    private Button okButton = null!;

    public override Button? PositiveButton => okButton;

    public override void Initialize()
    {
        base.Initialize();
        okButton.Clicked.Add(Acknowledge);
        _closeButton?.Clicked.Add(Acknowledge);
    }

    protected virtual void OnAcknowledged() => Close();

    private void Acknowledge()
    {
        if (!IsClosed) OnAcknowledged();
    }
}
