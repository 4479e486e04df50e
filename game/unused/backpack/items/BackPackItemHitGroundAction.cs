namespace Zolm.Logic.Ui;

/// <summary>Lets a loose item drift, without weight, until its collider touches something tagged "Ground".</summary>
public sealed class BackPackItemHitGroundAction : Component, IContactHandler
{
    /// <summary>In world units a second.</summary>
    public Vector2 Velocity;

    void IContactHandler.OnContactBegin(SceneObject other)
    {
        LogUtil.Debug($"-------开始碰撞------------{Name} -- {other.Name}");
        if (other.Tag == "Ground") Velocity = default;
    }

    protected override void OnUpdate() => Transform.Position += new Vector3(Velocity * Time.DeltaTime, 0);
}
