namespace Client;

/// <summary>Keeps an effect at a bone without turning with it. Without bone and root it removes its node.</summary>
public sealed class QelBoneWorldUpFollower : Component
{
    public Node? targetBone, fallbackRoot;

    protected override void LateTick()
    {
        if (targetBone) Node.Position = targetBone.Position;
        else if (fallbackRoot) Node.Position = fallbackRoot.Position + new Vector3(0, 10, 0);
        else
        {
            EngineObject.Destroy(Node);
            return;
        }
        Node.Rotation = Quaternion.Identity;
    }
}
