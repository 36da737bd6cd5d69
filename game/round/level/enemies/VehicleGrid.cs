using Engine;
using Game.Client.Presets;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>Divides a sector into lanes and rows to find free places for enemy vehicles.</summary>
public sealed class VehicleGrid
{
    private readonly Cell[,] _cells;
    private readonly SectorBehaviour _sector;
    private readonly int _lines;
    private readonly int _rows;
    private readonly int _most;

    public VehicleGrid(SectorBehaviour sector, CommonConfig.RoundEnemyConfig clearances, PresetEnemyConfig config)
    {
        _sector = sector;
        _lines = sector.Lines;
        _rows = (int)(sector.Length / Math.Max(1, config.Spread));
        if (_rows == 0)
            Log.Error($"{sector.SceneName} is too short for {config.PresetId}");
        _most = Math.Max(1, config.MaxVehicleHorizontally);
        _cells = new Cell[_lines, _rows];
        foreach ((string mask, float time) in sector.ObstaclesConfig)
            OccupyObstacle(mask, time, clearances);
        foreach ((float time, int line, CollectableType type) in sector.Collectables.Positions)
            Occupy(line, time, type.IsCoins() ? clearances.VehicleOffsetCoins : clearances.VehicleOffsetCollectables);
    }

    /// <summary>Whether a place can be used.</summary>
    private enum Cell : byte
    {
        Free,
        Banned,
        Vehicle,
    }

    private float RowLength => _sector.Length / _rows;

    /// <summary>Draws a random cell; null when it is taken or its row is full.</summary>
    public (int Line, int Row)? Take()
    {
        if (_rows == 0)
            return null;
        int line = Chance.Range(0, _lines), row = Chance.Range(0, _rows);
        if (_cells[line, row] != Cell.Free)
            return null;
        int vehicles = 0;
        for (int i = 0; i < _lines; i++)
            vehicles += _cells[i, row] == Cell.Vehicle ? 1 : 0;
        _cells[line, row] = vehicles < _most ? Cell.Vehicle : Cell.Banned;
        return vehicles < _most ? (line, row) : null;
    }

    public float TimeOf(int row) => (row + 0.5f) / _rows;

    /// <summary>A random path time in the middle half of a row.</summary>
    public float RandomTimeOf(int row) => (row + Chance.Range(0.25f, 0.75f)) / _rows;

    private static float GetStaticObstacleOffset(char code, CommonConfig.RoundEnemyConfig clearances) => code switch
    {
        'r' or 'R' => clearances.VehicleOffsetRamps,
        'O' or '_' => clearances.VehicleOffsetTunnel,
        _ => clearances.VehicleOffsetWalls,
    };

    private void OccupyObstacle(string mask, float time, CommonConfig.RoundEnemyConfig clearances)
    {
        for (int line = 0; line < _lines; line++)
            Occupy(line, time, mask.Length == 0 ? 0 : GetStaticObstacleOffset(line < mask.Length ? mask[line] : ' ', clearances));
    }

    /// <summary>Marks a row of a lane as taken, and as many rows around it as the clearance covers.</summary>
    private void Occupy(int line, float time, float clearance)
    {
        int row = (int)MathF.Floor(time * _rows);
        if (row < 0 || row >= _rows)
            return;
        int around = Math.Max(0, (int)MathF.Ceiling((clearance - RowLength / 2) / RowLength));
        for (int i = Math.Max(0, row - around); i <= Math.Min(_rows - 1, row + around); i++)
            _cells[line, i] = Cell.Banned;
    }
}
