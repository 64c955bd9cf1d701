using UI.Modals;

/// <summary>Explains to new players what a new day brings.</summary>
public class EducationModalNewStage : Modal
{
    public override Button? PositiveButton => _closeButton;
}
