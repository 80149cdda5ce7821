namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    /// <summary>
    /// Makes the looks of people: as <see cref="Simplify"/>, and one more for those who are not right before the camera. Nothing else is seen
    /// from so near that single locks of hair count.
    /// </summary>
    public MeshSketch SimplifyPerson()
    {
        var far = Simplify().Simpler;
        (Simpler = Coarse(0.0075f)).Simpler = far;
        return this;
    }
}
