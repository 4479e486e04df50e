namespace Pip.Engine;

/// <summary>Directions and turns in the world. The ground is x and z; y is height.</summary>
public static class Aiming
{
    extension(Transform own)
    {
        /// <summary>Where the own z axis points.</summary>
        public Vector3 Forward => Turns.ToMatrix(own.Angles).Z.AsVector3();

        public Vector3 Right => Turns.ToMatrix(own.Angles).X.AsVector3();

        public Vector3 Up => Turns.ToMatrix(own.Angles).Y.AsVector3();

        /// <summary>Points the own z axis at a point, with y as near to up as can be. On the point itself nothing turns.</summary>
        public void LookAt(Vector3 target, Vector3? up = null)
        {
            var way = target - own.Position;
            if (!(way.LengthSquared() > 1e-10f)) return;
            var forward = Vector3.Normalize(way);
            var right = Vector3.Cross(up ?? Vector3.UnitY, forward);
            if (right.LengthSquared() < 1e-10f) right = Vector3.Cross(Math.Abs(forward.Z) < .9f ? Vector3.UnitZ : Vector3.UnitY, forward);
            own.Angles = Turns.ToDegrees(Matrix4x4.CreateWorld(default, -forward, Vector3.Cross(forward, right)));
        }

        /// <summary>Turns on about the own axes.</summary>
        public void Rotate(Vector3 degrees) => own.LocalAngles = Turns.Combine(degrees, own.LocalAngles);

        /// <summary>Revolves about an axis through a point, turning along. About y it goes clockwise, seen from above.</summary>
        public void RotateAround(Vector3 point, Vector3 axis, float degrees)
        {
            var turn = Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));
            own.Position = point + Vector3.Transform(own.Position - point, turn);
            own.Angles = Turns.ToDegrees(Turns.ToMatrix(own.Angles) * turn);
        }
    }
}
