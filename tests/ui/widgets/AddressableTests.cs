/*
 * Checks images and objects whose content is loaded by reference while the game runs. The image
 * tests build their object from Frame, in some cases with further attributes inserted, and then
 * drive it by setting a reference, loading, enabling or resetting. Setting a reference and loading
 * it are separate steps, and results are read only after the host has run for a while, since
 * loading takes frames.
 */
using Platform.AssetDelivery;
using Services.AssetBundles;
using Vuxo.Utils;

namespace Tests.Ui.Widgets;

public sealed class AddressableTests : AuthoredFixture
{
    /// <summary>
    /// The tests insert attributes by replacing the word loadingObject, so it must occur exactly
    /// once in this text and the replacement must end with it.
    /// </summary>
    private const string Frame = """
        <Object><Picture sprite="@white" /><AddressableImage loadingObject="#Wait" /><Object name="Wait" active="false" /></Object>
        """;

    [Fact]
    public void A_picture_waits_for_its_sprite_and_fades_in()
    {
        var image = Author<AddressableImage>(Frame.Replace("loadingObject", "assetReference='@coin' delayRevealSeconds='1' normalizePivot='true' loadingObject"));
        Picture picture = image.Get<Picture>()!;
        SceneObject wait = image.Node.Find("Wait")!.Object;
        int completed = 0;
        image.onLoadComplete += () => completed++;
        Assert.Equal((false, true), (picture.Enabled, wait.Active));
        Host.Run(0.5);
        // A second request during the wait must not begin the delay again. If it did, the reveal
        // would come at 1.5 seconds and the check at 1.2 would fail; onLoadComplete must also be
        // raised just once.
        image.LoadSpriteAsset();
        Host.Run(0.4);
        Assert.Equal((false, 0), (picture.Enabled, completed));
        Host.Run(0.3);
        // The waiting object stays until the fade is finished: at 1.2 seconds both are shown, at
        // 1.6 only the picture.
        Assert.Equal((true, "coin", 1, true), (picture.Enabled, picture.Sprite!.Name, completed, wait.Active));
        Assert.InRange(picture.Color.A, 0.01f, 0.9f);
        Host.Run(0.4);
        Assert.Equal((1, false), (picture.Color.A, wait.Active));
    }

    [Fact]
    public void Another_sprite_comes_when_it_is_next_enabled_or_asked_for()
    {
        var image = Author<AddressableImage>(Frame);
        Picture picture = image.Get<Picture>()!;
        image.SetSpriteReference(new("coin"));
        Assert.Equal("white", picture.Sprite!.Name);
        image.LoadSpriteAsset();
        Host.Run(0.5);
        image.SetSpriteReference(new("coin"));
        // Changing the reference leaves the loaded sprite in place, so the coin is still shown
        // after half a second.
        image.SetSpriteReference(new("pearl"));
        Host.Run(0.5);
        Assert.Equal("coin", picture.Sprite!.Name);
        image.LoadSpriteAsset();
        Host.Run(0.5);
        Assert.Equal("pearl", picture.Sprite!.Name);
        // Reset restores the authored sprite and forgets the reference, so the load that follows
        // has nothing to fetch.
        image.Reset();
        Assert.Equal("white", picture.Sprite!.Name);
        image.LoadSpriteAsset();
        Host.Run(0.5);
        Assert.Equal("white", picture.Sprite!.Name);
    }

    [Fact]
    public void A_disabled_picture_lets_go_unless_what_it_belongs_to_is_still_shown()
    {
        var image = Author<AddressableImage>(Frame.Replace("loadingObject", "assetReference='@coin' releaseOnDisable='true' loadingObject"));
        SceneObject card = new("Card");
        image.SetRootObject(card);
        Host.Run(0.5);
        image.Enabled = false;
        Assert.Equal("coin", image.Get<Picture>()!.Sprite!.Name);
        // With the card shown, disabling kept the coin. The image is enabled again only so that it
        // can be disabled a second time, now with the card hidden, and this time it lets the
        // sprite go.
        card.SetActive(false);
        image.Enabled = true;
        image.Enabled = false;
        Assert.Equal("white", image.Get<Picture>()!.Sprite!.Name);
    }

    [Fact]
    public void What_can_not_be_loaded_stays_hidden_and_is_reported()
    {
        var image = Author<AddressableImage>(Frame);
        // The expected message is announced before the load that logs it. Afterwards the waiting
        // object must be hidden too, so that nothing waits for ever.
        Host.Expect("There is no Sprite \"unicorn\"");
        image.SetSpriteReference(new("unicorn"));
        image.LoadSpriteAsset();
        Host.Run(0.5);
        Assert.Equal((false, false), (image.Get<Picture>()!.Enabled, image.Node.Find("Wait")!.Object.Active));
    }

    [Fact]
    public void An_object_is_made_from_a_downloaded_template_and_goes_with_its_release()
    {
        ((LocalAssetDelivery)AssetManager.Delivery).Sizes["Authored"] = 1000;
        var place = new SceneObject("Place", Root, layout: true).Add<AddressablePrefab>();
        // Author is called only to install the template library. The copy it creates is destroyed,
        // so that the one under the place can come only from the reference.
        Author<Picture>("<Object><Picture /></Object>").Object.Destroy();
        place.SetReference(new("Authored"));
        place.LoadAsset();
        Host.Step(3);
        Assert.Equal("Authored(Clone)", place.Node.GetChild(0).Object.Name);
        // This destroys the component and not its object, so the node can still be asked whether
        // the loaded child went with it.
        place.Destroy();
        Host.Step(2);
        Assert.Equal(0, place.Node.ChildCount);
    }
}
