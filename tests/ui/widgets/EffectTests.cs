/*
 * Checks small visual components one at a time: flip books, slideshows, scrolling, gradients,
 * backgrounds, silhouettes, greying and fading in. Each test writes a tiny template as XML, has
 * Author create it and return one component, then runs the host and reads the resulting sprites,
 * colours or materials. Many effects act on a frame and not at the moment a property is set, so a
 * step comes before most checks. Watch serves the two tests that follow a sequence of sprites.
 */
using System.Numerics;
using UI;
using Vuxo.Utils;

namespace Tests.Ui.Widgets;

public sealed class EffectTests : AuthoredFixture
{
    [Fact]
    public void Flip_books_turn_their_pages_while_they_are_on()
    {
        var book = Author<SpriteFlipBook>("""
            <Object><Picture /><SpriteFlipBook targetImage="#." images="@coin, @pearl, @lantern" updateRate="0.1" /></Object>
            """);
        // The first page turns as soon as the book is on, so the list begins with the second
        // image. After three intervals it stands at the pearl again, which is where it stops when
        // disabled.
        Assert.Equal(["pearl", "lantern", "coin"], Watch(book.Get<Picture>()!, 3, 0.1));
        book.Enabled = false;
        Assert.Equal(["pearl", "pearl"], Watch(book.Get<Picture>()!, 2, 0.1));
    }

    [Fact]
    public void A_slideshow_starts_over_and_goes_on_in_a_paused_game()
    {
        var image = Author<Picture>("""
            <Object><Picture /><ImageTimedChange image="#." spritesList="@coin, @pearl" timeInterval="1" /></Object>
            """);
        // With the scale at zero scaled time stands still, so the slides can change only by real
        // time.
        GameTime.Scale = 0;
        Assert.Equal(["coin", "pearl", "coin", "pearl"], Watch(image, 4, 1));
    }

    [Fact]
    public void Scrolled_pictures_wrap_around_and_scroll_alone()
    {
        var scrolling = Author<ScrollingImage>("""
            <Object><Picture material="Greyscale" /><ScrollingImage value0="0.3 -0.3" /></Object>
            """);
        Material own = scrolling.Get<Picture>()!.Material!;
        // A second object from the same template is needed to show that each has its own material;
        // a shared one would make all of them scroll together.
        Material other = Lantern.Templates.Get("Authored").Create(Root).Get<Picture>()!.Material!;
        Host.Step(4);
        // Four frames of 0.3 make 1.2, and dropping the whole part leaves 0.2. The negative
        // direction keeps its sign and gives -0.2.
        Assert.Equal(0.2f, own.TextureOffset.X, 0.001f);
        Assert.Equal(-0.2f, own.TextureOffset.Y, 0.001f);
        Assert.Equal(MaterialEffect.Greyscale, own.Effect);
        Assert.NotSame(own, other);
    }

    [Fact]
    public void One_colour_colours_a_gradient()
    {
        var color = Author<ImageColorToGradient>("""
            <Object>
              <Picture sprite="@white" />
              <ImageColorToGradient gradient="#." gradientBase="0 #FFFFFF, 0.7 #FFFFFF80" replicateColor="true" ImagesToReplicate="#Frame">
                <colorPoints><Item value="-0.5" /><Item saturation="-1" /></colorPoints>
              </ImageColorToGradient>
              <Object name="Frame"><Picture /></Object>
            </Object>
            """);
        color.Color = new Color(1, 0, 0);
        Gradient shown = color.Get<Picture>()!.Gradient!;
        // Each colour point alters the given red for one key of the base gradient. Lowering the
        // value by 0.5 gives half-bright red at 0, and taking away all saturation gives white at
        // 0.7. Positions and alpha come from the base, where 80 in hex is about 0.5.
        Assert.Equal([new(new Color(0.5f, 0, 0), 0), new(Color.White, 0.7f)], shown.ColorKeys);
        Assert.Equal(0.5f, shown.AlphaKeys[1].Alpha, 0.01f);
        // The replica gets the plain colour, not the gradient.
        Assert.Equal(new Color(1, 0, 0), color.Node.Find("Frame")!.Object.Get<Picture>()!.Color);
    }

    [Fact]
    public void A_coloured_background_takes_the_place_of_the_usual_one()
    {
        var background = Author<ActiveBackgroundDynamic>("""
            <Object>
              <ActiveBackgroundDynamic defaultBackgroundTarget="#Target" backgroundImages="#Usual" dynamicBackgroundRoot="#Coloured" dynamicBackgrondImages="#Coloured" />
              <Object name="Target"><Picture /></Object><Object name="Usual"><Picture /></Object><Object name="Coloured"><Picture /></Object>
            </Object>
            """);
        // The pictures come in the order of the template: target, usual, coloured. Inactive ones
        // must be included, because the coloured one is switched off at times.
        var parts = background.GetAllInChildren<Picture>(inactive: true);
        (bool, bool, Color) Shown() => (parts[1].Enabled, parts[2].Object.Active, parts[2].Color);
        Host.Step();
        Assert.Equal((true, false, Color.White), Shown());
        // White on the target means no special colour. Any change is picked up on the next frame,
        // hence a step after each assignment.
        parts[0].Color = Color.Parse("#FF0000");
        Host.Step();
        Assert.Equal((false, true, Color.Parse("#FF0000")), Shown());
        parts[0].Color = Color.White;
        Host.Step();
        Assert.Equal((true, false), (parts[1].Enabled, parts[2].Object.Active));
    }

    [Fact]
    public void A_background_moves_with_the_view_before_it()
    {
        var far = Author<ParalaxEffect>("""
            <Object><Picture sprite="@white" /><ParalaxEffect paralaxSpeed="0.5" paralaxMaterial="None" scrollRect="#View" />
              <Object name="View"><ScrollView content="#Content" horizontal="false" /><Object name="Content" anchor="fill-top" height="2000" /></Object>
            </Object>
            """);
        Material material = far.Get<Picture>()!.Material!;
        far.GetInChildren<ScrollView>()!.VerticalPosition = 0.25f;
        Host.Step(2);
        // The scroll position and the speed reach the material as separate values; they are not
        // multiplied beforehand. The position is rounded because it is worked out from the layout.
        Assert.Equal((0.25f, 0.5f), (MathF.Round(material[Material.InputValue], 3), material[Material.ScrollSpeed]));
    }

    [Fact]
    public void What_is_unknown_is_a_silhouette_and_what_is_off_is_grey()
    {
        var silhouette = Author<SilhouetteSpriteSettings>("""
            <Object><Picture sprite="@coin" /><SilhouetteSpriteSettings silhouetteMaterial="Silhouette" showSilhouette="true" /></Object>
            """);
        Host.Step();
        Assert.Equal(MaterialEffect.Silhouette, silhouette.Get<Picture>()!.Material!.Effect);
        silhouette.Hide();
        Assert.Null(silhouette.Get<Picture>()!.Material);

        var card = Author<Grayscale>("""
            <Object><Picture color="#FF0000" /><Grayscale material="Greyscale" applyToChildren="true" /><Object name="Text"><Label color="white" text="x" /></Object></Object>
            """);
        Picture face = card.Get<Picture>()!;
        // Pure red turns into a grey of 0.299, which is then tinted by 0.882353, giving about
        // 0.264. The white label below shows the blue part of the tint undiminished, and also that
        // children are included.
        Assert.Equal((MaterialEffect.Greyscale, 0.299f * 0.882353f), (face.Material!.Effect, face.Color.R));
        Assert.Equal(0.917647f, card.GetInChildren<Label>()!.Color.B, 0.0001f);
        card.Enabled = false;
        Assert.Equal((null, Color.White), (face.Material, face.Color));
    }

    [Fact]
    public void What_appears_fades_or_grows_each_time_anew()
    {
        var thing = Author<ScaleInUi>("""<Object><Picture /><ScaleInUi scaleInDelay="0.2" /><FadeInUI fadeInDelay="0.2" /></Object>""");
        // The template names no Fader, so the fading component has to provide one itself.
        Fader fader = thing.Get<Fader>()!;
        Assert.Equal((Vector3.Zero, 0), (thing.Node.LocalScale, fader.Alpha));
        Host.Run(0.3);
        Assert.InRange(thing.Node.LocalScale.X, 0.1f, 0.97f);
        Assert.InRange(fader.Alpha, 0.05f, 0.9f);
        thing.Object.SetActive(false);
        // Switching off and on in the middle of the effect must return both values to zero at once
        // and start the delay afresh. After 0.15 seconds the delay of 0.2 is not over, so nothing
        // may be visible yet.
        thing.Object.SetActive(true);
        Assert.Equal((Vector3.Zero, 0), (thing.Node.LocalScale, fader.Alpha));
        Host.Run(0.15);
        Assert.Equal((Vector3.Zero, 0), (thing.Node.LocalScale, fader.Alpha));
        Host.Run(1);
        Assert.Equal((Vector3.One, 1), (thing.Node.LocalScale, fader.Alpha));
    }

    /// <summary>
    /// Notes the sprite's name before each wait, so the first entry is the state on calling, and
    /// the host has run once more after the last entry.
    /// </summary>
    private List<string> Watch(Picture image, int times, double seconds)
    {
        var seen = new List<string>();
        for (int i = 0; i < times; i++)
        {
            seen.Add(image.Sprite!.Name);
            Host.Run(seconds);
        }
        return seen;
    }
}
