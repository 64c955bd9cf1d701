/*
 * Shows a speech bubble in three steps: Show lays out the whole text with its words hidden, a
 * tween swells the body, and the TypeText routine uncovers word after word. The words and
 * hiddenWords arrays run in parallel and are made anew for each record, before the routine that
 * reads them starts.
 */
using System.Collections;
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Pops up beside its own place, which is its speaker's, and shows its words one after the other.</summary>
public class PlotPointSpeechBubbleActor : PlotPointBaseActor
{
    private const float FullWidth = 500;

    [Authored(Optional = true)]
    public float bubbleTweenTimeS = 0.35f;

    [Authored(Optional = true)]
    public float textTypeTimeS = 0.325f;

    [Authored]
    private Node _tail = null!;

    [Authored]
    private LayoutRect _body = null!;

    [Authored]
    private Label _text = null!;

    [Authored]
    private LayoutElement _bodyLayout = null!;

    private string[] words = [], hiddenWords = [];
    private Tween? _pop;
    private Routine? _typing;

    private PlotPointSpeechBubbleActorData Record => (PlotPointSpeechBubbleActorData)data;

    /// <summary>
    /// Only the font must match, since Show sets the words, the style and the side again.
    /// </summary>
    public override bool ShouldReuse(IPlotPointActorData actorData) => actorData is PlotPointSpeechBubbleActorData other && other.font == Record.font;

    /// <summary>The middle of its body.</summary>
    public override Vector2 GetPosition() => _body.TransformPoint(new Vector3(_body.Rect.Center, 0)).AsVector2();

    public override Vector2 GetDimensions() => _body.Size;

    protected override void Show()
    {
        string text = Record.GetText();
        SetName(text);
        _text.Text = GenerateWordArrays(text);
        Record.ApplyStyle(_text);
        Flip(Record.flip);
        _bodyLayout.PreferredWidth = text.Length > Record.maxCharacterWidth ? FullWidth : -1;
        // A reused actor may still be popping up or typing its last record; both are stopped, or
        // the old routine would go on writing over the new text.
        _pop?.Stop();
        _pop = Tween.To(this, 0.5f, 1, bubbleTweenTimeS, Ease.ExponentialOut, size => _body.LocalScale = new Vector3(size, size, 1));
        StopRoutine(_typing);
        _typing = StartRoutine(TypeText());
    }

    private void Flip(bool isFlipped)
    {
        // Used as a sign and not as a factor, so flipping the same way twice changes nothing.
        float side = isFlipped ? -1 : 1;
        Vector2 place = _body.AnchoredPosition;
        _tail.LocalScale = _tail.LocalScale with { X = MathF.CopySign(_tail.LocalScale.X, side) };
        // It grows away from its tail.
        _body.Pivot = _body.Pivot with { X = isFlipped ? 1 : 0 };
        _body.AnchoredPosition = place with { X = MathF.CopySign(place.X, side) };
    }

    /// <summary>Hidden words keep their room, so that the bubble has its size from the start.</summary>
    private string GenerateWordArrays(string text)
    {
        words = text.Split(' ');
        hiddenWords = Array.ConvertAll(words, word => $"<color=\"#00000000\">{word}</color>");
        return Shown(0);
    }

    /// <summary>
    /// With three words and a count of 1, the first is plain and the other two are hidden.
    /// </summary>
    private string Shown(int count) => string.Join(' ', [.. words[..count], .. hiddenWords[count..]]);

    private IEnumerator TypeText()
    {
        if (words.Length > 1) yield return new WaitSeconds(bubbleTweenTimeS * 0.25f);
        // Split gives at least one entry even for an empty text, so this never divides by zero.
        // The time is for the whole text: 5 words in 0.325 seconds get 0.065 each.
        float delay = textTypeTimeS / words.Length, waited = 0;
        for (int i = 0; i < words.Length; i++)
        {
            // Carries over what the last wait overran: with a delay of 0.065 and 0.08 waited, the
            // next word starts with 0.015 already counted.
            waited = Math.Clamp(waited - delay, 0, delay);
            _text.Text = Shown(i + 1);
            // Slow frames get two words each.
            if (GameTime.Delta > delay && i % 2 == 1) continue;
            for (; waited < delay; waited += GameTime.Delta) yield return null;
        }
    }
}
