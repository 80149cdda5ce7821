namespace Vantor.Game;

/// <summary>Gives the map of the world its paintings. The land of the vagabonds is on it since they exist.</summary>
public sealed class WorldMapTexture : Component
{
    public Picture? m_mainWorldMap, m_lineWorldMap;
    public Texture? m_worldmap2Texture, m_worldmap2LineTexture, m_worldmap2Texture_Vagabond, m_worldmap2LineTexture_Vagabond;
    public SceneObject? m_CoverObject, m_vagabondZone;

    protected override void Created()
    {
        var hasVagabonds = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_404);
        m_mainWorldMap?.Image = hasVagabonds ? m_worldmap2Texture_Vagabond : m_worldmap2Texture;
        m_lineWorldMap?.Image = hasVagabonds ? m_worldmap2LineTexture_Vagabond : m_worldmap2LineTexture;
        m_vagabondZone?.IsActive = hasVagabonds;
        m_CoverObject?.IsActive = hasVagabonds;
        Destroy();
    }
}
