// What there is to draw: for each result its path below `assets/res`, what it depends on, and how it is drawn.
import { mkdir, writeFile } from 'node:fs/promises';
import { basename, dirname, join, relative } from 'node:path';
import { ASSETS } from './assets';
import {
  measure,
  measureEvenly,
  premultiply,
  sceneryTile,
  type Tile,
  writeAtlas,
  writeFrames,
  writePicture,
  writeThing,
} from './brush/atlas';
import type { Creature, Person } from './brush/look';
import { fill, oval, shadow } from './brush/paint';
import { isSeen, type Rig } from './brush/rig';
import { horse, monster, pet } from './cast/creatures';
import { effects, looseEffects, moving as movingNames } from './cast/effects';
import { HEROES, MONSTERS, PETS, PLACEHOLDER, RULERS, SPOTS, TOWNSPEOPLE, WEAPONS } from './cast/numbers';
import { hero, npc, placeholder, weapon as weapons } from './cast/people';
import { beast, mount } from './creatures/beast';
import { biped } from './creatures/biped';
import { bird, birdMount } from './creatures/bird';
import { blob } from './creatures/blob';
import * as bosses from './creatures/boss/index';
import { colossus } from './creatures/colossus';
import { crawler } from './creatures/crawler';
import { flyer } from './creatures/flyer';
import { likeness } from './creatures/portrait';
import { serpent } from './creatures/serpent';
import { snail } from './creatures/snail';
import { spirit } from './creatures/spirit';
import type { Scenery } from './lands/brush';
import { fogBank, glitter, ring, SHEET_SIZE, sheets } from './lands/ground';
import { isModel, lands } from './lands/index';
import { marks } from './lands/marks/index';
import { building, chest, gathering } from './lands/spots';
import type { Glow } from './magic/brush';
import { effect } from './magic/effects';
import { lamp } from './magic/lamp';
import { moving } from './magic/moving';
import { hero as heroRigs, person, townsperson } from './people/humanoid';
import { portrait } from './people/portrait';
import { weapon } from './weapons/weapons';

/**
 * The rigs of a figure are built inside `source` and `draw`, anew at each call, so filling the big
 * map below makes no skeletons.
 */
export interface Drawing {
  /** Everything that the result depends on. */
  source(): unknown;
  /**
   * `path` is the key in `drawings` joined to ASSETS, without an ending. Some kinds make a folder
   * of it, others add `.json`, `.tsx` or the like and put files beside each other. hand.ts has
   * made the parent folder by then, but not the folder `path` itself.
   */
  draw(path: string): Promise<void>;
}

/** What a monster that is built like a person needs to fight. */
const FIGHTER = ['idle', 'walk', 'attack1', 'hit', 'die'];
/**
 * The keys are the values that `archetype` may have in a description. The exports of the boss
 * module come first, so a form listed below them would win over a boss of the same name.
 */
const makers: Readonly<Record<string, (look: Creature) => Rig[]>> = {
  ...bosses,
  beast,
  biped,
  bird,
  birdMount,
  blob,
  colossus,
  crawler,
  flyer,
  mount,
  serpent,
  snail,
  spirit,
  // A look that names this archetype must hold what `person` reads, since the double cast switches
  // off the type check. Only the clips in FIGHTER are asked for.
  humanoid: (look) => person(look as unknown as Person, FIGHTER),
};

/** A description gives the colours that its form uses, and no others. */
function creature(look: object): Rig[] {
  // Horses may leave out the archetype and are then built as mounts. An archetype without an entry
  // in `makers` throws in the next line.
  const { archetype = 'mount' } = look as { readonly archetype?: string };
  return makers[archetype](look as Creature);
}

/** Windows ask a fighter for its plain "attack". */
function fighter(look: object): Rig[] {
  const rigs = creature(look);
  // Both names point to the same clip object, so a later change to one shows in the other. Rigs
  // without `attack1` stay as they are. This alters the rigs in place, which is fine because
  // `creature` has just made them for this call.
  for (const { clips } of rigs) if (clips.attack1) clips.attack = clips.attack1;
  return rigs;
}

/** The call of figures.tsx that describes each prefab of a figure, by file. `size` is that of the figure at rest. */
type Prefabs = (name: string, size: string) => Readonly<Record<string, string>>;

/**
 * The module from which the written prefabs import their functions. It is turned into a relative
 * path for each prefab, as they lie at different depths.
 */
const FIGURES = join(ASSETS, 'mapThing/figures');
const IN_WINDOWS = '_ui';
/** Pixels for each of the screen's, where a figure stands large and lit. Bosses are large by themselves. */
const LARGE = 4;
const LARGE_BOSS = 2.5;
/** Windows ask for figures by a name of their own, and show most of them in pictures of their own. */
const forWindows =
  (prefabs: Prefabs, isLarge: (name: string) => boolean = () => true): Prefabs =>
  (name, size) => {
    // Calls are handled as source text. `hero(7, [80, 120])` stays as it is for the plain file,
    // and its twin with `_ui` becomes `hero(7, [80, 120], 'large/')`. The pattern replaces only
    // the closing bracket at the very end, so each call has to end with one.
    const own = Object.entries(prefabs(name, size));
    return Object.fromEntries(
      own.flatMap(([file, call]) => [
        [file, call],
        [file + IN_WINDOWS, isLarge(name) ? call.replace(/\)$/, ", 'large/')") : call],
      ]),
    );
  };

/** Width and height of what is seen while nothing moves. */
function sizeAtRest(rigs: readonly Rig[]): string {
  // Each part gives the one picture that it shows at rest. Joined into a single drawing they are
  // measured together, so that the result spans all skeletons of the figure.
  const seen = rigs.flatMap(({ parts }) => parts.filter(isSeen));
  const { w, h } = measure(seen.map(({ pictures, picture }) => pictures[picture]).join(''));
  // This is text and not an array, because it is pasted into the call that a prefab file contains.
  return `[${w}, ${h}]`;
}

/** Skeletons with their common page, PATH/NAME.atlas, PATH/ske.json and so on, and the prefabs that show them. */
const figure = (rigs: () => readonly Rig[], prefabs: Prefabs, large = LARGE): Drawing => ({
  // Empty strings stand in for name and size, so this value changes when the wording of a call
  // does. The real size follows from the rigs, which are listed beside it. Bones are spread into a
  // plain list, leaving no special collection in the value.
  source: () => [prefabs('', ''), rigs().map(({ bones, parts, clips }) => [[...bones], parts, clips])],
  async draw(path) {
    // Built once, so that the skeletons, both pages and the size at rest come from the same rigs.
    const made = rigs();
    const name = basename(path);
    await mkdir(path, { recursive: true });
    // The atlas comes before the skeletons, because `toJSON` needs the areas that its pictures got
    // on the page.
    const areas = await writeAtlas(join(path, name), made);
    for (const rig of made) await writeFile(join(path, `${rig.name}.json`), JSON.stringify(rig.toJSON(areas)));
    // Import paths need forward slashes, which `relative` does not give on Windows. From a folder
    // `mapThing/horse/NAME` the result is `../../figures`, and from `mapThing/npc/model/NAME` it
    // is `../../../figures`.
    const figures = relative(path, FIGURES).replaceAll('\\', '/');
    const calls = Object.entries(prefabs(name, sizeAtRest(made)));
    for (const [file, call] of calls) {
      // What stands before the first bracket is the function to import: `npc('smith', [60, 90])`
      // gives `import { npc }`. A call can therefore use no second function from figures.tsx among
      // its arguments.
      const text = `import { ${call.split('(')[0]} } from '${figures}';\n\nexport default ${call};\n`;
      await writeFile(join(path, `${file}.tsx`), text);
    }
    // The text of the calls decides whether a large page is needed. Chests and effects never
    // mention `large/`, so they end here with one page.
    if (!calls.some(([, call]) => call.includes('large/'))) return;
    await mkdir(join(path, 'large'), { recursive: true });
    // The same pictures again at a larger scale. The areas that come back are dropped and no
    // second set of skeletons is written: the JSON files made above serve both pages.
    await writeAtlas(join(path, 'large/large'), made, large);
  },
});

/** For the bench of skeletons, which has its own prefab. */
const sample = (rig: () => Rig): Drawing => {
  // With no prefabs there is no `.tsx` to write and nothing that asks for a large page, so
  // `figure` leaves only the atlas and the skeleton.
  const { source, draw } = figure(
    () => [rig()],
    () => ({}),
  );
  return {
    source,
    async draw(path) {
      await draw(path);
      // This has to wait for `draw`, as it works on the page just written under the folder's own
      // name.
      await premultiply(join(path, basename(path)));
    },
  };
};

/** One skeleton with its prefab, all under the same name: PATH.json, PATH.atlas, PATH.tsx. */
const loose = (rigs: () => Rig[]): Drawing => ({
  source: () => rigs().map(({ bones, parts, clips }) => [[...bones], parts, clips]),
  async draw(path) {
    const made = rigs();
    // Only the first rig becomes a skeleton, so `rigs` should give exactly one. The inner `await`
    // finishes the atlas first and hands its areas to `toJSON`.
    await writeFile(`${path}.json`, JSON.stringify(made[0].toJSON(await writeAtlas(path, made))));
    // Here the prefab lies beside `path` and not in a folder of that name, so the way to
    // figures.tsx starts from the parent.
    const from = relative(dirname(path), FIGURES).replaceAll('\\', '/');
    // The prefab finds its skeleton by the path below ASSETS without an ending, the same form that
    // `asEffect` writes.
    const own = relative(ASSETS, path).replaceAll('\\', '/');
    await writeFile(`${path}.tsx`, `import { effect } from '${from}';\n\nexport default effect('${own}');\n`);
  },
});

/** Faces in windows are drawn at twice their size. */
const FACE_SCALE = 2;
/** Portraits of one kind on a common page, by the names under which windows ask for them. */
type Paint = (name: string, rigs: readonly Rig[], size: number) => Tile;
/**
 * A figure may bring its own painter as third item, and `usual` serves the rest. That lets people
 * and animals share one page, as they do in `image/head`.
 */
const faces = (
  figures: readonly (readonly [name: string, rigs: () => readonly Rig[], paint?: Paint])[],
  usual: Paint,
  size = 160,
  early: readonly string[] = [],
): Drawing => ({
  // Only names, size and the parts of the rigs count here. A changed clip leaves this value as it
  // was, since faces stand still. An empty `early` adds nothing to the list.
  source: () => [size, figures.map(([name, rigs]) => [name, rigs().map(({ parts }) => parts)]), ...early],
  draw: (path) =>
    writeFrames(
      path,
      figures.map(([name, rigs, paint = usual]) => paint(name, rigs(), size)),
      FACE_SCALE,
      early,
    ),
});

type Things = Readonly<Record<string, Scenery>>;
/**
 * The things of a land that stand still, with what the map must know of them and of the large ones. Those are files of their
 * own beside the page.
 */
const scenery = (things: Things, large: Things): Drawing => ({
  source: () => [things, large],
  async draw(path) {
    // Everything in a thing except its art is a fact for the map, so a new field in `Scenery`
    // reaches the facts file without a change here.
    const made = Object.entries(things).map(([name, { art, ...facts }]) => ({ facts, ...sceneryTile(name, art) }));
    await writeFrames(
      path,
      made.map(({ tile }) => tile),
    );
    // The large things are measured for the facts but get no tile on the page. `largeThing` writes
    // their pictures separately.
    const all = [
      ...made.map(({ tile: { name }, area, facts }) => ({ name, area, facts })),
      ...Object.entries(large).map(([name, { art, ...facts }]) => ({ name, area: measureEvenly(art), facts })),
    ];
    // Art has its foot at (0,0), so the negated corner of its area is the way from the upper left
    // corner to the foot. An area that begins at x -66 and y -140 gives footX 66 and footY 140.
    // Facts come last and would override a measure of the same name.
    const lines = all.map(
      ({ name, area: { x, y, w, h }, facts }) =>
        `"${name}":${JSON.stringify({ width: w, height: h, footX: -x, footY: -y, ...facts })}`,
    );
    await writeFile(`${path}-facts.json`, `{\n${lines.join(',\n')}\n}\n`);
  },
});
const largeThing = (art: string): Drawing => ({
  source: () => art,
  async draw(path) {
    await mkdir(dirname(path), { recursive: true });
    await writeThing(path, art);
  },
});

/**
 * `x` and `y` are the upper left corner of the view in the coordinates of the art. For art centred
 * on (0,0) they are minus half the size: the figure's shadow is 72 by 24 and starts at -36, -12.
 */
const picture = (art: string, width: number, height: number, scale: number, x = 0, y = 0): Drawing => ({
  source: () => art,
  async draw(path) {
    await writePicture(path, art, { x, y, w: width, h: height }, scale);
  },
});

/**
 * The number becomes the folder name, while the name finds the description. Where `large` is left
 * out, `undefined` is passed on and `figure` falls back to LARGE.
 */
const each = (
  numbers: Readonly<Record<string, number>>,
  folder: string,
  prefabs: Prefabs,
  rigs: (name: string, number: number) => Rig[],
  large?: number,
): [string, Drawing][] =>
  Object.entries(numbers).map(([name, number]) => [
    `mapThing/${folder}/${number}`,
    figure(() => rigs(name, number), prefabs, large),
  ]);
const named = (
  names: readonly string[],
  folder: string,
  prefabs: Prefabs,
  rigs: (name: string) => Rig[],
): [string, Drawing][] => names.map((name) => [`mapThing/${folder}/${name}`, figure(() => rigs(name), prefabs)]);

/**
 * RULERS holds names, but prefabs are called with the folder name, which is the number as text.
 * Hence the translation into strings.
 */
const rulers = new Set(
  Object.entries(MONSTERS).flatMap(([name, number]) => (RULERS.has(name) ? [String(number)] : [])),
);
/**
 * Only rulers get a large page, so LARGE_BOSS has no effect on the other monsters, although it is
 * passed for all of them.
 */
const asMonster = forWindows(
  (name, size) => ({ [name]: `monster(${name}, ${size})` }),
  (name) => rulers.has(name),
);
const asHero = forWindows((name, size) => ({ [name]: `hero(${name}, ${size})` }));
const asWeapon = forWindows((name) => ({ [name]: `weapon(${name})` }));
/**
 * Two halves with a twin each for windows make four files: NAME_1, NAME_1_ui, NAME_2 and
 * NAME_2_ui. Horses go by words and not by numbers, so their names need quotes in the call.
 */
const asMount = forWindows((name) => ({
  [`${name}_1`]: `mountHead('${name}')`,
  [`${name}_2`]: `mountBody('${name}')`,
}));
/** Chests glow while they can be opened. */
const asSpot = forWindows(
  (name, size) => ({ [name]: `monster(${name}, ${size}${name === String(SPOTS.chest) ? ", '', true" : ''})` }),
  () => false,
);
/**
 * People and buildings share this folder and this prefab, but only people are also drawn large.
 */
const asNpc = forWindows(
  (name, size) => ({ [name]: `npc('${name}', ${size})` }),
  (name) => name in TOWNSPEOPLE,
);
/**
 * The prefab sees only its own name, so the folder must be given beforehand. `ske` is the name
 * under which the skeleton is expected in the folder.
 */
const asEffect =
  (folder: string): Prefabs =>
  (name) => ({ [name]: `effect('mapThing/${folder}/${name}/ske')` });

/**
 * All lands flattened into one record. If two lands used the same name, the later one would
 * replace the earlier for spots and buildings, though each land's own page would still show its
 * own thing.
 */
const allThings = Object.assign({}, ...Object.values(lands)) as Readonly<Record<string, Scenery>>;
/**
 * A chest needs two pictures, closed and open. Any other spot is looked up by its key in SPOTS,
 * which must therefore be the name of a thing in some land.
 */
const spot = (name: string): Rig[] =>
  name === 'chest' ? chest(allThings.chest, allThings.chest_open) : gathering(allThings[name]);
/**
 * The pattern has to match the whole name, so `tent` counts but a longer name that merely contains
 * it does not.
 */
const buildings = Object.keys(allThings).filter(
  (name) => allThings[name].gate || allThings[name].door || /^(house|cabin|stall|tent)$/.test(name),
);
/**
 * Pads to three digits, so 7 becomes `007`.
 */
const inThree = (number: number): string => String(number).padStart(3, '0');

/**
 * Keys are the paths that hand.ts looks up; a path without an entry is passed over silently there.
 * Of two equal keys the later wins. In `image/head` one count runs through heroes and then pets:
 * after 20 heroes the first pet is `head_zjm_021`. A hero added to HEROES therefore shifts the
 * number of each pet on that page, while `image/petHead` counts pets from 1. Faces use `creature`
 * instead of `fighter`, because a still picture needs no attack clip.
 */
export const drawings: ReadonlyMap<string, Drawing> = new Map([
  ...each(HEROES, 'model', asHero, (name, number) => heroRigs(String(number), hero[name])),
  ...each({ placeholder: PLACEHOLDER }, 'model', asMonster, () => person(placeholder, ['idle', 'walk', 'hit', 'die'])),
  ...each(MONSTERS, 'model', asMonster, (name) => fighter(monster[name]), LARGE_BOSS),
  ...each(PETS, 'model', asMonster, (name) => fighter(pet[name])),
  ...each(SPOTS, 'model', asSpot, spot),
  ...each(WEAPONS, 'weapon', asWeapon, (name) => weapon(weapons[name])),
  ...named(Object.keys(horse), 'horse', asMount, (name) => creature(horse[name])),
  ...named(Object.keys(npc), 'npc/model', asNpc, (name) => townsperson(npc[name])),
  ...named(buildings, 'npc/model', asNpc, (name) => building(allThings[name])),
  ...Object.entries(effects).flatMap(([folder, glows]) =>
    named(Object.keys(glows), folder, asEffect(folder), (name) => effect(name, glows[name] as Glow)),
  ),
  ...named(movingNames, 'other', asEffect('other'), moving),
  ['mapThing/other/lamp', sample(lamp)],
  ...Object.entries(looseEffects).map(([path, look]): [string, Drawing] => [
    path,
    loose(() => effect(path, look as Glow)),
  ]),

  ...Object.entries(sheets).map(([name, art]): [string, Drawing] => [
    `map/ground/${name}`,
    picture(art, SHEET_SIZE, SHEET_SIZE, 1),
  ]),
  ...Object.entries(lands).map(([land, things]): [string, Drawing] => [
    `map/object/${land}`,
    scenery(
      Object.fromEntries(Object.entries(things).filter(([name]) => !isModel(name))),
      marks[land as keyof typeof marks],
    ),
  ]),
  ...Object.entries(marks).flatMap(([land, things]) =>
    Object.entries(things).map(([name, { art }]): [string, Drawing] => [`map/object/${land}/${name}`, largeThing(art)]),
  ),
  ['map/water/glitter', picture(glitter, 96, 40, 2, -48, -20)],
  ['map/water/ring', picture(ring, 120, 60, 2, -60, -30)],
  ['mapThing/fog', picture(fogBank, 320, 220, 2, -160, -110)],
  ['mapThing/shadow', picture(shadow(34), 72, 24, 2, -36, -12)],
  ['effect/footprint/print', picture(fill(oval(0, 0, 6, 3.4), '#37213f', 0.35), 14, 8, 2, -7, -4)],

  [
    'image/hero',
    faces(
      Object.entries(HEROES).map(([name, number]) => [`head_${number}`, () => heroRigs('', hero[name])]),
      portrait,
      256,
      ['head_1001'], // every account's first hero
    ),
  ],
  [
    'image/equipment/souls', // on soul cards
    faces(
      Object.entries(HEROES)
        .filter(([name]) => !name.includes('_'))
        .map(([name, number]) => [String(number), () => heroRigs('', hero[name])]),
      portrait,
      256,
    ),
  ],
  [
    'image/head',
    faces(
      [
        ...Object.keys(HEROES).map((name) => [() => heroRigs('', hero[name]), portrait] as const),
        ...Object.keys(PETS).map((name) => [() => creature(pet[name]), likeness] as const),
      ].map(([rigs, paint], i) => [`head_zjm_${inThree(i + 1)}`, rigs, paint]),
      portrait,
    ),
  ],
  [
    'image/npcTaskIcon',
    faces(
      Object.entries(TOWNSPEOPLE).map(([name, number]) => [String(number), () => person(npc[name])]),
      portrait,
    ),
  ],
  [
    'image/monster',
    faces(
      Object.entries(MONSTERS).map(([name, number]) => [String(number), () => creature(monster[name])]),
      likeness,
    ),
  ],
  [
    'image/petHead',
    faces(
      Object.keys(PETS).map((name, i) => [`head_cw_${inThree(i + 1)}`, () => creature(pet[name])]),
      likeness,
    ),
  ],
]);
