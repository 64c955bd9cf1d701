using Veltrane;

namespace UI;

/// <summary>A tab for a set of cards: how many of them the player has, and whether one can rise.</summary>
public class CharacterUpgradeScreenTab : Component
{
    [Authored]
    private SceneObject _tapBackground = null!, _alert = null!;

    [Authored]
    private Label _tapText = null!, _stats = null!;

    [Authored]
    private Color _activeColor, _inactiveColor;

    private ICurrency[]? _currencies;

    public event Action OnClick
    {
        add => Get<Button>()!.Clicked.Add(value);
        remove => Get<Button>()!.Clicked.Remove(value);
    }

    /// <summary>Whether this is the chosen tab.</summary>
    public void SetActive(bool active)
    {
        _alert.SetActive(false);
        _tapBackground.SetActive(active);
        _tapText.Color = active ? _activeColor : _inactiveColor;
    }

    public void SetCurrencies(ICurrency[] currencies) => _currencies = currencies;

    public void Refresh()
    {
        if (_currencies is null) return;
        _stats.Text = $"{_currencies.Count(card => card.obtained)}/{_currencies.Length}";
        _alert.SetActive(_currencies.Cast<IUpgradeableCurrency>().Any(card => card.CanUpgrade()));
    }
}
