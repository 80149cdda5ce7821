using System.Text.Json;

namespace Vantor.Game;

/// <summary>
/// Where on the light maps things lie. A zone's own files say so; whoever bakes its light anew can try that out with a
/// file in the folder that the program was started in.
/// </summary>
public sealed partial class S13_MAP_OBJECT
{
    const int UnlitLayer = 14;

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    void PlaceLight(int place)
    {
        var path = AssetLoad.ZoneLightJSONDataLoadToPath(place);
        if (!File.Exists(path)) return;
        try
        {
            using var lines = File.ReadLines(path).GetEnumerator();
            foreach (var renderer in Object.GetAllBelow<MeshRenderer>())
            {
                if (renderer.Object.Name.Contains("Water") || renderer.Object.Layer == UnlitLayer) continue;
                if (!lines.MoveNext()) return;
                if (JsonSerializer.Deserialize<LightMapData>(lines.Current, format) is not { } light) continue;
                renderer.LightMap = light.mapIndex;
                renderer.LightMapPlace = new(light.uvX, light.uvY, light.uvW, light.uvH);
            }
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"READJsonFile error : {e.Message} fileName {path} ");
        }
    }
}
