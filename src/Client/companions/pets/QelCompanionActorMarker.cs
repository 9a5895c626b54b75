namespace Client;

/// <summary>Stands on everything that is a companion, so that ground and wall queries pass over it.</summary>
public sealed partial class QelCompanionActorMarker : Component
{
}
