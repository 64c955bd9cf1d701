namespace UI.Modals.EventModals;

/// <summary>The way into an event that shows only its milestones.</summary>
public class EventEnterModal : EventEnterModalBase
{
    /// <summary>What there is to win by playing it through.</summary>
    [Authored]
    private Label eventCompleteDescription = null!;

    protected override void Fill()
    {
        base.Fill();
        eventCompleteDescription.Text = CurrentEvent?.LocalizedCompleteDescription ?? "";
    }
}
