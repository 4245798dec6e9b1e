// biome-ignore-all format: one monster a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { HEROES, MONSTERS, PETS, PLACEHOLDER, SPOTS } from '../../art/world/cast/numbers';
import { readJourney } from '../journey';
import { table } from '../table';
import { foes } from '../town/foes';

/**
 * Both `race` and `entityType` take their numbers from this one enum of the protocol. The helpers
 * below differ mainly in which member they put there.
 */
const { EntityType } = gameProto.enum_def;

type Row = RowOf<'CFG_Monster_Int'>;
type Figure = keyof typeof MONSTERS | keyof typeof SPOTS | keyof typeof PETS;
/**
 * One lookup over the three groups, so id, icon and identity of a row come from the same number. A
 * figure's name must be unique among the groups: the later spread would replace the earlier number
 * without an error.
 */
const MODELS: Readonly<Record<Figure, number>> = { ...MONSTERS, ...SPOTS, ...PETS };

/** A monster is found by its figure: 10001 is the slime, whose model is 2001. */
export const monsterId = (figure: Figure): number => 8000 + MODELS[figure];

/** Opens by the clock, in the evenings of a server's first days. */
export const LAUNCH_CHEST = 102;

const NORMAL = 1;
/**
 * `fighter` compares the rank with this, and the foes of the town are given it whatever they are.
 */
const BOSS = 3;

/**
 * The base of the rows. With model 2001 it gives id 10001, icon '2001' and identity 2001. `more`
 * is spread last, so a caller can replace a default such as the race or the icon, and must do so
 * for what isn't an actor.
 */
const unit = (figure: Figure, name: string, level: number, monsterType: number, more?: Partial<Row>): Row => ({
  id: monsterId(figure), name, level, icon: String(MODELS[figure]), identity: MODELS[figure], scaleModel: 1, shadow: 1, monsterType,
  race: EntityType.enActor, entityType: EntityType.enMonster, hitPosFaceDir: 0, ...more,
});
/** Layers of the health bars of bosses: the later, the more. */
const LAYERS: { readonly [Name in Figure]?: number } = { toad: 4, treant: 6, sandworm: 8, mammoth: 10, dragon: 12, boneking: 15 };
/**
 * The rank goes unchanged into `monsterType`. The wider shadow and the facing belong to the rank
 * of a boss, while the layers belong to the figure.
 */
const fighter = (figure: keyof typeof MONSTERS, name: string, level: number, rank: number): Row => {
  const hpPoints = LAYERS[figure];
  // Spreading `false` or `undefined` adds nothing, so a row without layers has no `hpPoints` key
  // at all instead of an undefined one.
  return unit(figure, name, level, rank, { ...(rank === BOSS && { shadow: 2, hitPosFaceDir: 1 }), ...(hpPoints && { hpPoints }) });
};
/** Wood, ore and herbs have no portrait. */
const spot = (figure: Figure, name: string, level: number): Row =>
  unit(figure, name, level, NORMAL, { race: EntityType.enGatherMonster, entityType: EntityType.enGatherMonster, icon: '' });
/**
 * Each chest has the same figure and so the same id from `unit`. A second one in the table needs
 * an id of its own, as the one with LAUNCH_CHEST has.
 */
const chest = (name: string): Row =>
  unit('chest', name, 1, NORMAL, { race: EntityType.enStaticObject, entityType: EntityType.enStaticObject, icon: '' });
/**
 * The id is 8000 plus the model, the same sum that CFG_CallPets_Int uses below, so both tables
 * must change together.
 */
const pet = (figure: Figure, name: string): Row => unit(figure, name, 1, NORMAL, { race: EntityType.enPet, entityType: EntityType.enPet, icon: '' });

/** From the soles to the crown in pixels, and half the width of the body. */
const MEASURES: Readonly<Record<number, readonly [height: number, radius: number]>> = {
  [PLACEHOLDER]: [156, 30],
  ...Object.fromEntries(Object.values(HEROES).map((model) => [model, [175, 30]] as const)),
  [MONSTERS.slime]: [111, 40], [MONSTERS.mushroom]: [121, 40], [MONSTERS.goblin]: [143, 40], [MONSTERS.boar]: [118, 60], [MONSTERS.stump]: [129, 50],
  [MONSTERS.beetle]: [132, 55], [MONSTERS.wasp]: [159, 45], [MONSTERS.snapper]: [132, 40], [MONSTERS.wolf]: [139, 65],
  [MONSTERS.toad]: [321, 150], [MONSTERS.treant]: [339, 130],
  [MONSTERS.scorpion]: [129, 60], [MONSTERS.cobra]: [148, 45], [MONSTERS.cactus]: [130, 45], [MONSTERS.mummy]: [148, 40], [MONSTERS.whirl]: [151, 45],
  [MONSTERS.sandworm]: [378, 130],
  [MONSTERS.snowman]: [150, 45], [MONSTERS.penguin]: [149, 40], [MONSTERS.frost]: [154, 45], [MONSTERS.yeti]: [151, 45], [MONSTERS.bear]: [152, 65],
  [MONSTERS.mammoth]: [356, 160],
  [MONSTERS.bat]: [145, 50], [MONSTERS.mole]: [144, 40], [MONSTERS.spider]: [129, 55], [MONSTERS.crab]: [127, 55], [MONSTERS.worm]: [153, 45],
  [MONSTERS.ember]: [151, 40], [MONSTERS.dragon]: [389, 170],
  [MONSTERS.skeleton]: [163, 40], [MONSTERS.ghost]: [144, 45], [MONSTERS.book]: [131, 50], [MONSTERS.mimic]: [106, 45], [MONSTERS.golem]: [328, 90],
  [MONSTERS.boneking]: [428, 130],
  ...Object.fromEntries(Object.values(SPOTS).map((model) => [model, [100, 45]] as const)),
  ...Object.fromEntries(Object.values(PETS).map((model) => [model, [135, 40]] as const)),
};

/** Between the crown and the bar above it. */
const GAP = 12;

/**
 * Journey cells are turned into numbers here, and the cast of the figure is not checked: an
 * unknown one would get NaN as its id. What a foe has beyond figure, name and level is spread last
 * and replaces what `fighter` set. In the heights, the slime with [111, 40] gets bars at 123, a
 * shadow scale of 1 and a hit height of 56, rounded from 55.5. A radius of 60 gives a scale of
 * 1.5.
 */
export const monsters = [
  table('CFG_Monster_Int', [
    ...readJourney('monsters').map(({ figure, name = '', level, rank }) => fighter(figure as keyof typeof MONSTERS, name, Number(level), Number(rank))),
    ...foes.map(({ figure, name, level, ...own }) => ({ ...fighter(figure, name, level, BOSS), ...own })),

    spot('birch', '白桦树', 1),
    spot('copper', '铜矿', 1),
    spot('bellflower', '风铃草', 1),
    spot('driftwood', '漂流木', 20),
    spot('amber', '琥珀矿', 20),
    spot('aloe', '沙漠芦荟', 20),
    spot('logs', '雪松', 30),
    spot('silver', '银矿', 30),
    spot('frostlily', '霜百合', 30),
    spot('rootwood', '古树根', 43),
    spot('gold', '金矿', 43),
    spot('lampfern', '灯蕨', 43),
    spot('bamboo', '云竹', 56),
    spot('jade', '古玉矿', 56),
    spot('lotus', '天池莲', 56),
    chest('旅人宝箱'),
    { ...chest('福星宝箱'), id: LAUNCH_CHEST, flags: { GatherLimit: 1 } },

    pet('fox', '小狐狸'),
    pet('cat', '小夜猫'),
    pet('dragonet', '小飞龙'),
    pet('lamb', '小羊羔'),
    pet('owl', '小猫头鹰'),
    pet('phoenix', '小凤凰'),
    pet('axolotl', '六角龙'),
    pet('snail', '小蜗牛'),
    pet('jelly', '小水母'),
    // Walks beside the hero from map to map.
    { ...pet('fox', '小狐狸'), id: 101 },
  ]),
  table(
    'CFG_ModelHeight_Int',
    Object.entries(MEASURES).map(([id, [height, bodyRadius]]) => ({
      id: Number(id), hpHeight: height + GAP, manaHeight: height + GAP, bodyRadius, shadowScale: bodyRadius / 40, beAttackHeight: Math.round(height / 2),
    })),
  ),
  table('CFG_CallPets_Int', Object.values(PETS).map((model) => ({ id: 8000 + model, live_effect: 'teleport' }))),
];
