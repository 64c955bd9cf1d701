using Veltrane;

namespace UI.Screens;

/// <summary>The colours of the amounts in the header, and its add button.</summary>
public class HeaderVisualData : VisualRecord
{
    private string _id = "";
    private Color _gameCurrencyColor = ColorExtensions.Blank;
    private Named<Sprite> _addGameCurrencyButton;
    private Color _addGameCurrencyButtonPlusSignColor = ColorExtensions.Blank;
    private Color _hardCurrencyColor = ColorExtensions.Blank;
    private Color _softCurrencyColor = ColorExtensions.Blank;
    private Color _adTicketsCurrencyColor = ColorExtensions.Blank;
    private Color _timeSkipCurrencyColor = ColorExtensions.Blank;

    public override string id => _id;

    public Color GameCurrencyColor => _gameCurrencyColor;

    public Sprite? AddGameCurrencyButton => _addGameCurrencyButton;

    public Color AddGameCurrencyButtonPlusSignColor => _addGameCurrencyButtonPlusSignColor;

    public Color HardCurrencyColor => _hardCurrencyColor;

    public Color SoftCurrencyColor => _softCurrencyColor;

    public Color AdTicketsCurrencyColor => _adTicketsCurrencyColor;

    public Color TimeSkipCurrencyColor => _timeSkipCurrencyColor;

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (HeaderVisualData)overrideVisuals;
        _gameCurrencyColor = Prefer(other._gameCurrencyColor, _gameCurrencyColor);
        _addGameCurrencyButtonPlusSignColor = Prefer(other._addGameCurrencyButtonPlusSignColor, _addGameCurrencyButtonPlusSignColor);
        _hardCurrencyColor = Prefer(other._hardCurrencyColor, _hardCurrencyColor);
        _softCurrencyColor = Prefer(other._softCurrencyColor, _softCurrencyColor);
        _addGameCurrencyButton = Prefer(other._addGameCurrencyButton, _addGameCurrencyButton);
    }

    private static Color Prefer(Color theirs, Color ours) => theirs.IsCloseTo(ColorExtensions.Blank) ? ours : theirs;
}
