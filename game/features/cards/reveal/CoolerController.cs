using Core.Utils;
using Vuxo.Audio;

namespace Features.Cards;

/// <summary>Opens and closes a crate. Its clips say when they are done, by calling <see cref="Opened"/> and <see cref="Closed"/>.</summary>
public class CoolerController : Component
{
    private static readonly int OpenTrigger = Animator.Id("Open");
    private static readonly int CloseTrigger = Animator.Id("Close");

    [Authored]
    private Animator animator = null!;

    [Authored(Optional = true)]
    private SoundClip? coolerOpenSound;

    [Authored(Optional = true)]
    private float coolerOpenSoundDelay;

    public Action? onOpen;

    private readonly DelayedStep _sound = new();
    private Action? _onCloseAnimationFinished;

    /// <summary>Called at once after it was made: it stands there already, in place of dropping from the sky.</summary>
    public void Stand() => animator.Play("Stands");

    public void Open()
    {
        animator.SetTrigger(OpenTrigger);
        if (coolerOpenSound is null) return;
        coolerOpenSoundDelay = Math.Max(coolerOpenSoundDelay, 0);
        _sound.After(coolerOpenSoundDelay, PlaySound);
    }

    public void PlaySound() => Sounds.PlayGenericSound(coolerOpenSound!);

    public void Opened() => onOpen?.Invoke();

    /// <summary>Only for a crate that <see cref="DoesCloseTriggerExist">can close</see>: any other never calls back.</summary>
    public void CloseCrate(Action onClose)
    {
        animator.SetTrigger(CloseTrigger);
        _onCloseAnimationFinished = onClose;
    }

    public void Closed() => _onCloseAnimationFinished?.Invoke();

    public bool DoesCloseTriggerExist() =>
        animator.Exists() && animator.Parameters.Any(parameter => parameter is { Name: "Close", Kind: ParameterKind.Trigger });

    protected override void OnFrame() => _sound.Tick();
}
