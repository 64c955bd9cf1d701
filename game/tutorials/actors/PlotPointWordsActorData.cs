using Localization;
using Veltrane;

namespace Quarn.Implementation;

/// <summary>What texts and speech bubbles share.</summary>
public abstract class PlotPointWordsActorData<TActor>(Color color) : PlotPointActorData<TActor> where TActor : PlotPointBaseActor
{
    [Phrase]
    private string _text = "Text";
    private string? _font;
    private FontStyle _fontStyle;
    private Color _fontColor = color;
    private Alignment _alignment = Alignment.MiddleCenter;

    public string text => _text;

    /// <summary>Null for the game's usual one.</summary>
    public Font? font => _font is null ? null : Font.Parse(_font);

    public FontStyle fontStyle => _fontStyle;

    public Color fontColor => _fontColor;

    public Alignment alignment => _alignment;

    public void SetText(string text) => _text = text;

    /// <summary>In the player's language.</summary>
    public virtual string GetText() => Translator.Phrase(_text);

    public void ApplyStyle(Label label) => (label.Font, label.FontStyle, label.Color, label.Alignment) = (font, _fontStyle, _fontColor, _alignment);
}
