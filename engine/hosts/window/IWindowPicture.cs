using SkiaSharp;

namespace Lantern;

/// <summary>What the window shows. It keeps its content, so that only what changed has to be drawn.</summary>
internal interface IWindowPicture : IDisposable
{
    /// <summary>In a few words, for the log.</summary>
    string Description { get; }

    SKCanvas Canvas { get; }

    /// <summary>Makes a new, empty picture for the window's new size.</summary>
    void Resize(int width, int height);

    /// <summary>Brings these parts of it onto the screen.</summary>
    void Show(IReadOnlyList<SKRectI> changed);
}
