import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { soulCardsOf } from '../items/armour';
import { gradeAt, weaponId, withIron } from '../items/weapons';
import { readJourney, spoils } from '../journey';
import { list, rowsOf, table } from '../table';
import { soulBossId } from '../town/foes';
import { ladder } from '../town/ladders';
import { readTown, things } from '../town/read';
import { boundDiamonds, fromLevel, item, Prop, some } from '../words';
import { landLevels } from '../world/landNames';
import { monsterId } from '../world/monsters';
import { bossWays, SOUL_GROUND, TO_SOULS } from '../world/scenes';
import { storyTables } from './story';

// The bosses of the lands, and those that guard soul cards.

const FIELD = 1;
const SOUL = 2;
const LANDS = ['forest', 'desert', 'snow', 'cave', 'ruins'] as const;
const LEVELS = new Map(readJourney('monsters').map(({ figure, level }) => [figure, Number(level)]));

const BOSSES = readTown('bosses').map(({ type, place, name, level, figure, grade, loot, first }) => {
  const isSoul = type === 'soul';
  return {
    type: isSoul ? SOUL : FIELD,
    place: Number(place),
    name: name!,
    opensAt: Number(level),
    mid: isSoul ? soulBossId(figure!) : monsterId(figure as Parameters<typeof monsterId>[0]),
    level: LEVELS.get(figure)!,
    // Those of the soul cards leave no weapon, only iron for one that is usual there.
    grade: Number(grade) || gradeAt(LEVELS.get(figure)!),
    loot: things(loot!),
    first: things(first!),
  };
});
type Boss = (typeof BOSSES)[number];
const ofType = (type: number): readonly Boss[] => BOSSES.filter((boss) => boss.type === type);

/** Corner marks of drops. */
const PERHAPS = 1;
const ANY_SOUL_CARD = 694;
/** Each boss guards those of two heroes, the strongest one the finest. */
const GUARDED = 2;
function cardsOf(boss: Boss): number[] {
  const first = GUARDED * ofType(SOUL).indexOf(boss);
  return [ANY_SOUL_CARD, ...soulCardsOf(first, first + GUARDED)];
}
/** Where the best maps for pets come from. */
const FARTHEST = LANDS.length;
/** A boss leaves what all bosses leave, and his own: of the same thing only that. */
function dropsOf(boss: Boss): RowOf<'CFG_BossInfo'>['awards'] {
  const { type, place, level, grade, loot } = boss;
  const usual = spoils('boss', Math.max(1, Math.floor(level / 12)), level);
  return [
    ...(type === SOUL ? cardsOf(boss) : [weaponId(1, grade)]).map((id) => ({ ...item(id), tabType: PERHAPS })),
    ...loot,
    ...(place === FARTHEST ? [some(Prop.AdvancedTreaMap, 1)] : []),
    ...withIron(
      usual.filter((entry) => !loot.some(({ type: kind, id }) => kind === entry.type && id === entry.id)),
      grade,
    ),
  ];
}

const firstOfPlaces = BOSSES.filter(
  ({ type, place }, i) => BOSSES.findIndex((boss) => boss.type === type && boss.place === place) === i,
);
/** The first boss of a land lives behind its threshold. To each further one lead ways of his own: where the story's way to him ends. */
const furtherOnes = ofType(FIELD).filter((boss) => !firstOfPlaces.includes(boss));
const FURTHER = 20;
function waysTo(boss: Boss): ReturnType<typeof bossWays> {
  const { scene, tp } = bossWays(boss.place + 1);
  return { scene, tp: tp.map((id) => id + FURTHER * (furtherOnes.indexOf(boss) + 1)) };
}

const soulLevels = ofType(SOUL).map(({ level }) => level);

export const bosses = [
  table(
    'CFG_BossGroup',
    ['沙盒首领', '魂卡首领'].map((name, i) => ({
      id: i + 1,
      name,
      conds: fromLevel(ofType(i + 1)[0]!.opensAt),
      img_normal: `icon_tab_${i + 1}`,
      img_select: `icon_tab_${i + 1}_on`,
    })),
  ),
  table(
    'CFG_BossArr',
    firstOfPlaces.map(({ type, place, name, opensAt }, i) => ({
      id: type,
      group: place,
      name,
      show_level:
        type === SOUL ? `${Math.min(...soulLevels)}-${Math.max(...soulLevels)}` : landLevels(LANDS[place - 1]!),
      // The even numbers are the same pictures, chosen.
      button: 2 * i + 1,
      conds: fromLevel(opensAt),
      bg: `bg_boss_${i + 1}`,
    })),
    'id',
    'group',
  ),
  list(
    'CFG_BossInfo',
    BOSSES.map((boss) => ({
      id: boss.type,
      group: boss.place,
      mid: boss.mid,
      awards: dropsOf(boss),
      ...(boss.type === SOUL ? { scene: [SOUL_GROUND], tp: [TO_SOULS] } : waysTo(boss)),
    })),
  ),
  table(
    'CFG_Teleport',
    furtherOnes.flatMap((boss) => {
      const { x, y, condition } = rowsOf(storyTables, 'CFG_Teleport').find(({ id }) => id === boss.mid)!;
      const { scene, tp } = waysTo(boss);
      return tp.map((id, i) => ({
        id,
        x,
        y,
        scene_id: scene[i]!,
        condition: [...condition, ...fromLevel(boss.opensAt)],
      }));
    }),
  ),
  table(
    'CFG_BossFirstKill',
    [FIELD, SOUL].flatMap((type) =>
      ofType(type).map(({ mid, first }, i) => ({
        id: type,
        idx: i + 1,
        boss_id: mid,
        owner_award: first,
        everyone_award: [boundDiamonds(20)],
      })),
    ),
    'id',
    'idx',
  ),
  table(
    'CFG_BossKillTimes',
    BOSSES.flatMap(({ type, mid, grade }) =>
      ladder(type === SOUL ? 'soulKills' : 'bossKills').map(({ step, at, gives }) => ({
        id: mid,
        idx: step,
        times: at,
        awards: withIron(things(gives), grade),
      })),
    ),
    'id',
    'idx',
  ),
];
