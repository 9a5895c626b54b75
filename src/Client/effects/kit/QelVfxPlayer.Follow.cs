namespace Client;

public static partial class QelVfxPlayer
{
    /// <summary>Keeps its node at the place of another. Its owner removes it.</summary>
    public sealed class QelFollowPosOnly : Component
    {
        public Node? target;

        protected override void LateTick()
        {
            if (target) Node.Position = target.Position;
        }
    }
}
