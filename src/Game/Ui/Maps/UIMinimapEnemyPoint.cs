namespace Vantor.Game;

/// <summary>A monster on the small map.</summary>
public sealed class UIMinimapEnemyPoint : Component
{
    public const int Nobody = -1;

    MapScale scale;
    Sprite? _pointSpr;

    public bool IsActive { get; private set; }

    /// <summary>The place of the monster in the world, or <see cref="Nobody"/>.</summary>
    public int EnemyIndex { get; private set; } = Nobody;

    /// <summary>The marker's place on the picture.</summary>
    public Vector3 POS { get; private set; }

    public void Initialize(MapScale mapScale)
    {
        scale = mapScale;
        Reset();
    }

    /// <summary>Makes the marker free for another monster.</summary>
    public void Reset()
    {
        (EnemyIndex, POS) = (Nobody, default);
        _pointSpr ??= Object.Get<Sprite>();
        setActive(false);
    }

    /// <returns>Whether there is such a monster.</returns>
    public bool SetActivePoints(int enemyIndex)
    {
        if (InGameManager.Instance?.Enemys.ElementAtOrDefault(enemyIndex) is not { mValidState: true } monster) return false;
        (EnemyIndex, POS) = (enemyIndex, scale.Of(monster.Object.LocalPosition));
        setActive(true);
        return true;
    }

    /// <param name="mapPos">Where the picture is.</param>
    public void MoveTo(Vector3 enemyPos, Vector3 mapPos)
    {
        POS = scale.Of(enemyPos);
        Object.LocalPosition = mapPos + POS;
    }

    void setActive(bool isActive)
    {
        IsActive = isActive;
        _pointSpr?.Color = isActive ? Color.Red : Color.White;
        Object.IsActive = isActive;
    }
}
