/*
 * Runs `Talk` on an invented clock, one tick for each second, with the whole cast present at hour
 * 20. The first test looks at the rhythm of two hours of chat, the second at answers to players.
 */
import { expect, test } from 'vitest';
import { CAST, rule } from '../../residents/cast';
import { chance } from '../hero/residents';
import { type Said, Talk, understand } from './Talk';

const SECOND = 1000;

/** Always the same luck. */
function newTalk(): Talk {
  // The counter gives each roll its own number, and a new talk starts again from 0, so the tests
  // don't share luck.
  let rolls = 0;
  return new Talk(() => chance('test', rolls++));
}

test('an evening: nobody speaks twice in a row, no line comes again soon, and there are pauses', () => {
  const talk = newTalk();
  const heard: (Said & { at: number })[] = [];
  for (let at = 0; at < 7200 * SECOND; at += SECOND) {
    const said = talk.tick(at, CAST, 20);
    if (said) heard.push({ ...said, at });
  }
  const [least] = rule('gap');
  for (const [i, { at, line, speaker }] of heard.entries()) {
    const before = heard.slice(0, i);
    const last = before.at(-1);
    // For the first line there is no earlier one. The fallback of `-least` seconds lets it pass at
    // any time.
    expect(at - (last?.at ?? -least * SECOND)).toBeGreaterThanOrEqual(least * SECOND);
    expect(speaker).not.toBe(last?.speaker);
    expect(before.filter((one) => one.line === line && at - one.at < rule('alike')[1] * SECOND)).toEqual([]);
  }
  expect(heard.length).toBeGreaterThan(30);
  expect(heard.length).toBeLessThan(90);
});

test('a player is answered soon, by his name, or not at all', () => {
  const talk = newTalk();
  const wait = (from: number, seconds: number): Said | null => {
    for (let at = from; at <= from + seconds * SECOND; at += SECOND) {
      const said = talk.tick(at, CAST, 20);
      if (said) return said;
    }
    return null;
  };
  wait(0, 60); // he has just spoken into somebody's line
  const topic = understand('大家好')!.topic;
  // The name holds markup on purpose: the text must come out with it escaped and with no braces
  // left.
  talk.react(60 * SECOND, 'felled', { name: '<b>', boss: '蛤蟆' });
  talk.react(60 * SECOND, topic, { name: '旅人' });
  const first = wait(60 * SECOND, 40);
  expect(first!.text).not.toMatch(/<|\{/);
  // Each reaction draws its own delay, so either may come first. The set accepts both orders.
  expect(new Set([first!.when, wait(80 * SECOND, 30)?.when])).toEqual(new Set(['felled', topic]));

  // Nobody is there until it is too late.
  talk.react(1000 * SECOND, 'thanks', { name: '旅人' });
  expect(talk.tick(1100 * SECOND, CAST, 20)).toBeNull();
  // The tick above has already dropped the late thanks. With nobody present, no speaker can be
  // found for idle chat either.
  expect(talk.tick(1100 * SECOND, [], 20)).toBeNull();
});
