using System.Collections;

namespace UI;

/// <summary>Shows one sprite after the other, again and again.</summary>
public abstract class FlipBook : Component
{
    /// <summary>Begins anywhere, so that several side by side don't move alike.</summary>
    [Authored(Optional = true)]
    private bool randomStartPosition;

    /// <summary>The seconds that a sprite is shown.</summary>
    [Authored(Optional = true)]
    private float updateRate = 0.2f;

    [Authored]
    private Sprite[] images = null!;

    private int _spriteIndex;
    private Routine? _running;

    protected abstract void Show(Sprite image);

    protected override void OnEnabled()
    {
        if (randomStartPosition && images.Length > 1) _spriteIndex = Chance.Range(0, images.Length - 1);
        _running ??= StartRoutine(TurnPages(new WaitSeconds(updateRate)));
    }

    protected override void OnDisabled()
    {
        StopRoutine(_running);
        _running = null;
    }

    private IEnumerator TurnPages(WaitSeconds wait)
    {
        while (images.Length > 0)
        {
            _spriteIndex = (_spriteIndex + 1) % images.Length;
            Show(images[_spriteIndex]);
            yield return wait;
        }
    }
}
