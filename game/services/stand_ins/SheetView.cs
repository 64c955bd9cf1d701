/*
 * Fills one sheet from its description, runs its countdown and reports a single answer. Show must
 * come first: it stores the sheet, the withdrawal token and the callback that the other methods
 * read. OnFrame then refreshes the text, watches for withdrawal or Escape and counts down. Taps,
 * typed input and closing all end in Answer, which removes the view and hands the result to the
 * callback.
 */
using Localization;
using Platform.Sheets;

namespace Services;

/// <summary>One sheet on the screen. It outlives the scenes, and takes taps whatever the game has blocked.</summary>
public class SheetView : Component
{
    [Authored]
    private Label _source = null!, _title = null!, _text = null!, _hint = null!, _countdown = null!;

    [Authored]
    private Picture _picture = null!;

    [Authored]
    private TextBox _input = null!;

    [Authored]
    private LayoutElement _textArea = null!;

    [Authored]
    private SceneObject _scrollBar = null!;

    [Authored]
    private Node _choices = null!;

    [Authored]
    private Template _choiceTemplate = null!;

    /// <summary>What picture, text and choices may take together. A longer text scrolls.</summary>
    [Authored]
    private float _room;

    private readonly List<Button> _buttons = [];
    private Action<SheetAnswer>? _answered;
    private CancellationToken _withdrawal;
    private double _secondsLeft;
    private int _secondsShown;

    public Sheet Sheet { get; private set; } = null!;

    public void Show(Sheet sheet, CancellationToken withdrawal, Action<SheetAnswer> answered)
    {
        (Sheet, _withdrawal, _answered, _secondsLeft) = (sheet, withdrawal, answered, sheet.Countdown.TotalSeconds);
        Object.KeepBetweenScenes();
        (_source.Text, _title.Text, _text.Text) = (Words(sheet.Source), Words(sheet.Title), Words(sheet.Text));
        _picture.Object.SetActive(sheet.Picture is not null);
        if (sheet.Picture is not null) _picture.Sprite = Assets.Sprite(sheet.Picture);
        _input.Object.SetActive(sheet.InputHint is not null);
        if (sheet.InputHint is not null) _input.Edit();
        _hint.Text = Words(sheet.InputHint ?? default);
        foreach (SheetText choice in sheet.Choices) AddChoice(choice);
        // Needs the buttons to exist already, since their heights are taken off the room;
        // ShowCountdown likewise locks only buttons that have been added.
        FitText();
        ShowCountdown();
    }

    public void Close() => Answer(choice: null);

    public void Submit(string typed)
    {
        // Typed input counts as the first choice, but only when there is one and the countdown has
        // unlocked it.
        if (_buttons is [{ Interactable: true }, ..]) Answer(choice: 0);
    }

    protected override void OnFrame()
    {
        if (Sheet.NewText?.Invoke() is { } text)
        {
            _text.Text = Words(text);
            FitText();
        }
        if (_withdrawal.IsCancellationRequested || InputState.IsPressed(Key.Escape)) Close();
        if (_secondsLeft <= 0) return;
        _secondsLeft -= GameTime.UnscaledDelta;
        // Redraws once per whole second: 2.4 left still shows 3, 1.9 shows 2. Passing zero also
        // changes the number, which is what unlocks the buttons.
        if (Math.Ceiling(_secondsLeft) != _secondsShown) ShowCountdown();
        // Without choices nothing could be tapped, so the sheet closes itself when the time is up.
        if (_secondsLeft <= 0 && _buttons.Count == 0) Close();
    }

    private static string Words(SheetText text) =>
        text.Phrase is null ? "" : text.Arguments is null or [] ? Translator.Phrase(text.Phrase) : Translator.PhraseVar(text.Phrase, text.Arguments);

    private void AddChoice(SheetText words)
    {
        // A local copy, so that each button answers with its own position and not with the final
        // count.
        int index = _buttons.Count;
        var button = _choiceTemplate.Create<Button>(_choices);
        button.Object.Name = "SheetChoice" + index;
        button.GetInChildren<Label>()!.Text = Words(words);
        button.Clicked.Add(() => Answer(index));
        _buttons.Add(button);
    }

    private void FitText()
    {
        // With 600 of room, two buttons of 80 and a picture of 200, the text gets 240; a text of
        // 300 then scrolls, one of 100 takes just 100.
        float room = _room - _buttons.Sum(button => button.Rect.Height) - (Sheet.Picture is null ? 0 : _picture.Get<LayoutElement>()!.PreferredHeight);
        float needed = _text.PreferredHeight;
        _textArea.PreferredHeight = Math.Min(needed, room);
        _scrollBar.SetActive(needed > room);
    }

    private void ShowCountdown()
    {
        _secondsShown = (int)Math.Ceiling(_secondsLeft);
        _countdown.Text = _secondsLeft > 0 ? _secondsShown.ToString() : "";
        foreach (Button button in _buttons) button.Interactable = _secondsLeft <= 0;
    }

    private void Answer(int? choice)
    {
        // Clearing the callback makes the first answer the only one, even if OnFrame closes twice
        // in one frame.
        if (_answered is not { } answered) return;
        _answered = null;
        Object.SetActive(false);
        Object.Destroy();
        // A null choice means closed without choosing. WaitedOut is also true for a sheet that had
        // no countdown.
        answered(new SheetAnswer(choice, _input.Text, WaitedOut: _secondsLeft <= 0));
    }
}
