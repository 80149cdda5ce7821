namespace Vantor.Game;

/// <summary>Where one mesh of a zone finds its light: a light map, and the part of it. A line of JSON has just these names.</summary>
public sealed class LightMapData
{
    public string objName = "";
    public int mapIndex = -1;
    public float uvX, uvY;                       // scale
    public float uvW, uvH;                       // offset
}
