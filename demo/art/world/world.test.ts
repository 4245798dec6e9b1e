/*
 * Compares the skeleton files on disk with the descriptions they are drawn from, then with what is
 * looked up in them by name. The drawings supply the folders and paths, and `read` fetches the
 * JSON behind a path from ASSETS, so the files have to be drawn before these tests run. The last
 * test goes the other way: it starts at the prefabs and follows their paths to the files.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { Prefab } from '#src/engine/prefab/prefab';
import type { NodeTree } from '#src/engine/prefab/tree';
import { ASSETS } from './assets';
import { drawings } from './draw';
import { worldChanges } from './make';

interface Skeleton {
  readonly bones: readonly { readonly name: string }[];
  readonly skins: readonly { readonly attachments: Readonly<Record<string, object>> }[];
  readonly animations: object;
}
const read = (path: string): Skeleton => JSON.parse(readFileSync(join(ASSETS, `${path}.json`), 'utf8'));

/**
 * The first two parts of a path, once each: mapThing/model/1012 counts for mapThing/model, so a
 * stale drawing is reported by its folder.
 */
const folders = new Set([...drawings.keys()].map((path) => path.split('/', 2).join('/')));
test.each([...folders])('what lies in %s was drawn from the present descriptions', (folder) => {
  expect(worldChanges(folder).changed).toEqual([]);
});

/** What the game looks up by name. A fighter without "hit" would stand frozen after the first blow. */
const FIGHT = 'idle walk attack attack1 hit die';
/**
 * A folder may match several rows, one for each of its files. Clips and bones are lists parted by
 * single spaces.
 */
const KINDS: readonly (readonly [folder: RegExp, file: string, clips: string, bones: string])[] = [
  [
    /model\/10\d[1-9]$/,
    'ske',
    'idle idle2 walk attack1 attack2 attack3 hit die wait dash ride cuttrees mine',
    'body_direction head weapon',
  ],
  [/model\/10\d[1-9]$/, 'ske_foot', 'idle idle2 walk hit die wait ride', ''],
  [/model\/(2\d[05]\d|300\d)$/, 'ske', FIGHT, ''],
  [/model\/2\d6\d$/, 'ske', 'idle fx hit die', ''],
  [/weapon\/\d+$/, 'ske', 'idle walk attack1 attack2 attack3', 'weapon grip bullet'],
  [/horse\/\w+$/, 'ske_head', 'idle walk', 'hand'],
  [/horse\/\w+$/, 'ske_body', 'idle walk', 'role'],
  [/(npc\/model|skill|hit|bullet|buff|levelUp|other)\/\w+$/, 'ske', 'animation', ''],
];

test.each(KINDS)('%s has its clips and bones in %s', (folder, file, clips, bones) => {
  const paths = [...drawings.keys()].filter((path) => path.startsWith('mapThing/') && folder.test(path));
  // A pattern that matches nothing would leave the loop empty and pass, so a minimum is asked for
  // first.
  expect(paths.length).toBeGreaterThan(3);
  for (const path of paths) {
    const { bones: found, animations } = read(`${path}/${file}`);
    // More clips than those listed are fine; only a missing one fails, and the path tells whose it
    // is.
    expect(Object.keys(animations), path).toEqual(expect.arrayContaining(clips.split(' ')));
    // Splitting an empty list still yields one empty name; `filter(Boolean)` drops it, so that no
    // bone without a name is demanded.
    expect(
      found.map(({ name }) => name),
      path,
    ).toEqual(expect.arrayContaining(bones.split(' ').filter(Boolean)));
  }
});

test('the hands of a hero carry the number of the model', () => {
  const { hand } = read('mapThing/model/1012/ske_hand').skins[0].attachments;
  expect(Object.keys(hand)).toEqual(expect.arrayContaining(['1012_hand1', '1012_hand2']));
});

test('every prefab shows skeletons that exist', () => {
  const prefabs = import.meta.glob<Prefab>('/assets/res/mapThing/*/**/*.tsx', { eager: true, import: 'default' });
  // Gathers each component's "path" values from a node and, by calling itself, from all nodes
  // below it.
  const skeletons = ({ components, children }: NodeTree): string[] => [
    ...components.flatMap(({ values }) => values.filter(([field]) => field === 'path').map(([, path]) => String(path))),
    ...children.flatMap(skeletons),
  ];
  expect(Object.keys(prefabs).length).toBeGreaterThan(200);
  for (const [file, { tree }] of Object.entries(prefabs)) {
    const paths = skeletons(tree);
    // These kinds may do without a skeleton, but any path they do have is still checked below.
    if (!/\/npc\/(task|building|model\/(dark|lit)lamp)\//.test(file)) expect(paths.length, file).toBeGreaterThan(0);
    // Large figures move like the others, with pictures of their own.
    for (const path of paths)
      expect(existsSync(join(ASSETS, `${path.replace('/large/', '/')}.json`)), `${file}: ${path}`).toBe(true);
  }
});
