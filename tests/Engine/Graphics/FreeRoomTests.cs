/*
 * Drives FreeRoom with 2000 random takes and returns from a fixed seed, mirrors in a list what is
 * out, then returns the rest and checks that one unbroken stretch of 1000 is left.
 */
namespace Engine.Tests;

public class FreeRoomTests
{
    [Fact]
    public void WhatComesBackInAnyOrderIsOneRoomAgain()
    {
        var random = new Random(1);
        var room = new FreeRoom(1000);
        var taken = new List<(int First, int Length)>();
        for (int i = 0; i < 2000; i++)
        {
            int length = random.Next(1, 90);
            // A take that finds no room answers below zero and falls to the else, so a crowded
            // room empties again.
            if (random.Next(2) == 0 && room.Take(length) is >= 0 and var first)
            {
                Assert.DoesNotContain(taken, t => first < t.First + t.Length && t.First < first + length);
                Assert.InRange(first, 0, 1000 - length);
                taken.Add((first, length));
            }
            else if (taken.Count > 0) GiveBack(random.Next(taken.Count));
        }
        while (taken.Count > 0) GiveBack(random.Next(taken.Count));
        Assert.Equal(0, room.Take(1000));
        Assert.Equal(-1, room.Take(1));

        void GiveBack(int which)
        {
            room.GiveBack(taken[which].First, taken[which].Length);
            taken.RemoveAt(which);
        }
    }
}
