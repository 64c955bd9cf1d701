namespace UI.Screens;

/// <summary>The bar above the screens, with what the player owns.</summary>
public class HeaderScreen : GameScreen;
