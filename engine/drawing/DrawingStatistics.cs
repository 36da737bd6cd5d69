namespace Engine.Drawing;

/// <summary>What a frame consisted of.</summary>
/// <param name="Calls">Draw calls for the picture and its shadow map.</param>
/// <param name="GpuMilliseconds">The card's time for a recent frame; 0 while unknown.</param>
public readonly record struct DrawingStatistics(int Calls, int Things, int Shadows, int Triangles, int SoftQuads, float GpuMilliseconds);
