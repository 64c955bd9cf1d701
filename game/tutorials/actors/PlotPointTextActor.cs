/*
 * Shows a record's text in a label, with the record's style, font size and box.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Words that nobody says.</summary>
public class PlotPointTextActor : PlotPointBaseActor
{
    [Authored]
    private Label _text = null!;

    private PlotPointTextActorData Record => (PlotPointTextActorData)data;

    /// <summary>
    /// Only the font must match; Show sets the rest from the new record.
    /// </summary>
    public override bool ShouldReuse(IPlotPointActorData actorData) => actorData is PlotPointTextActorData other && other.font == Record.font;

    /// <summary>
    /// Taken from the record, not measured, so longer words do not change it.
    /// </summary>
    public override Vector2 GetDimensions() => Record.dimensions;

    protected override void Show()
    {
        SetName(_text.Text = Record.GetText());
        Record.ApplyStyle(_text);
        // Set after ApplyStyle, so that the record's own size has the last word.
        _text.FontSize = Record.fontSize;
        Rect.SetSize(Record.dimensions);
    }
}

public class PlotPointTextActorData() : PlotPointWordsActorData<PlotPointTextActor>(Color.White)
{
    private Vector2 _dimensions = new(100);
    private int _fontSize = 14;

    public Vector2 dimensions => _dimensions;

    public int fontSize => _fontSize;
}
