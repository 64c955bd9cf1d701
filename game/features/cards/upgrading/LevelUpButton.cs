namespace UI;

/// <summary>The look of a button that raises a card: another one while something is missing, since it then leads to a price.</summary>
public class LevelUpButton : Component
{
    [Authored]
    private Sprite _ready = null!, _missing = null!;

    public void Show(bool isReady) => Get<Picture>()!.Sprite = isReady ? _ready : _missing;
}
