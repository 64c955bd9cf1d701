using System.Numerics;
using Core.Utils;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Counts the contest in. It is a part of the battle, and none of the screen manager's dialogs.</summary>
public class CountDownModal : Modal
{
    [Authored]
    private Label countDownDisplay = null!;

    /// <summary>A phrase's key.</summary>
    [Authored, Phrase]
    private string finalMessage = null!;

    [Authored]
    private float closeDelay;

    private readonly DelayedStep _next = new();

    public void Initialize(int seconds) => Count(seconds);

    protected override void OnFrame() => _next.Tick();

    private void Count(int secondsLeft)
    {
        countDownDisplay.Text = secondsLeft > 0 ? $"{secondsLeft}" : Translator.Phrase(finalMessage);
        Tween.To(this, 0.3f, 1, 0.35f, Ease.BackOut, scale => countDownDisplay.Node.LocalScale = new Vector3(scale));
        if (secondsLeft > 0) _next.After(1, () => Count(secondsLeft - 1));
        else _next.After(closeDelay, Finish);
    }

    private void Finish()
    {
        BossBattleController.instance?.CountDownComplete();
        Object.Destroy();
    }
}
