import { ELEMENT_GEAR, GEAR_ELEMENTS, gearId } from '../items/armour';
import { PIECES_A_ROUND } from '../items/relics';
import { list, settings, table, upTo } from '../table';
import { dwellerId, invaderId } from '../town/foes';
import { ladder } from '../town/ladders';
import { readTown } from '../town/read';
import { coins } from '../words';
import { INVADED } from '../world/scenes';

// Planets that fall on the town, one after the other. Each brings its lord, his guards, and a splinter with three layers.

const PLANETS = readTown('planets').map(({ id, small, gear, text }) => {
  const element = GEAR_ELEMENTS.findIndex(({ icon }) => icon === gear);
  return { id: Number(id), small: small!, text: text!, element, sign: GEAR_ELEMENTS[element]!.damageType };
});
const LAYERS = ladder('invasionPower');
/** Where the nine stand, the lord first. */
const PLACES = readTown('invasion-places').map(({ x, y }) => [Number(x), Number(y)] as const);

const OPENS = 10;
const THEME_DAYS = 3;

/** Pieces of the planet's element. The kinds go round, so that lord, guards and splinter together bring all of them. */
const pieces = (element: number, stage: number, first: number, count = PIECES_A_ROUND) =>
  upTo(count).map((n) => ({
    type: 1002,
    id: gearId(element, (first + n - 1) % ELEMENT_GEAR.length),
    count: 1,
    strong: stage,
  }));
/** `rank` is 0 for the lord, 1 for his guards. */
const awards = (element: number, rank: number) => ({
  join_awards: pieces(element, 1, 12 + rank, 1).map((piece) => ({ ...piece, desc: '概率', img: 1 })),
  server_awards: [coins(2000)],
  owner_awards: pieces(element, 2 - rank, PIECES_A_ROUND * rank),
});

export const invasion = [
  settings('CFG_ElementBossBase', {
    emblem_lv: 3,
    open_day: OPENS,
    big_refresh_hours: [10, 13, 20],
    theme_rotate_days: THEME_DAYS,
    def_vest_tms: 3,
  }),
  table(
    'CFG_ElementBossTheme',
    PLANETS.map(({ id, small, text, element, sign }) => ({
      id,
      bossId: invaderId(id, 0),
      descLab: text,
      small_name: small,
      awards: pieces(element, 1, 0, 4),
      big_scene: INVADED,
      theme_icon: `icon_theme_${sign}`,
    })),
  ),
  list(
    'CFG_ElementBossBigMap',
    PLANETS.flatMap(({ id, element }) => {
      const all = PLACES.map((pos, place) => ({ id: invaderId(id, place), pos }));
      return [all.slice(0, 1), all.slice(1)].map((boss_list, rank) => ({ id, boss_list, ...awards(element, rank) }));
    }),
  ),
  table(
    'CFG_ElementBossSmallLayer',
    LAYERS.map(({ step, at }) => ({
      id: step,
      show_day: OPENS,
      open_day: OPENS + THEME_DAYS * (step - 1),
      power: at,
    })),
  ),
  list(
    'CFG_ElementBossSmallMapShow',
    PLANETS.flatMap(({ id, element }) =>
      LAYERS.map(({ step: layer }) => ({
        id,
        layer,
        drops: pieces(element, layer, PIECES_A_ROUND * (layer - 1)),
        bosslist: [1, 2].map((number) => dwellerId(id, layer, number)),
      })),
    ),
  ),
];
