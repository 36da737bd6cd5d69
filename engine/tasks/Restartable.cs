namespace Engine;

/// <summary>
/// For a flow of which only the latest run counts: starting it again cancels the run before. The cancelled one unwinds
/// inside <see cref="Restart()"/>, before the new token exists, so it cannot disturb its successor.
/// </summary>
public sealed class Restartable : IDisposable
{
    private CancellationTokenSource? _source;

    public bool IsRunning => _source is { IsCancellationRequested: false };

    public CancellationToken Restart()
    {
        Cancel();
        _source = new CancellationTokenSource();
        return _source.Token;
    }

    /// <summary>A token that also ends with another one, usually an object's life.</summary>
    public CancellationToken Restart(CancellationToken linked)
    {
        Cancel();
        _source = CancellationTokenSource.CreateLinkedTokenSource(linked);
        return _source.Token;
    }

    public void Cancel()
    {
        CancellationTokenSource? source = _source;
        _source = null;
        source?.Cancel();
        source?.Dispose();
    }

    public void Dispose() => Cancel();
}
