/*
 * Measures what it costs to settle, draw and search one loaded interface scene. Build loads the
 * scene and draws it once before measuring, and the benchmarks then share its painter and label.
 */
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Benchmarks;

/// <summary>What a frame of the interface costs the processor: about 900 elements, 130 of them texts.</summary>
[MemoryDiagnoser]
public class InterfaceBenchmarks
{
    private readonly Painter _painter = new();
    private Label _counter = null!;
    private int _value;

    [GlobalSetup]
    public void Build()
    {
        GameLoop.Reset();
        KitScene.Register();
        Scenes.Load(KitScene.Name).GetAwaiter().GetResult();
        _counter = Scenes.Find<Label>()!;
        Draw();
    }

    [Benchmark(Baseline = true)]
    public int Draw()
    {
        Layout.Settle();
        _painter.Begin(1);
        CanvasTraversal.Draw(_painter);
        return _painter.Count;
    }

    [Benchmark]
    public int DrawWithANewText()
    {
        // Odd calls write "4500" and even ones "120", so the text differs from the previous
        // call's.
        _counter.Text = ++_value % 2 == 0 ? "120" : "4500";
        return Draw();
    }

    [Benchmark]
    public UIObject? FindUnderAFinger() => Pointers.Find(new(540, 1200));
}
