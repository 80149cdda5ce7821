using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Covers land with as few triangles as its shape needs: halves of squares, cut in half over and over until they lie
/// close enough to the ground. Pieces are cut alike where they meet, so that no gaps open between them.
/// </summary>
sealed class GroundMesh
{
    /// <summary>The squares of the land's net along each side of a piece.</summary>
    const int PieceSize = Land.Size / 8;

    readonly Land land;
    readonly Func<Vector2, float> toOpening;

    /// <summary>How far the ground would be off without each knot, as a share of what is allowed there.</summary>
    readonly float[,] errors = new float[Land.Size + 1, Land.Size + 1];

    /// <param name="tolerance">Metres that the triangles may be off at a point.</param>
    /// <param name="toOpening">Metres to the nearest hole in the ground, below 0 within.</param>
    public GroundMesh(Land land, Func<Vector2, float> tolerance, Func<Vector2, float> toOpening)
    {
        const float Around = 3;                                            // metres in which triangles are small enough to leave single ones out
        (this.land, this.toOpening) = (land, toOpening);
        for (var size = 2; size <= PieceSize; size *= 2)
        {
            var half = size / 2;
            Parallel.For(0, Land.Size / half + 1, line =>                  // the middles of all squares' sides
            {
                var isUpright = line % 2 == 1;
                for (var column = isUpright ? 0 : half; column <= Land.Size; column += size)
                    Judge(column, line * half, isUpright ? (0, half) : (half, 0), half / 2, diagonal);
            });
            Parallel.For(0, Land.Size / size, row =>                       // the squares' own middles
            {
                for (var column = 0; column < Land.Size / size; column++)
                    Judge(column * size + half, row * size + half, (half, IsRising(column, row) ? half : -half),
                        half, straight);
            });
        }

        // A knot is also needed where a finer one next to it is.
        void Judge(int column, int row, (int X, int Z) end, int finer, (int X, int Z)[] around)
        {
            var without = (land[column - end.X, row - end.Z] + land[column + end.X, row + end.Z]) / 2;
            var error = toOpening(land.Knot(column, row)) < Around ? 2 : MathF.Abs(land[column, row] - without) / tolerance(land.Knot(column, row));
            if (finer > 0)
                foreach (var (x, z) in around)
                    if (column + x * finer is >= 0 and <= Land.Size && row + z * finer is >= 0 and <= Land.Size)
                        error = Math.Max(error, errors[column + x * finer, row + z * finer]);
            errors[column, row] = error;
        }
    }

    static readonly (int X, int Z)[] straight = [(1, 0), (-1, 0), (0, 1), (0, -1)],
        diagonal = [(1, 1), (-1, 1), (1, -1), (-1, -1)];

    /// <summary>Whether a square is cut from its south-western to its north-eastern corner, or the other way.</summary>
    static bool IsRising(int column, int row) => (column + row) % 2 == 0;

    /// <summary>All pieces, from west to east and south to north.</summary>
    public IEnumerable<MeshSketch> Pieces()
    {
        for (var row = 0; row < Land.Size / PieceSize; row++)
            for (var column = 0; column < Land.Size / PieceSize; column++)
            {
                var (west, south) = (column * PieceSize, row * PieceSize);
                var (east, north) = (west + PieceSize, south + PieceSize);
                var piece = new MeshSketch();
                if (IsRising(column, row))
                {
                    Add(piece, (west, south), (east, north), (east, south));
                    Add(piece, (east, north), (west, south), (west, north));
                }
                else
                {
                    Add(piece, (east, south), (west, north), (east, north));
                    Add(piece, (west, north), (east, south), (west, south));
                }
                yield return piece;
            }
    }

    /// <summary>Adds a triangle or, where it is too coarse, its halves. Its longest side runs from a to b.</summary>
    void Add(MeshSketch piece, (int X, int Z) a, (int X, int Z) b, (int X, int Z) tip)
    {
        var middle = (X: (a.X + b.X) / 2, Z: (a.Z + b.Z) / 2);
        if ((a.X + b.X) % 2 == 0 && (a.Z + b.Z) % 2 == 0 && errors[middle.X, middle.Z] > 1)
        {
            Add(piece, tip, a, middle);
            Add(piece, b, tip, middle);
        }
        else if (!IsOpen(a) && !IsOpen(b) && !IsOpen(tip)) piece.Triangle(Corner(a), Corner(b), Corner(tip));
    }

    bool IsOpen((int X, int Z) knot) => toOpening(land.Knot(knot.X, knot.Z)) < 0;

    Corner Corner((int X, int Z) knot)
    {
        var place = land.Knot(knot.X, knot.Z);
        var share = (place - land.Min) / (land.Max - land.Min);
        var picture = new Vector2(share.X, 1 - share.Y);
        return new(new(place.X, land[knot.X, knot.Z], place.Y))
        {
            Normal = land.Normal(place), TexCoord = picture, LightCoord = picture,
        };
    }
}
