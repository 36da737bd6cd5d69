namespace Engine.Drawing;

/// <summary>
/// Measures how long the graphics card needs for a frame. The result is available a few frames later, without waiting for it.
/// </summary>
internal sealed unsafe class GpuTimer
{
    private readonly uint[] _queries = new uint[4];
    private int _next, _waiting;

    public float Milliseconds { get; private set; }

    public void Begin()
    {
        if (_queries[0] == 0)
        {
            for (int i = 0; i < _queries.Length; i++)
                _queries[i] = Gl.New(Gl.GenQueries);
        }
        while (_waiting > 0)
        {
            uint oldest = _queries[(_next - _waiting + _queries.Length) % _queries.Length], result;
            Gl.GetQueryObjectuiv(oldest, Gl.QueryResultAvailable, &result);
            if (result == 0 && _waiting < _queries.Length)
                break;
            Gl.GetQueryObjectuiv(oldest, Gl.QueryResult, &result);
            Milliseconds = result / 1e6f;
            _waiting--;
        }
        Gl.BeginQuery(Gl.TimeElapsed, _queries[_next]);
    }

    public void End()
    {
        Gl.EndQuery(Gl.TimeElapsed);
        _next = (_next + 1) % _queries.Length;
        _waiting++;
    }
}
