/*
 * Pins how generated messages behave as values: merging, cloning, equality, hashing and refusal of
 * null. The tests need no shared state; each builds small messages and compares them whole or by
 * one field.
 */
namespace Pip.Tests;

public class MessageValueTests
{
    [Fact]
    public void Merging_takes_what_is_set_appends_lists_and_clears_nothing()
    {
        var item = new ProtoBackpackItem { ObjectId = 5, ItemId = 1, InBag = true, QianRuToObjectId = "9", TakeUpGeZi = { 1 } };
        // ObjectId, InBag and QianRuToObjectId are at their defaults in the merged message, so
        // they must not overwrite the target. ItemId is replaced and the list becomes 1, 2.
        item.MergeFrom(new ProtoBackpackItem { ItemId = 2, TakeUpGeZi = { 2 } });
        Assert.Equal(new() { ObjectId = 5, ItemId = 2, InBag = true, QianRuToObjectId = "9", TakeUpGeZi = { 1, 2 } }, item);

        var reply = new ProtoBackpackDataRes { BackpackData = new() { Coin = 3 } };
        // A nested message is merged field by field, not swapped, so Coin stays 3 beside the new
        // ShopData.
        reply.MergeFrom(new ProtoBackpackDataRes { BackpackData = new() { ShopData = new() } });
        Assert.Equal(new() { Coin = 3, ShopData = new() }, reply.BackpackData);
    }

    [Fact]
    public void A_merged_map_key_takes_the_new_value_and_keeps_its_place()
    {
        var tip = new ProtoTipInfoNotifyRes { Info = { ["b"] = "old", ["a"] = "kept" } };
        tip.MergeFrom(new ProtoTipInfoNotifyRes { Info = { ["c"] = "added", ["b"] = "new" } });
        // Key b is overwritten in its first position and c goes last, so the order is that of
        // first insertion.
        Assert.Equal(["b new", "a kept", "c added"], tip.Info.Select(entry => $"{entry.Key} {entry.Value}"));
    }

    [Fact]
    public void A_clone_shares_nothing_with_its_source()
    {
        var source = new ProtoBackpackData { BackpackItems = new() { Item = { new ProtoBackpackItem { TakeUpGeZi = { 1 } } } } };
        // The change is made two messages and a list deep, where a shallow copy would show it in
        // the source.
        source.Clone().BackpackItems.Item[0].TakeUpGeZi.Add(2);
        Assert.Equal([1], source.BackpackItems.Item[0].TakeUpGeZi);
    }

    [Fact]
    public void Equality_minds_type_and_presence_but_not_the_order_of_a_map()
    {
        Assert.False(new ProtoReadMailReq { MailId = 1 }.Equals(new ProtoReadMailRes { MailId = 1 }));
        Assert.NotEqual(new ProtoBackpackDataRes(), new ProtoBackpackDataRes { BackpackData = new() });
        Assert.Equal(new ProtoTipInfoNotifyRes { Info = { ["a"] = "1", ["b"] = "2" } }, new() { Info = { ["b"] = "2", ["a"] = "1" } });
    }

    [Fact]
    public void The_hash_starts_at_one_and_takes_in_what_is_set()
    {
        Assert.Equal(1, new ProtoTipInfoNotifyRes().GetHashCode());
        // Set fields are XORed into the starting 1: 1 ^ 5 = 4.
        Assert.Equal(4, new ProtoWorldMapInfo { Code = 5 }.GetHashCode());
        // A list hashes in order: 3, then 3 * 31 + 5 = 98, and 1 ^ 98 = 99.
        Assert.Equal(1 ^ (3 * 31 + 5), new ProtoBackpackShopRefreshReq { NeedItemId = { 3, 5 } }.GetHashCode());
    }

    [Fact]
    public void A_text_field_refuses_null_and_keeps_its_text()
    {
        var pong = new Pong { Timestamp = "1" };
        Assert.Throws<ArgumentNullException>("value", () => pong.Timestamp = null);
        Assert.Equal("1", pong.Timestamp);
    }
}
