namespace Game.Client.Round.Level;

/// <summary>Signs for those who build the roads. None stand yet.</summary>
public sealed class SectorDebug : SectorElement;
