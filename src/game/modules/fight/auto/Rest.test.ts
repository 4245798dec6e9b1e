/*
 * Plays sequences of events against a Rest and a faked hero, and checks that the rest lasts
 * through each event but the last. The events change the one shared hero, call the Rest, or settle
 * the promise it waits for; after each of them check() is asked once. Because check() can itself
 * turn an errand into a visit, the order of events in a case matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { testTables } from '../../../../config/autoCFG/testTables';
import { MapManager } from '../../../map/MapManager';
import type { WorldMap } from '../../../map/WorldMap';
import type { Errand } from '../../../unit/fight/fight';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { Rest } from './Rest';

const GATE = 1;
// The reach decides what the two places below mean: with the gate at 0, a hero at 200 is beside it
// and one at 900 is not.
testTables({ CFG_GlobalDefine: { 1: { id: 1, keyCol: 'building_distance', valueCol: 240 } } });
// Rest counts only active task people as worth a visit, so without this nobody would ever be
// beside the gate.
NpcManager.instance.activeTaskNpc(GATE);

const hero = {
  isWalking: false,
  isTransfering: false,
  data: { isRide: false },
  position: { x: 0, y: 0 },
  // Reads the flag at the time of the call, so events can change it on the same object.
  isNavMove: () => hero.isWalking,
  isPreNavMove: () => false,
};
const data = { listOf: (kind: string) => (kind === 'task' ? [{ id: GATE, x: 0, y: 0 }] : []) };
vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ data, mainPlayer: hero } as unknown as WorldMap);

let rest: Rest;
let answer: (scene: object | null) => void;
const stand = (x: number) => Object.assign(hero, { isWalking: false, position: { x, y: 0 } });
/**
 * Isn't awaited, since the promise stays open until a later event calls answer().
 */
const ask = (): void => void rest.awaitAnswer(new Promise((resolve) => (answer = resolve)));
const EVENTS = {
  walks: () => Object.assign(hero, { isWalking: true }),
  'is at a gate': () => stand(200),
  'is away': () => stand(900),
  'is bitten': () => rest.onBitten(),
  'prepares a teleport': () => Object.assign(hero, { isTransfering: true }),
  'breaks it off': () => Object.assign(hero, { isTransfering: false }),
  'taps the gate': () => [rest.begin('teleport'), ask()],
  'asks for a teleport': ask,
  'is taken there': () => answer({}),
  'is refused': () => answer(null),
  'begins to mount': ask,
  // The mount is set before the answer arrives; otherwise the next check would find him neither
  // waiting nor riding, and the errand would be over.
  rides: () => [Object.assign(hero, { data: { isRide: true } }), answer({})],
  dismounts: () => Object.assign(hero, { data: { isRide: false } }),
  'is sent elsewhere': () => rest.begin('way'),
  'is sent to a hunt': () => [rest.begin('hunt'), EVENTS.walks()],
};
// The hero is shared by all cases, so what the last one left on him is undone here.
beforeEach(() => {
  rest = new Rest();
  for (const event of ['is away', 'breaks it off', 'dismounts'] as const) EVENTS[event]();
});

// Each row gives the end of the title, the first errand and the events. In the third, walking
// keeps the errand going, standing at 200 turns it into a visit, and the bite ends that.
test.each<[string, Errand, ...(keyof typeof EVENTS)[]]>([
  ['at a hunt, also beside a gate', 'hunt', 'walks', 'is bitten', 'is at a gate'],
  ['where nobody stands', 'way', 'walks', 'is bitten', 'is away'],
  ['at a gate when he is bitten', 'way', 'walks', 'is at a gate', 'is bitten'],
  ['when he was sent from a gate to a hunt', 'way', 'is at a gate', 'is sent to a hunt', 'is away'],
  ['when a gate has led him on', 'way', 'is at a gate', 'taps the gate', 'is taken there'],
  [
    'beside somebody in another land when he is bitten',
    'way',
    'asks for a teleport',
    'is at a gate',
    'is taken there',
    'is bitten',
  ],
  ['when a teleport is broken off', 'teleport', 'prepares a teleport', 'is bitten', 'breaks it off'],
  ['when a teleport is refused', 'teleport', 'asks for a teleport', 'is refused'],
  ['off his mount', 'ride', 'begins to mount', 'rides', 'is sent elsewhere', 'walks', 'is away', 'dismounts'],
  ['when he can’t mount', 'ride', 'begins to mount', 'is refused'],
  ['at a hunt, still on his mount', 'ride', 'begins to mount', 'rides', 'is sent to a hunt', 'is away'],
])('he fights again %s, and not before', async (_, errand, ...events) => {
  rest.begin(errand);
  const rests: boolean[] = [];
  for (const event of events) {
    EVENTS[event]();
    // Lets awaitAnswer() go on after a promise has been settled, before check() is asked.
    await Promise.resolve();
    rests.push(rest.check());
  }
  // For three events this expects true, true, false.
  expect(rests).toEqual(events.map((_event, i) => i < events.length - 1));
});
