using System.Numerics;

namespace UI;

public enum ScrollingTextureMode
{
    /// <summary>Moves on by the first value each frame.</summary>
    ConstantValues = 0,

    /// <summary>The same, by something between the two values that is drawn whenever it is switched on.</summary>
    RandomBetweenTwoConstants = 1,

    /// <summary>Moves on by what the curves say, which start over every two seconds.</summary>
    AnimationCurve = 2,
}

/// <summary>Lets the picture on its object glide endlessly inside its frame.</summary>
public abstract class ScrollingTexture : Component
{
    private const double CurveSeconds = 2;

    [Authored(Optional = true)]
    private ScrollingTextureMode scrollingMode;

    /// <summary>In parts of the picture's size, as all that moves it.</summary>
    [Authored(Optional = true)]
    private Vector2 value0;

    [Authored(Optional = true)]
    private Vector2 value1;

    [Authored(Optional = true)]
    private Curve xValueCurve = Curve.Constant(0);

    [Authored(Optional = true)]
    private Curve yValueCurve = Curve.Constant(0);

    private Material _materialInstance = null!;
    private Vector2 _randomValue;
    private float _xPos, _yPos;

    protected abstract Graphic Target { get; }

    protected override void OnEnabled()
    {
        Material? shared = Target.Material;
        Target.Material = _materialInstance = shared is null ? new Material() : new Material(shared);
        _randomValue = Vector2.Lerp(value0, value1, Chance.Range(0f, 1f));
    }

    protected override void OnFrame()
    {
        Vector2 step = NextStep();
        _xPos = Wrap(_xPos + step.X);
        _yPos = Wrap(_yPos + step.Y);
        _materialInstance.TextureOffset = new Vector2(_xPos, _yPos);
    }

    private Vector2 NextStep()
    {
        float time = (float)(GameTime.NowPrecise % CurveSeconds);
        return scrollingMode switch
        {
            ScrollingTextureMode.ConstantValues => value0,
            ScrollingTextureMode.RandomBetweenTwoConstants => _randomValue,
            ScrollingTextureMode.AnimationCurve => new Vector2(xValueCurve.Evaluate(time), yValueCurve.Evaluate(time)),
            _ => throw new ArgumentOutOfRangeException(nameof(scrollingMode), scrollingMode, null),
        };
    }

    private static float Wrap(float offset) => offset >= 1 ? offset - 1 : offset <= -1 ? offset + 1 : offset;
}
