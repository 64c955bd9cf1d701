namespace Lantern;

public enum DialogAnswer
{
    Ok,
    Yes,
    No,
}

/// <summary>
/// A message or a question of the system's own, which needs no scene and outlives them all. Made by one of the two methods,
/// then shown; more than one can be open.
/// </summary>
public sealed class NativeDialog
{
    private NativeDialog(string title, string message, string? link, params string[] buttons) =>
        (Title, Message, Link, Buttons) = (title, message, link, buttons);

    /// <summary>All listeners hear it, in the order in which they were added.</summary>
    public event Action<DialogAnswer>? Answered;

    /// <summary>The dialog is gone, answered or not.</summary>
    public event Action? Closed;

    public string Title { get; }
    public string Message { get; }

    /// <summary>One text for a message, two (yes, no) for a question.</summary>
    public IReadOnlyList<string> Buttons { get; }

    /// <summary>The address that the button of a message opens.</summary>
    public string? Link { get; }

    public bool IsOpen { get; private set; }

    public static NativeDialog Tell(string title, string message, string button, string? link = null) => new(title, message, link, button);

    public static NativeDialog Ask(string title, string message, string yes, string no) => new(title, message, null, yes, no);

    public void Show()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        Host.Running.Show(this);
    }

    /// <summary>For the host, on the main thread: the button with this number was pressed.</summary>
    public void Press(int button)
    {
        if (IsOpen && !string.IsNullOrEmpty(Link))
            App.OpenAddress(Link);
        End(Buttons.Count == 1 ? DialogAnswer.Ok : button == 0 ? DialogAnswer.Yes : DialogAnswer.No);
    }

    /// <summary>For the host, on the main thread: the dialog has gone without a button. A message counts as read, a question has no answer.</summary>
    public void Dismiss() => End(Buttons.Count == 1 ? DialogAnswer.Ok : null);

    private void End(DialogAnswer? answer)
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        if (answer is { } given)
        {
            foreach (Action<DialogAnswer> listener in Delegate.EnumerateInvocationList(Answered))
                Guard.Run(() => listener(given), $"The answer to \"{Title}\"");
        }
        foreach (Action listener in Delegate.EnumerateInvocationList(Closed))
            Guard.Run(listener, $"The end of \"{Title}\"");
    }
}
