using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The death of a boss: slow motion, the boss turns white, explodes three times, and coins rain down.</summary>
public sealed class BossDeath : BossElement
{
    /// <summary>The explosions: seconds after the last hit, and size.</summary>
    private static readonly (float Time, float Size)[] Bursts = [(0, 0.8f), (0.12f, 0.8f), (0.24f, 1.35f)];

    /// <summary>How many coins a small boss drops.</summary>
    private const int SmallPrize = 12;

    /// <summary>Seconds until the kart has left the wreck behind.</summary>
    private const float Duration = 2;

    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly CameraModule _cameraModule = null!;

    private BossBehaviour _behaviour = null!;
    private CoinRain _coins = null!;
    private RoadAhead _road = null!;
    private float _time = -1;
    private int _burst;

    /// <summary>Whether the death is not being shown: it is over or hasn't begun.</summary>
    public bool IsOver => _time is < 0 or >= Duration;

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        _behaviour = behaviour;
        _coins = BossTemplates.MakeCoins();
        _coins.Road = _road = new RoadAhead(_levelModule);
        _coins.Taken = OnCoinTaken;
        _scoreModule.Paying += _coins.Land;
    }

    /// <param name="isBeaten">False when the boss only gave up and stayed behind: then there are no explosions and no coins.</param>
    public void Begin(bool isBeaten)
    {
        if (!isBeaten)
        {
            _behaviour.Markup.SetWreck();
            return;
        }
        _time = 0;
        _liveModule.SlowDown();
        _behaviour.Markup.Figure.Flash(1, stays: true);
    }

    /// <summary>Drops coins from the boss.</summary>
    public void Spill(int count) => _coins.Start(_road.SideOf(_behaviour.Phase.RoadLine), _behaviour.Phase.DistanceToHero, count);

    public void Simulate(float dt)
    {
        if (_time < 0)
            return;
        _time += dt;
        while (_burst < Bursts.Length && _time >= Bursts[_burst].Time)
            Burst(Bursts[_burst++].Size);
    }

    /// <summary>The boss is being removed; coins still in the air land first.</summary>
    public void Leave()
    {
        if (_coins.Exists())
            _coins.Leave();
    }

    private void Burst(float size)
    {
        float scale = _behaviour.Markup.Scale;
        Vector3 place = Maths.Up * 1.6f + _behaviour.Transform.Right * Chance.Show.Range(-1f, 1f);
        _effectModule.PlayOn(_behaviour.Transform, Explosions.Enemy, (place - _behaviour.Transform.Forward * 2) * scale, size * scale);
        _audioModule.SimplePlay(AudioType.AbilityExplosion);
        if (_burst < Bursts.Length)
            return;
        _audioModule.SimplePlay(AudioType.VehicleExplosion);
        _effectModule.PlayOn(_behaviour.Transform, EnemyEffects.BossRing, Maths.Up * 0.1f, scale);
        _cameraModule.Shake();
        _behaviour.Markup.SetWreck();
        Spill(_behaviour.IsMini ? SmallPrize : CoinRain.Count);
    }

    private void OnCoinTaken()
    {
        _scoreModule.AddCoinsByBonusGrade(CollectableType.Coins01);
        _audioModule.SimplePlay(AudioType.RoundCollectablesCoins);
    }
}
