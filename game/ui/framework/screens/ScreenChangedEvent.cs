using UI.Screens;

namespace Core;

/// <param name="ScreenObject">The new screen; null when there is none of that type.</param>
public readonly record struct ScreenChangedEvent(GameScreen.Type ScreenType, GameScreen.Type PrevScreenType, GameScreen? ScreenObject);
