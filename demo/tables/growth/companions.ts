import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { ColorUtils } from '../../../src/game/utils/ColorUtils';
import type { PETS as FIGURES } from '../../art/world/cast/numbers';
import { whenOpen } from '../core/openings';
import { plainItem, THING } from '../items/things';
import { evenPrice, gainFormulas, gains, priceFormulas, spoils, stepsOf } from '../journey';
import { list, settings, table, upTo } from '../table';
import { Attr, boundDiamonds, fromLevel, item, Prop, some } from '../words';
import { monsterId } from '../world/monsters';

const { ItemType } = gameProto.enum_def;

// Mounts. There is one of each quality, so that its id is also that of its level rows.

const MOUNTS: readonly { name: string; model: string; ticket?: 'stageTicket' | 'genesisTicket' }[] = [
  { name: '雄鹿', model: 'stag' },
  { name: '雪原狼', model: 'direwolf' },
  { name: '灯笼龟', model: 'turtle' },
  { name: '长牙野猪', model: 'tusker' },
  { name: '大步鸟', model: 'strider' },
  { name: '麒麟', model: 'qilin' },
  // These come to whoever wins their ticket. There is only one of each, so they have one star.
  { name: '电玩舞台', model: 'stage', ticket: 'stageTicket' },
  { name: '创世纪', model: 'genesis', ticket: 'genesisTicket' },
];
const STAGES = 3;
const TRAININGS = 4;
const STAGE_LEVELS = stepsOf('mountLevel') / (STAGES + 1);
/** The journey knows the mean of the first three, and what a pet of the fourth quality can do. */
const byMount = (quality: number): number => quality / 2;
/** Every level of the plainest one is felt, too: at least one more attack. */
const byLevel = (quality: number): number => Math.max(byMount(quality), 2 / 3);
const byPet = (quality: number): number => quality / 4;
/** A mount learns faster than it grows: levels raise the attack, the end of a stage the health. */
const BREAKS = gains('mountLevel', stepsOf('mountLevel'), ['health']);

// Pets.

interface Pet {
  readonly name: string;
  readonly figure: keyof typeof FIGURES;
  readonly quality: number;
  readonly type: string;
}
const PETS: readonly Pet[] = [
  { name: '小狐狸', figure: 'fox', quality: 3, type: '输出型' },
  { name: '小夜猫', figure: 'cat', quality: 2, type: '敏捷型' },
  { name: '小飞龙', figure: 'dragonet', quality: 5, type: '输出型' },
  { name: '小羊羔', figure: 'lamb', quality: 2, type: '辅助型' },
  { name: '小猫头鹰', figure: 'owl', quality: 4, type: '控制型' },
  { name: '小凤凰', figure: 'phoenix', quality: 6, type: '输出型' },
  { name: '六角龙', figure: 'axolotl', quality: 4, type: '辅助型' },
  { name: '小蜗牛', figure: 'snail', quality: 3, type: '防御型' },
  { name: '小水母', figure: 'jelly', quality: 5, type: '控制型' },
];
const FIRST_PET_ITEM = 2101;
const QUALITIES = upTo(6);

/** It is the pet itself that becomes stronger. */
const ofPet = (system: string, quality: number) =>
  gainFormulas(system, { times: byPet(quality) }).map(({ value }) => ({ type: Attr.aPetAttack, value }));

const TALENTS = [
  ['勇猛', Attr.aPetInheritActorAttackRate, 10],
  ['坚韧', Attr.aDamageReduceRate, 5],
  ['机灵', Attr.attrDodge, 5],
  ['贪吃', Attr.aExpPower, 20],
  ['忠诚', Attr.aHitBoss, 10],
  ['好运', Attr.aDropProbAdd, 20],
] as const;

export const petItems: readonly RowOf<'CFG_Item_Int'>[] = PETS.map(({ name, figure, quality }, i) => ({
  ...plainItem,
  id: FIRST_PET_ITEM + i,
  name,
  type: ItemType.itPet,
  icon: `pet_${figure}`,
  showColor: quality,
  desc: '它已经决定跟着你了。',
  dup: 1,
  hintButton: [1],
}));

/** Prizes of a draw, by their tier: chances in percent. */
const petsOf = (quality: number, book: number) =>
  PETS.flatMap((pet, i) => (pet.quality === quality ? [{ ...item(FIRST_PET_ITEM + i), book }] : []));

const tips = (
  id: number,
  name: string,
  kind: number,
  model: number,
  icon: readonly number[],
  desc: string,
): RowOf<'CFG_Item_Tips'> => ({
  id,
  attr: [{ type: Attr.aAttackAdd, value: 50 }],
  skillicon: icon,
  skillname: name,
  skilldesc: desc,
  desc,
  model: [kind, model, 1, 1, 0, 0],
});

/** It gives what its first star does. */
const mountTips = (id: number, mount: number, desc: string): RowOf<'CFG_Item_Tips'> => ({
  ...tips(id, MOUNTS[mount - 1]!.name, 3, mount, [], desc),
  attr: gains('mountStar', 1).map(({ type, value }) => ({ type, value: byMount(mount) * value })),
});

export const companions = [
  table(
    'CFG_HorseConfig',
    MOUNTS.map(({ name, model, ticket }, i) => ({
      id: i + 1,
      name,
      quality: i + 1,
      max_star: ticket ? 1 : stepsOf('mountStar'),
      star_consume: ticket ? [item(THING[ticket])] : evenPrice('mountStar', byMount(i + 1)),
      star_attr: gainFormulas('mountStar', { times: byMount(i + 1) }),
      break_attr: BREAKS.map(({ type, value }) => ({ type, value: `${(byMount(i + 1) * value) / STAGES}*#` })),
      max_stage: STAGES,
      skills: [321],
      offset_view: [0.67, 0, -150],
      model,
      mountEff: '',
      dismountEff: '',
      offset: { bodyX: 0, bodyY: 0, headX: 0, headY: 0 },
      roleAni: 'ride',
      headMini: `mount_${model}`,
    })),
  ),
  list(
    'CFG_RideLevelUp',
    MOUNTS.flatMap((_, i) =>
      Array.from({ length: STAGES + 1 }, (_, stage) => ({
        id: i + 1,
        stage,
        max_lv: STAGE_LEVELS,
        // Levels begin anew in each stage.
        lv_consume: priceFormulas('mountLevel', `(lv+${STAGE_LEVELS * stage + 1})`),
        break_consume: [item(THING.saddle, 5 * (stage + 1))],
        attr: [
          ...gainFormulas('mountLevel', {
            times: byLevel(i + 1),
            step: `(#+${STAGE_LEVELS * stage})`,
            wanted: ['attack'],
          }),
          // Pixels a step, for whoever rides.
          { type: Attr.aMoveSpeedAdd, value: `(#+${STAGE_LEVELS * stage})/${STAGE_LEVELS}` },
        ],
      })),
    ),
  ),
  table(
    'CFG_RideBless',
    // The better ones have fewer steps, and larger ones.
    upTo(TRAININGS).map((id) => ({
      id,
      var_id: Prop.RideBlessLevel1 + id - 1,
      max_lv: (stepsOf('mountBless') * [25, 12, 9, 6][id - 1]!) / 100,
      consume: evenPrice('mountBless', id),
      attr: gainFormulas('mountBless', { times: id }),
      // One of the elements becomes stronger.
      rand_attr: upTo(5).map((damageType) => ({ type: Attr.aPhysicalDamage + damageType - 1, value: '20*#' })),
    })),
  ),

  table(
    'CFG_PetConfig',
    PETS.map(({ name, figure, quality, type }, i) => ({
      id: i + 1,
      name,
      quality,
      attsType: (i % 5) + 1,
      battle_id: monsterId(figure),
      pet_item: FIRST_PET_ITEM + i,
      skills: [501 + i],
      show_talent: [(i % TALENTS.length) + 1, ((i + 1) % TALENTS.length) + 1],
      pet_setting: type,
    })),
  ),
  table(
    'CFG_PetTalent',
    TALENTS.map(([name, type, value], i) => ({
      id: i + 1,
      name,
      name2: `${name}天赋`,
      quality: i + 1,
      point: 10,
      sort: i + 1,
      attr: [{ type, value: `${value}*#` }],
    })),
  ),
  table(
    'CFG_PetQuality',
    QUALITIES.map((id) => ({
      id,
      lv_attr: ofPet('petLevel', id),
      star_attr: ofPet('petStar', id),
      lv_consume: priceFormulas('petLevel', '(lv+1)'),
      star_consume: 1,
      decompose_rewards: [item(THING.petFood, 20 * id)],
      // A star takes an equal pet.
      summon_consume: evenPrice('petStar', byPet(id)),
    })),
  ),
  settings('CFG_PetGlobal', {
    max_lv: stepsOf('petLevel'),
    max_star: stepsOf('petStar'),
    max_skill_lv: 10,
    add_skill_lv_diff: 10,
    max_talent_lv: 10,
    unlock_refine_star: 3,
    // The first pet joins at once, the next when expeditions bring more.
    pet_battle_condition: [...whenOpen(FuncId.Pet), ...fromLevel(33), ...fromLevel(40)],
    // Where one fights his way to the next level.
    openViewIds: [FuncId.AbyssNew, FuncId.AbyssNew, FuncId.AbyssNew],
    refine_cost: [item(THING.petBook, 5)],
    refine_lock_cost: [item(THING.petLock)],
    reset_cost: [boundDiamonds(50)],
    reset_rate_1: 10000,
    reset_rate_2: 8000,
    decompose_rate_1: 8000,
    decompose_rate_2: 8000,
    summon_count: 3,
    update_summon_ads: 7,
    update_summon_cost: [boundDiamonds(20)],
    update_summon_times: [0, 30],
    wish_quality: 6,
    cost_item2: [some(Prop.AdventureCoin, 1)],
  }),
  table('CFG_PetBook', [
    { id: 3, desc1: ColorUtils.getQualityName(3), desc2: '60', item: petsOf(3, 30000) },
    { id: 4, desc1: ColorUtils.getQualityName(4), desc2: '28', item: petsOf(4, 14000) },
    { id: 5, desc1: ColorUtils.getQualityName(5), desc2: '10', item: petsOf(5, 5000) },
    { id: 6, desc1: ColorUtils.getQualityName(6), desc2: '2', item: petsOf(6, 2000) },
  ]),
  settings('CFG_PetAdventrueBase', {
    pet_quality_reduce_time: [0, 60, 120, 300, 600, 900],
    speed_consume: [item(THING.hourglass)],
    adventrue_speed_time: 1800,
    max_energy: 5,
    rob_time: 3600,
  }),
  table(
    'CFG_PetAdventrueMap',
    [Prop.PrimaryTreaMap, Prop.IntermeTreaMap, Prop.AdvancedTreaMap].map((map, i) => {
      const part = (percent: number) =>
        spoils('petTrip', 1).map((entry) => ({ ...entry, count: (entry.count * (i + 1) * percent) / 100 }));
      return {
        id: i + 1,
        time: 7200 * (i + 1),
        consumes: [some(map, 1)],
        awards: part(100),
        last_awards: part(70),
        rob_awards: part(30),
      };
    }),
  ),
  table(
    'CFG_PetAdventrueQueue',
    upTo(6).map((id) => ({ id, cond: id > 2 ? fromLevel(10 * id) : [] })),
  ),
  list('CFG_Item_Tips', [
    ...PETS.map(({ name }, i) => tips(FIRST_PET_ITEM + i, name, 4, i + 1, [1005], '会跟在你身后，偶尔停下来闻花。')),
    mountTips(THING.whistle, 1, '吹响它，雄鹿就会来。'),
    mountTips(THING.stageTicket, 7, '投一枚币，它就跳起来。'),
    mountTips(THING.genesisTicket, 8, '它记得第一天的早晨。'),
  ]),

  table(
    'CFG_Elixir',
    upTo(16).map((id) => {
      // The better ones have fewer steps, and larger ones. All four bring as much, at the same price.
      const tier = 1 + ((id - 1) % 4);
      return {
        id,
        type: Math.floor((id - 1) / 4),
        prop_id: Prop.HeroBlessLevel1 + id - 1,
        max_lv: Math.round(stepsOf('elixir') / tier),
        consume: evenPrice('elixir', tier),
        attr: gainFormulas('elixir', { times: tier }),
      };
    }),
  ),
];
