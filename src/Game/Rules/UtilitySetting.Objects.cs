using System.Text;

namespace Vantor.Game;

/// <summary>Filling and switching widgets that a layout may leave out, and putting objects where they belong.</summary>
public static partial class UtilitySetting
{
    /// <summary>The name of a screen's layout, such as "TITLE/LOGINPanel".</summary>
    public static string GetUIPath(E_SCENE_TYPE sceneType, string panelName) => GetUIPath(sceneType.ToString(), panelName);

    public static string GetUIPath(string sceneName, string panelName) => $"{sceneName}/{panelName}Panel";

    public static void SET_LABEL(Label? label, string text, Color color)
    {
        if (!label.Exists()) return;
        label.Text = text;
        label.Color = color;
    }

    public static void SET_LABEL_FIXCOLOR(Label? label, string text)
    {
        if (label.Exists()) label.Text = text;
    }

    public static void SetSkillOptionData(Label? label, string text, bool isActive, Color color)
    {
        SET_LABEL(label, text, color);
        SET_ACTIVE_GAMEOBJECT(isActive, label);
    }

    /// <summary>Writes what a skill does into a label, which keeps its colour.</summary>
    public static void SetSkillOptionData_FixColor(Label? label, string text, bool isActive)
    {
        SET_LABEL_FIXCOLOR(label, text);
        SET_ACTIVE_GAMEOBJECT(isActive, label);
    }

    public static void SET_ACTIVE_GAMEOBJECT(bool isactive, SceneObject? obj) => obj?.IsActive = isactive;

    public static void SET_ACTIVE_GAMEOBJECT(bool isactive, Component? component) => component.OrNull()?.Object.IsActive = isactive;

    public static void SET_ENABLE_BOXCOLLIDER(bool isEnable, BoxCollider? collider) => collider?.IsEnabled = isEnable;

    /// <summary>The point of the interface that lies over a point of the world.</summary>
    public static Vector3 Get2DUIPos(Vector3 worldPoint) =>
        Camera.Of(SceneLayer.World) is { } world && Camera.Of(SceneLayer.Interface) is { } flat
            ? flat.FromViewport(world.ToViewport(worldPoint))
            : worldPoint;

    /// <summary>Takes the object out of its parent and puts it somewhere in the world.</summary>
    public static void SetTransformPosObj(SceneObject child, Vector3 pos, Quaternion rot)
    {
        child.SetParent(null);
        SetPosObj(child, pos, rot);
    }

    /// <summary>Puts an object at a place in the world, in its own size. One that is there already keeps its rotation and scale.</summary>
    public static void SetPosObj(SceneObject child, Vector3 pos, Quaternion rot)
    {
        if (child.Position == pos) return;
        (child.Position, child.Rotation, child.LocalScale) = (pos, rot, Vector3.One);
    }

    /// <summary>Puts an object into a parent, at its origin. One that has a parent stays there: <see cref="VynGlue"/> moves it.</summary>
    public static void AttachObj(SceneObject child, SceneObject? parent)
    {
        if (child.Parent is null) VynGlue.AttachChild(child, parent);
    }

    public static void AttachObj(SceneObject child, SceneObject? parent, Vector3 pos, Quaternion rot, Vector3 scale) =>
        VynGlue.AttachChild(child, parent, pos, rot, scale);

    /// <summary>The object itself or the first one below it that has this name.</summary>
    public static SceneObject? FindChildByName(string name, SceneObject t) => t.Find(name);

    /// <summary>A name that a player typed as the name of a stored value.</summary>
    public static string EncodingPlayerPrefs_Hangeul(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    public static string DecodingPlayerPrefs_Hangeul(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>The text that tells the player why the start has failed.</summary>
    public static string SetNetworkErrorMessage(int code) => VynStringTable.Get(code switch
    {
        LocateAnswer.NoAddress => 7,                                 // the address cannot be found
        LocateAnswer.ConnectionFailed or LocateAnswer.OtherStatus => 8,     // the connection failed
        LocateAnswer.Closed => 9,                                    // the servers rest
        LocateAnswer.ClientRefused => 10,                            // there is a newer version
        LocateAnswer.NoServers => 12,                                // no server is open
        _ => 13,                                                     // the content cannot be loaded
    });
}
