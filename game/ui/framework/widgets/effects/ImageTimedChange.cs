using System.Collections;

namespace UI;

/// <summary>A slideshow, which also runs while game time stands still.</summary>
public class ImageTimedChange : Component
{
    [Authored]
    private Picture image = null!;

    [Authored]
    private Sprite[] spritesList = null!;

    /// <summary>The seconds that a sprite is shown.</summary>
    [Authored(Optional = true)]
    private float timeInterval = 1;

    private Routine? _running;
    private int _shown;

    protected override void OnEnabled() => _running = StartRoutine(ShowSprites());

    protected override void OnDisabled() => StopRoutine(_running);

    private IEnumerator ShowSprites()
    {
        for (var wait = new WaitRealSeconds(timeInterval); spritesList.Length > 0; _shown = (_shown + 1) % spritesList.Length)
        {
            image.Sprite = spritesList[_shown];
            yield return wait;
        }
    }
}
