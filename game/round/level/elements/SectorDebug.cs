/*
 * Makes one marker and ten meters in Setup and, each time the sector is enabled, moves those same
 * signs to their places on the sector's present path. If debug is disabled during Setup, no sign
 * exists and Enable does nothing.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Signs for those who build roads: the sector's name at its beginning, and path times along the left edge.</summary>
public sealed class SectorDebug : SectorElement
{
    private const int Precision = 10;

    /// <summary>The first sign stands a little further on, because the first sector begins behind the kart.</summary>
    private const float FirstMarkerTime = 0.2f;

    private readonly List<SectorDebugMeterBehaviour> _meters = [];
    private IClientContext _context = null!;
    private SectorBehaviour _behaviour = null!;
    private SectorDebugMarkerBehaviour? _marker;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        (_context, _behaviour) = (context, behaviour);
        if (context.IsDebugDisabled())
            return;
        SceneObject root = behaviour.Roots[0].Object;
        _marker = Template.Make(() => RoundTemplatesRegistry.Instance.SectorDebugMarker(root));
        for (int i = 0; i < Precision; i++)
            _meters.Add(Template.Make(() => RoundTemplatesRegistry.Instance.SectorDebugMeter(root)));
    }

    public override Task Enable(bool isLoading)
    {
        // The marker is null when Setup ran with debug disabled; the second check covers debug
        // being disabled since then.
        if (_marker == null || _context.IsDebugDisabled())
            return Task.CompletedTask;
        SectorPlayer path = _behaviour.Player!;
        float begin = _behaviour.Index == 0 ? FirstMarkerTime : 0;
        _marker.Transform.SetPose(path.GetCombinedPosition(begin), path.GetCombinedRotation(begin));
        _marker.Setup(_behaviour);
        for (int i = 0; i < Precision; i++)
        {
            // Path times run from 0 to 0.9 in steps of 0.1; the end of the path, 1, gets no sign.
            float time = i / (float)Precision;
            Quaternion rotation = path.GetCombinedRotation(time);
            // Turning the path's forward direction by -90 degrees about the up axis gives the left
            // side.
            Vector3 left = Maths.AngleAxis(-90, Maths.Up).Rotate(rotation.Rotate(Maths.Forward));
            _meters[i].Transform.SetPose(path.GetCombinedPosition(time) + left * (_behaviour.RoadFullWidth / 2), rotation);
            _meters[i].Setup(time);
        }
        return Task.CompletedTask;
    }
}
