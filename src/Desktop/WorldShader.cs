using System.Reflection;
using System.Text;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The values that shaders of the world can ask for. Their names there begin with a small letter.</summary>
enum ShaderValue
{
    View, Eye, Time, SunDirection, SunColor, SkyLight, GroundLight, BackLight, MistColor, PeakColor, MistRange,
    Shadow, ShadowReach, Color, Tint, Records, RecordLength, Rim, Flare, TakesShadow, Presence, Standoff, SunPlace, Optics, Focus, Hero, Drift,
    Flash, FlashColor, Daylight, Spotlight, Atlas, Ring, Samples, Planned,

    // Textures, each in a slot of its own.
    MainTexture, LightMap, ShadowMap, Grain, SkyPicture, Scenery, Depth, Heights, Plan,
}

/// <summary>A program of the graphics card, made from the files in the folder Shaders.</summary>
sealed unsafe class WorldShader : IDisposable
{
    static readonly string[] valueNames = [.. Enum.GetNames<ShaderValue>().Select(name => char.ToLowerInvariant(name[0]) + name[1..])];

    readonly uint id;
    readonly int[] places = new int[valueNames.Length];

    /// <param name="options">Words, with spaces between them, that the files ask for with #ifdef.</param>
    public WorldShader(string vertexFile, string fragmentFile, string options)
    {
        var start = new StringBuilder($"#version 330 core\n#define RECORDS {WorldRecords.MostRows}\n");
        foreach (var option in options.Split(' ', StringSplitOptions.RemoveEmptyEntries)) start.Append($"#define {option.Replace('=', ' ')}\n");
        var vertices = Compile(start + Read(vertexFile), 0x8B31, vertexFile);
        var fragments = Compile(start + Read(fragmentFile), 0x8B30, fragmentFile);
        id = Rlgl.LoadShaderProgram(vertices, fragments);
        if (id == 0) throw new InvalidOperationException($"The shaders {vertexFile} and {fragmentFile} do not fit together");

        for (var i = 0; i < places.Length; i++)
            fixed (byte* name = Encoding.UTF8.GetBytes(valueNames[i] + "\0")) places[i] = Rlgl.GetLocationUniform(id, (sbyte*)name);
        Use();
        for (var texture = ShaderValue.MainTexture; (int)texture < places.Length; texture++) Set(texture, SlotOf(texture));
    }

    /// <summary>The slot in which shaders look for one of their textures.</summary>
    public static int SlotOf(ShaderValue texture) => texture - ShaderValue.MainTexture;

    /// <summary>Hands a texture to all shaders that look for it.</summary>
    public static void Bind(ShaderValue texture, uint id)
    {
        Rlgl.ActiveTextureSlot(SlotOf(texture));
        Rlgl.EnableTexture(id);
    }

    /// <summary>The view for which the shader's common values were last set.</summary>
    public int View { get; set; }

    public void Use() => Rlgl.EnableShader(id);

    // All of these set a value of the shader in use; one that it does not have is passed over.

    public void Set(ShaderValue value, int number) => Set(value, &number, ShaderUniformDataType.Int);

    public void Set(ShaderValue value, float number) => Set(value, &number, ShaderUniformDataType.Float);

    public void Set(ShaderValue value, Vector3 vector) => Set(value, &vector, ShaderUniformDataType.Vec3);

    public void Set(ShaderValue value, Vector4 vector) => Set(value, &vector, ShaderUniformDataType.Vec4);

    public void Set(ShaderValue value, Color color) => Set(value, &color, ShaderUniformDataType.Vec4);

    public void Set(ShaderValue value, in Matrix4x4 matrix)
    {
        if (places[(int)value] >= 0) Rlgl.SetUniformMatrix(places[(int)value], Matrix4x4.Transpose(matrix));
    }

    public void Set(ShaderValue value, ReadOnlySpan<Vector4> rows)
    {
        if (places[(int)value] < 0) return;
        fixed (Vector4* data = rows) Rlgl.SetUniform(places[(int)value], data, (int)ShaderUniformDataType.Vec4, rows.Length);
    }

    void Set(ShaderValue value, void* data, ShaderUniformDataType type)
    {
        if (places[(int)value] >= 0) Rlgl.SetUniform(places[(int)value], data, (int)type, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    static uint Compile(string code, int stage, string file)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(code + "\0"))
            return Rlgl.CompileShader((sbyte*)text, stage) is var shader and not 0 ? shader
                : throw new InvalidOperationException($"The graphics library refuses the shader {file}");
    }

    /// <summary>A file's text, with a line such as <c>#include "light.glsl"</c> replaced by that file.</summary>
    static string Read(string file)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file)
            ?? throw new InvalidOperationException($"The program has no shader {file}");
        using var reader = new StreamReader(stream);
        var text = new StringBuilder();
        while (reader.ReadLine() is { } line)
            text.Append(line.StartsWith("#include") ? Read(line.Split('"')[1]) : line).Append('\n');
        return text.ToString();
    }
}
