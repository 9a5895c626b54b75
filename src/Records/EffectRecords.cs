namespace Records;

public record QelEfpCatalogJson
{
    public QelEfpDef[] efps = [];
    public QelEfpBanClip[] banClips = [];
}

/// <summary>An effect: its emitters with their curves.</summary>
public record QelEfpDef
{
    /// <summary>How skills, items and monsters name it: with slashes, none in front.</summary>
    public string path = "";
    public string col = "", tex = "", mesh = "";
    public QelEfpEmitterDef[] emitters = [];
}

/// <summary>A vector that is missing in the file is null: that is not the same as zero everywhere.</summary>
public record QelEfpEmitterDef
{
    public string nodeName = "";

    /// <summary>"mesh", "plate", "linkpipe"; anything else faces the camera.</summary>
    public string kind = "";

    /// <summary>"alpha" covers, anything else adds light.</summary>
    public string blend = "";
    public bool billboard, vbillboard, ybillboard;
    public bool isCone;

    // A texture with many pictures
    public bool uvSlide;
    public int uvCols, uvRows;
    public float uvFps;

    // Going round
    public string orbitBan = "";   // along a clip
    public float orbitDeg, orbitRadius, orbitSpeedDeg;

    public float offsetY;
    public float tiltDeg, yawDeg;
    public float rotX, rotY, rotZ;

    // When and how many
    public float delay, life;
    public float emitLife;
    public int emitCount;
    public float emitInterval;
    public float randScaleMin = 1;
    public float colorOp = 4;

    // Where from
    public QelEfpVec3? pos, parentPos, parentRot;
    public QelEfpQuat? shapeRot;
    public QelEfpVec3? spherePos, conePos;

    // Where to
    public QelEfpVec3? vel, rvel, coneVel;
    public float rotVel;
    public QelEfpVec3? rotAxis;
    public int linkMode;
    public bool loopEmit;
    public QelEfpVec3? force, coneForce;
    public float attraction;

    public float colorBoost;
    public string mesh = "", tex = "";
    public QelEfpScaleKey[] scaleKeys = [];
    public QelEfpScaleKey[] emitterScaleKeys = [];
    public QelEfpColorKey[] colorKeys = [];
}

public record QelEfpVec3
{
    public float x, y, z;
}

public record QelEfpQuat
{
    public float x, y, z, w;
}

/// <summary>Keys are looked up in every frame: all kinds of them lie side by side.</summary>
public struct QelEfpScaleKey
{
    public float t, x, y, z;
}

public struct QelEfpColorKey
{
    public float t, r, g, b, a;
}

/// <summary>The way of a bone, which emitters can follow.</summary>
public record QelEfpBanClip
{
    public string name = "";
    public float duration;
    public QelEfpBanKey[] keys = [];
}

public struct QelEfpBanKey
{
    public float t, x, y, z, qx, qy, qz, qw;
}
