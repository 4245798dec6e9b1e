/*
 * Measures how much memory stays in use after the server has taken in small things that came along
 * with big ones. Each case does its work and returns whatever holds the result. The shared test at
 * the end runs it once to warm up, notes the memory in use, runs it again and compares. Several
 * cases look for the same trap: a piece of a buffer or string can keep its whole source alive.
 */
import { EventEmitter } from 'node:events';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { bodyOf, frameOf } from '../../../test/net/RawClient';
import { Accounts } from '../accounts/Accounts';
import { tiesOf } from '../hero/relations';
import { misc15 } from '../systems/Misc15';
import { ask, testPlayer } from '../testPlayer';
import { Client } from './Client';
import { FrameReader } from './FrameReader';
import { Guest } from './Turns';

setFlagsFromString('--expose-gc');
/**
 * The flag puts `gc` into contexts that are made after it is set, so it is fetched from a new one.
 */
const collect = runInNewContext('gc') as () => void;
async function taken(): Promise<number> {
  collect();
  await new Promise(setImmediate);
  collect();
  // The bytes of buffers lie outside the V8 heap, so `heapUsed` alone would miss them.
  const { heapUsed, external } = process.memoryUsage();
  return heapUsed + external;
}

const MUCH = 60_000;
/** What is kept in these cases is half a million bytes at most. Carelessly it would be ten millions and more. */
const MOST = 3e6;
/** It has come with much else. */
const within = (part: Uint8Array): Buffer => Buffer.concat([part, Buffer.alloc(MUCH)]).subarray(0, part.length);

/** A line on which nothing goes out. */
class Deaf extends EventEmitter {
  readonly OPEN = 1;
  readyState = 1;
  readonly unread: unknown[] = [];
  bufferedAmount = 0;
  /**
   * Keeps `done` without calling it, so the sender never learns that anything has gone out, and
   * `bufferedAmount` only grows.
   */
  send(data: Uint8Array, done: () => void): void {
    this.unread.push({ data, done });
    this.bufferedAmount += data.length;
  }
}

const { SOCIAL_FRIEND } = gameProto.SocialRelation;
const { Channel_Friend } = gameProto.enum_def.ChatMsgType;
const [ada, bob] = [testPlayer(), testPlayer()];
ada.hero.change({ [Prop.QuestId]: 59 }); // or she couldn't speak
tiesOf(bob.actor).ties.set(ada.actor.id, { relation: SOCIAL_FRIEND, since: 0 });

test.each<[what: string, keep: () => unknown]>([
  [
    'a frame that comes byte by byte',
    () => {
      const reader = new FrameReader(1);
      // The body alone holds MUCH bytes, so the cut leaves the frame unfinished and the reader has
      // to hold on to what has come.
      for (const byte of frameOf(1, 0, bodyOf(0, 2, Buffer.alloc(MUCH))).subarray(0, MUCH)) reader.add(Buffer.of(byte));
      return reader;
    },
  ],
  [
    'frames that have begun with the end of much else',
    () => {
      const readers = Array.from({ length: 200 }, () => new FrameReader(1));
      // One byte each, but as a view into 60,000: keeping the views would hold 200 × 60,000 = 12
      // million bytes.
      for (const reader of readers) reader.add(within(Buffer.of(1)));
      return readers;
    },
  ],
  [
    'short answers to somebody who reads none',
    () => {
      const line = new Deaf();
      const client = new Client({} as never, line as never, { ask() {}, guest: new Guest() } as never, '');
      for (let count = 0; count < MUCH / 2; count++) client.send(gameProto.s_heartbeat_10, { tick: 7 });
      line.emit('close');
      return [client, line];
    },
  ],
  [
    'names out of long addresses',
    () => {
      const accounts = new Accounts();
      // V8 may return a slice that points into the long query, which then lives as long as the
      // name does.
      const nameIn = (query: string): string => new URLSearchParams(query).get('uid')!;
      for (let i = 0; i < 200; i++) accounts.login(nameIn(`uid=somebody called ${i}&x=${'x'.repeat(MUCH)}`));
      return accounts;
    },
  ],
  [
    'settings that have come with much else',
    () => {
      const actors = Array.from({ length: 200 }, () => ({ memory: new Map() }));
      const { c_game_setting_1: set } = misc15.answers as Record<string, (player: object, request: object) => void>;
      for (const actor of actors) set!({ actor }, { setting: within(new Uint8Array(1024)) });
      return actors;
    },
  ],
  [
    'private words before many blanks',
    () => {
      ada.actor.properties.delete(Prop.ChatCD_Over0 + Channel_Friend);
      const text = `Are you there, Bob?${' '.repeat(200 * MUCH)}`;
      return ask(ada, 'c_send_chat_msg_1', { channel: Channel_Friend, aid: bob.actor.id, text });
    },
  ],
])('%s take little room', async (_, keep) => {
  keep(); // so that the code is there
  const before = await taken();
  const kept = keep();
  expect((await taken()) - before).toBeLessThan(MOST);
  // Uses `kept` once more after measuring, or it might be collected too early and the test would
  // prove nothing.
  expect(kept).toBeDefined();
});
