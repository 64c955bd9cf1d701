using System.Globalization;
using System.Numerics;

namespace Tests.Engine.Hosts;

public sealed class HostTests
{
    [Fact]
    public void Quitting_lets_the_last_save_finish()
    {
        using var host = new GameHost();
        Probe.Calls.Clear();
        var probe = new SceneObject("").Add<Probe>();
        host.Step();
        Probe.Take();
        bool isSaved = false;
        probe.Do["quit"] = () => _ = Save();
        App.Quit();
        host.Step();
        Assert.True(host.HasQuit);
        Assert.True(isSaved);
        Assert.Equal("frame late end quit disabled destroyed", Probe.Take());
        host.Step();
        Assert.Equal("", Probe.Take());

        async Task Save()
        {
            // Two requests in a row, as when the session has to be renewed first.
            await PlatformWork.Run("session", () => Clock.Delay(300));
            await PlatformWork.Run("save", () => Task.Run(() => Thread.Sleep(20)));
            isSaved = probe.Exists();
        }
    }

    [Fact]
    public void Quitting_does_not_wait_for_ever()
    {
        using var host = new GameHost();
        host.Expect("endless letter");
        _ = PlatformWork.Run("endless letter", () => Clock.Delay(TimeSpan.FromDays(1)));
        host.Quit();
        Assert.True(host.HasQuit);
    }

    [Fact]
    public void Saving_at_once_leaves_a_frame_that_is_under_way_alone()
    {
        using var host = new GameHost();
        bool isPostRun = false;
        new SceneObject("").Add<Probe>().Do["frame"] = () =>
        {
            MainThread.Post(() => isPostRun = true);
            host.SaveAtOnce();
        };
        host.Step();
        Assert.False(isPostRun);
    }

    [Fact]
    public void The_program_can_be_started_again_in_the_same_process()
    {
        SceneObject old;
        string device;
        TaskCompletionSource lateAnswer = new();
        HeadlessOptions options = GameHost.NewOptions();
        bool ranAfterTheEnd = false;
        using (var first = new HeadlessHost(options))
        {
            GameTime.Scale = 3;
            Scenes.CreateEmpty("left over");
            App.Focused += _ => ranAfterTheEnd = true;
            old = new SceneObject("old");
            old.Add<Probe>();
            _ = WaitForAnswer();
            Preferences.SetNumber("visits", 1);
            device = App.DeviceId;
            first.Step();
        }
        Assert.Null(Host.Current);
        Assert.False(old.Exists());
        lateAnswer.SetResult();

        using var second = new GameHost(options);
        Probe.Calls.Clear();
        Assert.Equal(1, GameTime.Scale);
        Assert.Equal(0, GameTime.Frame);
        Assert.Null(SceneObject.FindAny<Probe>());
        Assert.Single(Scenes.All);
        Assert.Equal(1, Preferences.GetNumber("visits"));
        Assert.Equal(device, App.DeviceId);
        second.Focus(false);
        second.Focus(true);
        Assert.False(ranAfterTheEnd);
        Assert.Equal("", Probe.Take());

        async Task WaitForAnswer()
        {
            await lateAnswer.Task;
            ranAfterTheEnd = true;
        }
    }

    [Fact]
    public void Numbers_and_letters_are_written_alike_wherever_the_device_is_at_home()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("tr-TR");
        using var host = new GameHost();
        string elsewhere = "";
        var thread = new Thread(() => elsewhere = Write());
        thread.Start();
        thread.Join();
        Assert.Equal(("1.5 title", "1.5 title"), (Write(), elsewhere));

        static string Write() => $"{1.5} {"TITLE".ToLower()}";
    }

    [Fact]
    public void Two_programs_cant_share_a_data_folder()
    {
        using var host = new GameHost();
        Assert.Contains("already", Assert.Throws<FolderInUseException>(() => new HeadlessHost((HeadlessOptions)host.Options)).Message);
        Assert.Equal(host, Host.Current);
        host.Step();
    }

    [Fact]
    public void Pointer_and_keys_can_be_polled_for_one_frame()
    {
        using var host = new GameHost();
        var watcher = new SceneObject("").Add<Probe>();
        var seen = new List<string>();
        watcher.Do["frame"] = () => seen.Add(string.Join(' ',
            $"{(InputState.PointerPressed ? "pressed" : "")}{(InputState.PointerReleased ? "released" : "")}{(InputState.PointerDown ? " down" : "")}",
            InputState.PointerPosition.X,
            InputState.Wheel,
            InputState.TypedText,
            string.Join('+', InputState.Keys),
            InputState.IsDown(Key.Escape)).Trim());

        host.Drag(new Vector2(10, 5), new Vector2(20, 5), 2 / 60.0);
        Assert.Equal(["pressed down 10 0   False", "down 15 0   False", "down 20 0   False", "released 20 0   False"], seen);
        seen.Clear();
        host.Scroll(new Vector2(7, 7), -2);
        host.Type("Ada");
        host.PressKey(Key.Escape);
        host.Step();
        Assert.Equal(["7 -2   False", "7 0 Ada  False", "7 0  Escape True", "7 0   True", "7 0   False"], seen);

        host.Press(new Vector2(1, 1));
        host.Focus(false);
        host.Step();
        Assert.False(InputState.PointerDown);
        Assert.Equal(PointerAction.Cancel, Assert.Single(InputState.Events).Action);
    }

    [Fact]
    public void Notices_of_the_system_reach_every_listener()
    {
        using var host = new GameHost();
        host.Expect("no room");
        bool heard = false;
        App.LowMemory += () => throw new InvalidOperationException("no room");
        App.LowMemory += () => heard = true;
        host.RunLowOnMemory();
        Assert.True(heard);
    }

    [Fact]
    public void Only_web_and_mail_addresses_are_opened()
    {
        using var host = new GameHost();
        foreach (string address in new[] { "https://brindlewick.example/news?a=1", "mailto:help@brindlewick.example", "file:///etc/passwd", "javascript:alert(1)", "calc.exe", "", "/etc/passwd" })
            App.OpenAddress(address);
        Assert.Equal(["https", "mailto"], host.OpenedAddresses.Select(uri => uri.Scheme));
    }

    [Fact]
    public void A_native_dialog_tells_its_answer_then_its_end()
    {
        using var host = new GameHost();
        var heard = new List<string>();
        var question = NativeDialog.Ask("Loading Error", "Oops!", "Try again", "Email Support");
        question.Answered += answer => heard.Add(answer.ToString());
        question.Closed += () => heard.Add("closed");
        question.Show();
        var message = NativeDialog.Tell("Update", "Good news!", "Get it", "https://brindlewick.example");
        message.Answered += answer => heard.Add($"{answer} after {host.OpenedAddresses.Count} page");
        message.Show();
        Assert.Equal(2, host.Dialogs.Count);
        host.Answer("Email Support");
        host.Answer("Get it");
        Assert.Equal(["No", "closed", "Ok after 1 page"], heard);
        Assert.Empty(host.Dialogs);

        // Closed without a button: no answer is invented, and no page is opened.
        foreach (NativeDialog dialog in new[] { question, message })
        {
            dialog.Show();
            dialog.Dismiss();
        }
        Assert.Equal(["closed", "Ok after 1 page"], heard.Skip(3));
    }
}
