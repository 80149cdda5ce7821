namespace Vantor.Game;

/// <summary>The curve of a thrown thing: a parabola that is 0 at alpha and at beta.</summary>
public struct VynQuadEqa
{
    public float a;
    public float alpha;
    public float beta;

    public void Init() => this = default;

    public readonly float GetY(float x) => a * (x - alpha) * (x - beta);
}
