namespace Engine;

/// <summary>Prevents distortion: lowers the volume of the finished mix before a loud peak is played, and raises it slowly again.</summary>
public sealed class Limiter(int rate)
{
    public const float Ceiling = 0.89f;

    private const float AheadTime = 0.004f, RecoveryTime = 0.18f;

    private readonly int _ahead = (int)(rate * AheadTime);
    private readonly float[] _delay = new float[2 * (int)(rate * AheadTime)];
    private readonly float _attack = 1 - MathF.Exp(-5 / (rate * AheadTime));
    private readonly float _recovery = 1 - MathF.Exp(-1 / (rate * RecoveryTime));
    private int _next;
    private int _hold;
    private float _target = 1;
    private float _gain = 1;

    /// <param name="samples">Left and right samples in turn. They are changed in place.</param>
    public void Process(Span<float> samples)
    {
        for (int i = 0; i + 1 < samples.Length; i += 2)
        {
            Listen(Math.Max(Math.Abs(samples[i]), Math.Abs(samples[i + 1])));
            _gain += (_target - _gain) * (_target < _gain ? _attack : _recovery);
            (samples[i], _delay[_next]) = (Limit(_delay[_next]), samples[i]);
            (samples[i + 1], _delay[_next + 1]) = (Limit(_delay[_next + 1]), samples[i + 1]);
            _next = (_next + 2) % _delay.Length;
        }
    }

    private void Listen(float peak)
    {
        float wanted = peak > Ceiling ? Ceiling / peak : 1;
        if (wanted <= _target)
            (_target, _hold) = (wanted, _ahead);
        else if (_hold > 0)
            _hold--;
        else
            _target = wanted;
    }

    private float Limit(float sample) => Math.Clamp(sample * _gain, -1, 1);
}
