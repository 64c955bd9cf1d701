/*
 * Checks the scenes that stop the game for an error, for maintenance or for a required update, and
 * the way out of each. StaticErrorDisplay is asked for a scene, which is there only some frames
 * later, so each test steps the host before it looks or taps.
 */
using UI;

namespace Tests.Ui;

public sealed class BlockingSceneTests : IDisposable
{
    private readonly GameHost _host = Screens.NewHost();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Code 4001 has words of its own, with the code beneath them, while 9999 has none and falls
    /// back to the general message.
    /// </summary>
    [Theory]
    [InlineData(4001, "Something in your town's books doesn't add up. Let's open them again.\n<size=60%>[4001]</size>")]
    [InlineData(9999, "Oops! Something went wrong.")]
    public void An_error_is_told_and_leads_back_to_the_start(int code, string message)
    {
        _host.Expect($"showing code {code}");
        StaticErrorDisplay.Instance.ShowError(code);
        Assert.False(StaticErrorDisplay.Instance.IsDebugScreenShowing());
        _host.Step(3);
        Assert.True(StaticErrorDisplay.Instance.IsDebugScreenShowing());
        Assert.Equal(message, SceneObject.Find("Message")!.Get<Label>()!.Text);
        _host.Picture($"scene_error_{code}");
        _host.Tap("Again");
        _host.Step();
        Assert.Equal("scene_loading", Scenes.Active.Name);
    }

    [Fact]
    public void Maintenance_is_waited_out()
    {
        StaticErrorDisplay.Instance.ShowServerMaintenance();
        _host.Step(2);
        _host.Picture("scene_server_maintenance");
        _host.Answer("Try again");
        Assert.Equal("scene_loading", Scenes.Active.Name);
    }

    /// <summary>
    /// Each answer opens one address. Losing and regaining the focus stands for a visit elsewhere,
    /// and the second round can only be answered if the dialog has come back.
    /// </summary>
    [Fact]
    public void The_update_is_asked_for_again_when_the_player_comes_back()
    {
        StaticErrorDisplay.Instance.ShowUpdateRequired();
        _host.Step(2);
        _host.Picture("scene_update_required");
        for (int visits = 1; visits <= 2; visits++)
        {
            _host.Answer("Update");
            _host.Step();
            Assert.Equal(visits, _host.OpenedAddresses.Count);
            _host.Focus(false);
            _host.Focus(true);
            _host.Step();
        }
    }
}
