/*
 * Checks how artifacts are woken, raised, placed in battle, fed by kills and drawn. An artifact is
 * a row in the player's records, with stars and level packed into one value; the tests either earn
 * it by requests or write the row directly, then read the row or the properties that follow from
 * it.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { quests } from '../../tables/adventure/story';
import { THING } from '../../tables/items/things';
import { coins, item, some } from '../../tables/words';
import { propertyOf, strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { rateOf } from '../hero/rates';
import { rowOf, setRow } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';
import { jump } from './Task8';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;
const valOf = ({ actor }: Player, id: number): number | undefined => rowOf(actor, ADT_Artifact, id)?.val;
/**
 * Stars sit above the low 16 bits and the level within them, so two stars at level 2 read 2 *
 * 65536 + 2. A row written here starts at level 0.
 */
const own = ({ actor }: Player, id: number, star = 1): void =>
  setRow(actor, ADT_Artifact, id, 0, { val: star * 65536 });

test('an artifact wakes with its own or universal pieces, then grows by stars and levels', () => {
  const player = testPlayer();
  const star = (replace = false) => ask(player, 'c_artifact_star_up_2', { id: 1, replace });
  const level = () => ask(player, 'c_artifact_lv_up_1', { id: 1 });
  player.gain([coins(100_000)]);
  // Coins alone wake nothing: without pieces neither request may create a row.
  star();
  level();
  expect(valOf(player, 1)).toBeUndefined();
  player.gain([some(Prop.ArtifactPiece1, 14), item(2274, 17)]);
  star();
  // With replace, universal pieces may fill up what its own 14 can't cover.
  star(true);
  star(true);
  expect(valOf(player, 1)).toBe(2 * 65536);
  const before = propertyOf(player.actor, Prop.CREATURE_ATTACK);
  level();
  level();
  expect(valOf(player, 1)).toBe(2 * 65536 + 2);
  expect(propertyOf(player.actor, Prop.CREATURE_ATTACK)).toBeGreaterThan(before);
  expect(propertyOf(player.actor, Prop.growUpFundVal5)).toBe(1);
});

test('in battle each artifact has one place, and only places that are open', () => {
  const player = testPlayer();
  // Returns all three places after the request, so a side effect on another place shows too.
  const fight = (idx: number, id: number): number[] => {
    ask(player, 'c_artifact_fight_3', { idx, id });
    return [0, 1, 2].map((i) => propertyOf(player.actor, Prop.ArtifactGrid1 + i));
  };
  expect(fight(0, 1)).toEqual([0, 0, 0]);
  for (const id of [1, 2, 3, 4]) own(player, id);
  expect(fight(0, 1)).toEqual([1, 0, 0]);
  // Four artifacts leave the second place closed; the fifth opens it.
  expect(fight(1, 2)).toEqual([1, 0, 0]);
  own(player, 5);
  expect(fight(1, 2)).toEqual([1, 2, 0]);
  // Artifact 1 moves instead of being doubled: its old place falls empty, and artifact 2 is pushed
  // out.
  expect(fight(1, 1)).toEqual([0, 1, 0]);
  expect(rateOf(player.actor, Attr.aDamagePower)).toBeGreaterThan(0);
  // Id 0 clears a place.
  expect(fight(1, 0)).toEqual([0, 0, 0]);
  expect(fight(7, 1)).toEqual([0, 0, 0]);
});

test('some artifacts grow with every ten monsters, as often as their level allows', () => {
  const player = testPlayer();
  const MASK = 7;
  own(player, 1);
  own(player, MASK);
  // The rows were written directly, so the strength is worked out anew before the health is taken
  // as a base.
  strengthen(player.actor);
  const health = propertyOf(player.actor, Prop.CREATURE_MAXHP);
  const hunt = (kills: number): number => {
    for (let i = 0; i < kills; i++) count(player.actor, achieve_KillMonsterOnId);
    return rowOf(player.actor, ADT_Artifact, MASK)!.lv;
  };
  // The ninth kill gives nothing and the tenth counts ten. After 1010 kills it stands at 200, so
  // twenty steps of ten were allowed, each worth 5 health.
  expect([hunt(9), hunt(1), hunt(1000)]).toEqual([0, 10, 200]);
  // Artifact 1 is owned as well but is not of the kind that grows with kills.
  expect(rowOf(player.actor, ADT_Artifact, 1)!.lv).toBe(0);
  expect(propertyOf(player.actor, Prop.CREATURE_MAXHP)).toBe(health + 100);
});

test('the first draw brings a whole artifact', () => {
  const player = testPlayer();
  jump(player, quests.length);
  player.gain([item(THING.artifactTicket)]);
  ask(player, 'c_draw_lottery_7', { lib: 3, times_idx: 0 });
  const pieces = Array.from({ length: 15 }, (_, i) => propertyOf(player.actor, Prop.ArtifactPiece1 + i));
  // One kind of piece out of fifteen has come, and fifty of it at once.
  expect(pieces.filter(Boolean)).toEqual([50]);
});
