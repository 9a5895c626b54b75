namespace Humans;

/// <summary>The joints that meshes are weighted to. L and R arms lie 9 apart, legs 3, robes 4.</summary>
public enum Joint
{
    Root, Pelvis, Spine, Chest, Neck, Head,
    ArmL, ForearmL, HandL, ThumbL, Thumb1L, IndexL, Index1L, FingersL, Fingers1L,
    ArmR, ForearmR, HandR, ThumbR, Thumb1R, IndexR, Index1R, FingersR, Fingers1R,
    ThighL, CalfL, FootL, ThighR, CalfR, FootR,
    Cape, Hem,
    LapL, ShinL, SeatL, HeelL, LapR, ShinR, SeatR, HeelR,   // of a robe, before and behind each leg
}
