namespace UI.Screens;

/// <summary>The bar below the screens, from which the player goes to them.</summary>
public class FooterScreen : GameScreen;
