namespace Features.GamePass;

/// <summary>The server's notice that the premium track is open. It changes nothing itself.</summary>
public class PremiumTrackUnlockedModal : GamePassThemedModal;
