using Tests.Engine;

namespace Tests.Ui;

/// <summary>The canvas of <see cref="WidgetFixture"/> for widgets that are written as designers write them.</summary>
public abstract class AuthoredFixture : WidgetFixture
{
    /// <summary>Makes the object and gives the first component of this type in it. The game's own templates can't be used beside it.</summary>
    /// <param name="animation">What the object's "@Moves" stands for.</param>
    protected T Author<T>(string xml, bool active = true, string animation = "<Clip />") where T : class
    {
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["templates/Authored.xml"] = xml,
            ["animations/Moves.xml"] = animation,
        }));
        Assert.Equal([], TemplateLibrary.Current.Check());
        return Lantern.Templates.Get("Authored").Create(Root, active).GetInChildren<T>(inactive: true)!;
    }
}
