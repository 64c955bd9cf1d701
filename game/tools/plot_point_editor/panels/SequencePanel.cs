/*
 * Writes the sequence's id into the label whenever the controller raises onSequenceLoaded; until
 * then the label is left alone.
 */
namespace Quarn.Tools;

/// <summary>Names the sequence that is loaded.</summary>
public class SequencePanel : CanvasGroupContextReceiver
{
    [Authored]
    private EditorPlotPointController _controller = null!;

    [Authored]
    private Label _sequenceLabel = null!;

    protected override void OnCreated() => _controller.onSequenceLoaded += sequence => _sequenceLabel.Text = sequence.id;
}
