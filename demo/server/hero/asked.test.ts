/*
 * Repeats market offers, friend requests and closing messages in loops, then checks exactly how
 * much is left of them. The heroes come from testPlayer, and the tests call the functions of the
 * game directly instead of sending requests.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { relicId } from '../../tables/items/armour';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { testPlayer } from '../testPlayer';
import { World } from '../world/World';
import { bagOf } from './bags';
import { befriend } from './friends';
import { bring, fetchTrades, listingsOf, offer, takeBack, tradesOf, worthOf } from './market';
import { tiesOf } from './relations';
import { tellEnd } from './tip';

// What somebody can do again and again fills neither the memory nor the disk.

const { enBag_Relic } = gameProto.enum_def.BagType;
const { itRelic1 } = gameProto.enum_def.ItemType;

test('of what a hero has fetched from the market only the latest records stay', () => {
  const { actor } = testPlayer();
  bring(actor, { id: relicId(itRelic1, 0), count: 1, quality: 5, strong: 11, attr: [], refined_exp: 2 });
  // The table's row id is one above the bag type. The number under cnt_prop adds to the default
  // size, so -size leaves no room at all.
  const { cnt_prop, default: size } = rowsOf(tables, 'CFG_Bag').find(({ id }) => id === enBag_Relic + 1)!;
  for (let i = 0; i < 60; i++) {
    const [relic] = bagOf(actor, enBag_Relic);
    const [usual] = worthOf(relic!) as [number];
    expect(offer(actor, relic!.series, { currency: 0, start: usual, final: usual })).toBe('');
    // His bag has no room for a moment.
    actor.properties.set(cnt_prop, -size);
    // With a full bag the relic can't return at once. It has to be back after fetchTrades, since
    // the next round offers the bag's first item again.
    takeBack(actor, listingsOf(actor)[0]!.item.series);
    actor.properties.set(cnt_prop, 0);
    fetchTrades(actor, -1);
  }
  expect(tradesOf(actor).list.length).toBe(51);
});

test('whoever comes again and again as somebody new, and asks for the same friendship, is noted once', () => {
  const to = testPlayer();
  const { ties } = tiesOf(to.actor);
  for (let i = 0; i < 3; i++) {
    const from = testPlayer();
    befriend(from.actor, to.actor);
    // The map was taken once before the loop, so it must be changed in place. Whoever was deleted
    // in the round before must be gone from it.
    expect([...ties.keys()]).toEqual([from.actor.id]);
    from.server.accounts.deleteActor(from.actor);
  }
});

test('whoever comes and goes all the time hears only of so much that has ended', () => {
  let now = 1e6;
  const heard: string[] = [];
  const player = testPlayer(new World(() => now), (name) => heard.push(name));
  const hear = (words: number): number => {
    heard.length = 0;
    for (let i = 0; i < words; i++) tellEnd(player, 'It is over.');
    now += 6000;
    player.server.world.tick();
    return heard.filter((name) => name === 's_tipmsg_with_str_2').length;
  };
  // Of 1000 messages 990 are dropped, not put off: the second call hears just its own 3.
  expect([hear(1000), hear(3)]).toEqual([10, 3]);
});
