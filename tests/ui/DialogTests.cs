/*
 * Opens single dialogs without the rest of the game and checks what their buttons lead to:
 * closing, quitting, starting anew or another attempt. Screens shows a dialog on the host, with a
 * callback to set it up where needed, and the host then taps by name. Where a tap changes the
 * scene, a step has to pass before the new scene is active.
 */
using UI.Modals;
using Veltrane;

namespace Tests.Ui;

public sealed class DialogTests : IDisposable
{
    private readonly GameHost _host = Screens.NewHost();
    private readonly Screens _screens;

    public DialogTests() => _screens = new Screens(_host);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Notices_close_by_both_buttons()
    {
        _screens.Show<ComingSoonModal>();
        _host.Tap("Ok");
        Assert.Null(_screens.Manager.ActiveModal);
        _screens.Show<ComingSoonModal>();
        _host.Tap("Close");
        _screens.Show<EducationModalNewStage>();
        _host.Tap("Next");
        Assert.Null(_screens.Manager.ActiveModal);
    }

    /// <summary>Although it stays until the frame ends.</summary>
    [Fact]
    public void A_closed_dialog_hears_nothing_more()
    {
        var bus = new ActionManager(new EventPools());
        int heard = 0;
        // Everything happens within the callback, so no frame ends between Close and the second
        // event and the dialog's object is still there. Only the first event may be counted.
        _screens.Show<ComingSoonModal>(dialog =>
        {
            dialog.Listen<ShowRatingPromptEvent>(bus, _ => heard++);
            bus.DispatchEventImmediate(new ShowRatingPromptEvent());
            dialog.Close();
            bus.DispatchEventImmediate(new ShowRatingPromptEvent());
        });
        Assert.Equal(1, heard);
    }

    [Fact]
    public void Leaving_is_confirmed()
    {
        _screens.Show<CloseGameConfirmModal>();
        _host.Tap("Stay");
        Assert.False(_host.HasQuit);
        _screens.Show<CloseGameConfirmModal>();
        _host.Tap("Leave");
        Assert.True(_host.HasQuit);
    }

    /// <summary>
    /// Without a key the dialog uses its general words; a key is looked up and gives the text. The
    /// restart flag alone decides whether Ok loads the first scene or just closes the dialog.
    /// </summary>
    [Theory]
    [InlineData(null, "Something went wrong. It wasn't you.", false)]
    [InlineData("networkerror_retry", "Try again", true)]
    public void An_error_is_told_and_may_start_the_game_anew(string? key, string text, bool restart)
    {
        _screens.Show<GeneralErrorModal>(modal => modal.Initialize(null, key, restart));
        Assert.Equal(text, TextOf("Body"));
        _host.Tap("Ok");
        _host.Step();
        Assert.Equal((null, restart), (SceneObject.FindAny<GeneralErrorModal>(), Scenes.Active.Name == "scene_loading"));
    }

    [Fact]
    public void New_content_starts_the_game_anew()
    {
        _screens.Show<UpdateAvailableModal>();
        _host.Tap("Yes");
        _host.Step();
        Assert.Equal("scene_loading", Scenes.Active.Name);
    }

    /// <summary>
    /// The three attempts end in false, in an exception and in true. The first two must leave the
    /// dialog open with Retry to be tapped again, and only the last closes it.
    /// </summary>
    [Fact]
    public void A_lost_connection_is_tried_again_until_it_is_back()
    {
        // Each tap on Retry takes the next answer out of the queue, so the array keeps hold of all
        // three for the test to complete them when it likes.
        var answers = new Queue<TaskCompletionSource<bool>>([new(), new(), new()]);
        TaskCompletionSource<bool>[] all = [.. answers];
        var modal = _screens.Show<NetworkErrorModal>(modal => modal.Initialize(() => answers.Dequeue().Task, "networkerror_body"));
        _host.Tap("Retry");
        Assert.Equal("Retrying.", TextOf("Retrying/Words"));
        _host.Picture("dialog_NetworkErrorModal_retrying");
        // The dots change every half second in a cycle of four: one, two, three, none. Spreading
        // the query into an array runs its waits here, in order.
        string[] texts = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            _host.Run(TimeSpan.FromSeconds(0.5));
            return TextOf("Retrying/Words");
        })];
        Assert.Equal(["Retrying..", "Retrying...", "Retrying", "Retrying."], texts);

        all[0].SetResult(false);
        _host.Step(2);
        _host.Tap("Retry");
        // The exception is logged and not thrown, so it must be announced before the task fails.
        _host.Expect("The line is dead");
        all[1].SetException(new IOException("The line is dead"));
        _host.Run(0.5);
        _host.Tap("Retry");
        Assert.True(modal.Exists());
        all[2].SetResult(true);
        _host.Step(2);
        Assert.False(modal.Exists());
    }

    private static string TextOf(string path) => SceneObject.Find(path)!.Get<Label>()!.Text;
}
