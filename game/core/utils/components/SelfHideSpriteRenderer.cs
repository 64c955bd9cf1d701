namespace Core.Utils;

/// <summary>Hides and shows a sprite, for animations and controls to call; its object stays active.</summary>
public class SelfHideSpriteRenderer : Component
{
    [Authored(Optional = true)]
    private bool _startHidden;

    [Authored]
    private WorldSprite _spriteRenderer = null!;

    public void Hide() => _spriteRenderer.Enabled = false;

    public void Show() => _spriteRenderer.Enabled = true;

    protected override void OnStarted()
    {
        if (_startHidden) Hide();
    }
}
