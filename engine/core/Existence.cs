using System.Diagnostics.CodeAnalysis;

namespace Lantern;

/// <summary>Asks whether a thing is there: neither null nor destroyed. Only this tells: a destroyed thing is no null.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsGone: false };

    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsGone: false };

    public static bool Exists([NotNullWhen(true)] this Node? thing) => thing is { Object.IsGone: false };
}
