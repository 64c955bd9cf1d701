using System.Numerics;
using Localization;
using UI.Screens;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Welcomes a business that the player owns for the first time: its house slides in from the town, and opens.</summary>
public class NewBusinessModal : Modal
{
    private const int BoardOrder = 1000;

    /// <summary>Nearer than this to its place, the board is there.</summary>
    private const float Nearness = 0.1f;

    [Authored]
    private Label _businessNameDisplay = null!;

    [Authored]
    private Picture _businessBadgeDisplay = null!;

    [Authored]
    private AddressableImage _roomDisplay = null!;

    /// <summary>The closed house, which gives way to the room.</summary>
    [Authored]
    private Picture _shuttersDisplay = null!;

    /// <summary>What is said about this business.</summary>
    [Authored]
    private Label _lineDisplay = null!;

    [Authored]
    private Button _continueButton = null!;

    /// <summary>The board that slides; its parent's middle is the screen's.</summary>
    [Authored]
    private SceneObject woodEffectParent = null!;

    [Authored]
    private SortingGroup woodSortingGroup = null!;

    /// <summary>How eagerly the board closes in, from 0 to 1, and for how many seconds it is above all else.</summary>
    [Authored(Optional = true)]
    private float woodEffectMoveSpeed = 0.3f;

    private float _targetPosition, _layerChangeTime, _yPos;
    private bool _isMoving;

    public override Button? PositiveButton => _continueButton;

    /// <param name="upgradeableCurrency">The business's card.</param>
    public void Initialize(IUpgradeableCurrency upgradeableCurrency)
    {
        base.Initialize();
        string? businessId = UpgradeFacts.MainModifier(upgradeableCurrency).modifiableId;
        var visuals = upgradeableCurrency.GetVisuals<IGeneratorVisualData>()!;
        _businessNameDisplay.Text = visuals.CurrencyName;
        _businessBadgeDisplay.Sprite = visuals.IconMedium;
        _roomDisplay.ShowSprite(visuals.RoomDisplay(upgradeableCurrency.currentLevel));
        _shuttersDisplay.Sprite = visuals.ClosedRoom;
        _lineDisplay.Text = Translator.PhraseOr($"newbusiness_{businessId}", Translator.Phrase("newbusiness_body"));
        SlideFromRow(businessId);
    }

    protected override void OnFrame()
    {
        if (!_isMoving) return;
        float t = Math.Clamp(woodEffectMoveSpeed, 0, 1);
        _yPos = float.Lerp(_yPos, _targetPosition, t * t * (3 - 2 * t));
        _isMoving = MathF.Abs(_yPos - _targetPosition) > Nearness;
        if (GameTime.Now >= _layerChangeTime || !_isMoving) woodSortingGroup.Enabled = false;
        woodEffectParent.Node.LocalPosition = new Vector3(0, _isMoving ? _yPos : _targetPosition, 0);
    }

    private void SlideFromRow(string? businessId)
    {
        _targetPosition = woodEffectParent.Node.LocalPosition.Y;
        if (_screenManager.GetActiveScreen is MainScreen town && town.generatorPanels.Find(row => row.GeneratorId == businessId) is { } start)
            _yPos = start.Node.Position.Y / start.Node.WorldScale.Y;
        (woodSortingGroup.Layer, woodSortingGroup.Order) = (SortingLayer.Foreground, BoardOrder);
        _isMoving = true;
        _layerChangeTime = GameTime.Now + woodEffectMoveSpeed;
        woodEffectParent.Node.LocalPosition = new Vector3(0, _yPos, 0);
    }
}
