using System.Numerics;

namespace Lantern;

public enum MaterialEffect
{
    None,

    /// <summary>Drawn in the greys of its colours, times the graphic's colour.</summary>
    Greyscale,

    /// <summary>Only the shape is left, filled with the graphic's colour.</summary>
    Silhouette,
}

/// <summary>
/// Changes how a graphic's sprite is drawn. Several graphics may share one; a copy can be changed on its own.
/// </summary>
public sealed class Material
{
    /// <summary>The names of the numbers whose product moves the picture downwards: a background that follows a scroll view.</summary>
    public const string InputValue = "_InputValue", ScrollSpeed = "_ScrollSpeed";

    private readonly Dictionary<string, float> _numbers = [];
    private Vector2 _textureOffset;

    public Material(MaterialEffect effect = MaterialEffect.None) => Effect = effect;

    public Material(Material copy)
    {
        (Effect, _textureOffset) = (copy.Effect, copy._textureOffset);
        _numbers = new Dictionary<string, float>(copy._numbers);
    }

    /// <summary>Reads the name of an effect, such as "Greyscale".</summary>
    public static Material Parse(string text) => new(Enum.Parse<MaterialEffect>(text, ignoreCase: true));

    public MaterialEffect Effect { get; }

    /// <summary>Moves the picture inside its frame, in parts of its size or its tile's. What leaves on one side comes back on the other.</summary>
    public Vector2 TextureOffset
    {
        get => _textureOffset;
        set
        {
            if (_textureOffset == value)
                return;
            _textureOffset = value;
            Changed();
        }
    }

    /// <summary>A named number; 0 until it is set.</summary>
    public float this[string name]
    {
        get => _numbers.GetValueOrDefault(name);
        set
        {
            if (_numbers.TryGetValue(name, out float old) && old == value)
                return;
            _numbers[name] = value;
            Changed();
        }
    }

    /// <summary>Rises with each change.</summary>
    internal int Version { get; private set; }

    internal Vector2 Offset => _textureOffset + new Vector2(0, this[InputValue] * this[ScrollSpeed]);

    private void Changed()
    {
        Version++;
        DrawOrder.Current.MarkChanged();
    }
}
