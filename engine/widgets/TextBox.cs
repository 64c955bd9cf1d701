using System.Numerics;

namespace Lantern;

/// <summary>One line of text that the player types. It has the keyboard from a press on it until the next one elsewhere.</summary>
public class TextBox : Control, ISelectable
{
    private const float BlinkSeconds = 0.5f;

    private string _text = "";
    private int _caret, _firstShown;
    private float _shownSince;

    /// <summary>Shows the text, never as tags.</summary>
    [Authored]
    public Label Label { get; set; } = null!;

    /// <summary>Shown while there is no text.</summary>
    [Authored(Optional = true)]
    public Graphic? Placeholder { get; set; }

    /// <summary>Blinks where the next letter goes.</summary>
    [Authored(Optional = true)]
    public Graphic? Caret { get; set; }

    /// <summary>The most characters that can be typed; 0 for any number.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Whether what is typed turns into capitals.</summary>
    public bool Capitals { get; set; }

    /// <summary>Called with the new text, whoever changed it.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Called with the text when the player presses Enter.</summary>
    public Signal<string> Submitted { get; } = new();

    public Signal EditBegan { get; } = new();
    public Signal EditEnded { get; } = new();

    public bool IsEdited { get; private set; }

    public string Text
    {
        get => _text;
        set => SetText(value, value.Length);
    }

    /// <summary>Gives it the keyboard.</summary>
    public void Edit() => PointerInput.Current?.Select(Object);

    public void OnSelected()
    {
        if (!IsInteractable())
            return;
        IsEdited = true;
        SetSelected(true);
        MoveCaret(_text.Length);
        EditBegan.Invoke();
    }

    public void OnDeselected()
    {
        if (!IsEdited)
            return;
        IsEdited = false;
        SetSelected(false);
        Show();
        EditEnded.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Label.Literal = true;
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsEdited)
            PointerInput.Current?.Select(null);
    }

    protected override void OnFrame()
    {
        if (!IsEdited)
            return;
        if (InputState.TypedText.Length > 0)
            Insert(InputState.TypedText);
        // A listener may end the editing.
        for (int i = 0; i < InputState.Keys.Count && IsEdited; i++)
            Take(InputState.Keys[i]);
        Blink();
    }

    private void Take(Key key)
    {
        switch (key)
        {
            case Key.Backspace when _caret > 0:
                int before = Step(_caret, -1);
                SetText(_text.Remove(before, _caret - before), before);
                break;
            case Key.Delete when _caret < _text.Length:
                SetText(_text.Remove(_caret, Step(_caret, 1) - _caret), _caret);
                break;
            case Key.Left:
                MoveCaret(Step(_caret, -1));
                break;
            case Key.Right:
                MoveCaret(Step(_caret, 1));
                break;
            case Key.Home:
                MoveCaret(0);
                break;
            case Key.End:
                MoveCaret(_text.Length);
                break;
            case Key.V when InputState.IsDown(Key.Control) || InputState.IsDown(Key.Command):
                Insert(App.Clipboard);
                break;
            case Key.Enter:
                Submitted.Invoke(_text);
                break;
            case Key.Escape:
                PointerInput.Current?.Select(null);
                break;
        }
    }

    private void Insert(string text)
    {
        text = string.Concat(text.Where(letter => !char.IsControl(letter)));
        if (Capitals)
            text = text.ToUpperInvariant();
        int room = CharacterLimit > 0 ? Math.Max(0, CharacterLimit - _text.Length) : text.Length;
        if (text.Length > room)
            text = text[..(room > 0 && char.IsHighSurrogate(text[room - 1]) ? room - 1 : room)];
        if (text.Length > 0)
            SetText(_text.Insert(_caret, text), _caret + text.Length);
    }

    private void SetText(string text, int caret)
    {
        bool isNew = text != _text;
        _text = text;
        MoveCaret(caret);
        if (isNew)
            Changed.Invoke(text);
    }

    /// <summary>The place before or after the next character, which can take two places.</summary>
    private int Step(int from, int direction)
    {
        int place = Math.Clamp(from + direction, 0, _text.Length);
        return place > 0 && place < _text.Length && char.IsLowSurrogate(_text[place]) ? place + direction : place;
    }

    private void MoveCaret(int place)
    {
        _caret = place;
        _shownSince = GameTime.UnscaledNow;
        Show();
    }

    private void Show()
    {
        // Not yet put together by its template.
        if (Label == null)
            return;
        (_firstShown, int end) = FindShownPart();
        Label.Text = _text[_firstShown..end];
        if (Placeholder != null)
            Placeholder.Enabled = _text.Length == 0;
        Blink();
        if (Caret == null || !IsEdited)
            return;
        Rect area = Label.Rect.Rect;
        float left = area.XMin + (area.Width - WidthOf(_firstShown, end)) * Label.Alignment.Along(Axis.Horizontal);
        Caret.Node.Position = Label.Node.TransformPoint(new Vector3(left + WidthOf(_firstShown, _caret), area.Center.Y, 0));
    }

    /// <summary>A text that is too long for its field moves along with the caret.</summary>
    private (int First, int End) FindShownPart()
    {
        float room = Label.Rect.Rect.Width;
        if (room <= 0 || WidthOf(0, _text.Length) <= room)
            return (0, _text.Length);
        int first = 0;
        if (IsEdited)
        {
            // The end leaves no gap behind it.
            first = Math.Min(_firstShown, Math.Min(_caret, Reach(_text.Length, -1, room)));
            first = Math.Max(first, Reach(_caret, -1, room));
        }
        return (first, Reach(first, 1, room));
    }

    /// <summary>How far the text fits into the room from a place on, forwards or backwards.</summary>
    private int Reach(int from, int direction, float room)
    {
        int place = from;
        for (int next = Step(place, direction); next != place && WidthOf(Math.Min(from, next), Math.Max(from, next)) <= room; next = Step(place, direction))
            place = next;
        return place;
    }

    private float WidthOf(int from, int to) => Label.GetPreferredSize(_text[from..to]).X * Label.ShownFontSize / Label.FontSize;

    private void Blink()
    {
        if (Caret != null)
            Caret.Enabled = IsEdited && (GameTime.UnscaledNow - _shownSince) % (2 * BlinkSeconds) < BlinkSeconds;
    }
}
