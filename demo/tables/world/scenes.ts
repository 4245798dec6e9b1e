// biome-ignore-all format: one place a line

import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { ConditionList } from '../../../src/config/struct/cells';
import { FOG, PLANS } from '../../maps/lands';
import type { Plan } from '../../maps/Plan';
import { FERRY_PORTAL, GOODS, HOME_PORTAL, RUINS_PORTAL } from '../core/functions';
import { whenOpen } from '../core/openings';
import { table } from '../table';
import { readTown } from '../town/read';
import { afterTask, atHome, coins, fromLevel, onCrossServer } from '../words';
import {
  ARENA_GROUND, BEAST_GROUND, DRAGON_GROUND, DUEL_GROUND, DUNGEONS, GROUNDS, GUILD_GROUND, INVADED, OPEN_GROUND, RIFT_GROUND,
  SOUL_GROUND, SPLINTER, TO_SOULS, WAR_GROUND,
} from './fubens';
import { LAND_NAMES, landName } from './landNames';

/** The lands of the open world. Scene, zone and map have the same number. */
export const LANDS = { village: 1, forest: 2, desert: 3, snow: 4, cave: 5, ruins: 6 } as const;
/** Where heroes of all servers meet. Only the cross server has it, and nothing else. */
export const FERRY = 41;
export * from './fubens';

type Scene = RowOf<'CFG_Scene'>;
const PEACE = 1;
const CONTEST = 2;
const DANGER = 3;
const ALL_MODES = [0, 1, 2, 3];
const WITH_CROSS_MODE = [...ALL_MODES, 4];
/** At the land's relive point, or on the spot. */
const RELIVE = [1, 2];
const AUTOMATIC = [5];

const onMap = (map: number): Pick<Scene, 'mapResource' | 'small_map'> => ({ mapResource: `tmx_${map}`, small_map: `map${map}` });
const scene = (id: number, name: string, land: number, type: number, music: string, scene_des: string, more?: Partial<Scene>): Scene => ({
  id, name, type, scene_type: PEACE, scene_des, ...onMap(land), area_id: land, need_fog: 0, minimap_limit: 0, music,
  pk_select: [], get_out_day: 0, line: 1, onlie_point: [], relive_type: RELIVE, show_strong: 1, ...more,
});
/** Not of the open world. It belongs to a land, and has a map of its own unless it shares one. */
const dungeon = (id: number, name: string, land: number, type: number, scene_des: string, more?: Partial<Scene>): Scene =>
  scene(id, name, land, type, 'fight', scene_des, { minimap_limit: 1, relive_type: AUTOMATIC, ...onMap(id), ...more });

/** Plans count rows from the top, tables from the bottom and from 1. */
const gridPoint = ({ rows }: Plan, [x, y]: readonly [number, number]): { x: number; y: number } => ({ x, y: rows - y });
const planOf = (map: number): Plan => PLANS.get(map)!;
const REALM = 12;

type Spot = 'arrival' | 'threshold';
/** Where one arrives in a land, or before its boss. */
const arrival = (id: number, land: number, level: number, spot: Spot = 'arrival'): RowOf<'CFG_Teleport'> =>
  ({ id, ...gridPoint(planOf(land), planOf(land)[spot]), scene_id: land, condition: [...whenReached(land), ...(level > 1 ? fromLevel(level) : [])] });
/** A land can be reached once its gate is open, whichever way one takes. */
const GATES: Readonly<Record<number, number>> = {
  [LANDS.forest]: FuncId.NewbiePortal1, [LANDS.desert]: FuncId.NewbiePortal2, [LANDS.snow]: FuncId.NewbiePortal3,
  [LANDS.cave]: FuncId.NewbiePortal4, [LANDS.ruins]: RUINS_PORTAL,
};
export const whenReached = (land: number): ConditionList => whenOpen(GATES[land] ?? 0);
/** A boss of a land lives on both lines of it. */
export const bossWays = (land: number) => ({ scene: [land, 30 + land], tp: [40 + land, 50 + land] });
const BOSSES = readTown('bosses');
/** The way to bosses opens with their place in the list. */
const levelOfBosses = (type: 'field' | 'soul', place: number): number =>
  Number(BOSSES.find((boss) => boss.type === type && Number(boss.place) === place)!.level);
type Npc = RowOf<'CFG_SceneNpc_Int'>;
const person = (id: number, name: string, title: string, model: string, active_name: string, funcId: number, icon: number): Npc =>
  ({ id, name, title, model, scale: 1, active_name, funcId, active: 0, icon, condition: [], questCosts: '', activeOperate: 0 });
/** Shown on the small map as a point to travel to. */
const gate = (id: number, name: string, model: string, way: string, funcId: number): Npc => ({ ...person(id, name, '', model, way, funcId, 1), active: 3 });

const building = (id: number, name: string, prefabPath: string, functionId: number, openCondition: number): RowOf<'CFG_NpcBuilding_Int'> =>
  ({ id, name, prefabPath, functionId, openCondition, activeOperate: 0, scaleModel: 1 });

export const scenes = [
  table('CFG_Scene', [
    scene(LANDS.village, landName('village'), 1, 1, 'city', '旅程开始的地方。钟声、面包香，还有永远亮着的灯。'),
    // The one small map to be explored: what players have seen is kept by its place alone, not by land.
    scene(LANDS.forest, landName('forest'), 2, 1, 'forest', '树会讲悄悄话，史莱姆爱偷听。', { scene_type: CONTEST, pk_select: ALL_MODES, need_fog: 1 }),
    scene(LANDS.desert, landName('desert'), 3, 1, 'desert', '沙丘下埋着一座睡着的城。', { scene_type: CONTEST, pk_select: ALL_MODES }),
    scene(LANDS.snow, landName('snow'), 4, 1, 'snow', '带上围巾，跟着企鹅走。', { scene_type: CONTEST, pk_select: ALL_MODES }),
    scene(LANDS.cave, landName('cave'), 5, 1, 'cave', '敲一敲墙，整座山都会唱歌。', { scene_type: DANGER, pk_select: ALL_MODES }),
    scene(LANDS.ruins, landName('ruins'), 6, 1, 'lo', '离星星最近的地方，灯火从这里传向世界。', { scene_type: DANGER, pk_select: ALL_MODES }),
    scene(FERRY, '星河渡口', LANDS.ruins, 1, 'lo', '不同城镇的旅人在这里相遇。', { scene_type: CONTEST, pk_select: WITH_CROSS_MODE }),
    dungeon(11, '深渊', LANDS.cave, 2, '越往下，灯越重要。'),
    dungeon(REALM, '秘境', LANDS.ruins, 3, '每次进来，路都不一样。', {
      // Who goes through it by himself visits one pack after the other, up the stair.
      onlie_point: planOf(REALM).all('pack').map(({ x, y }) => gridPoint(planOf(REALM), [x, y])).reverse(),
    }),
    dungeon(GUILD_GROUND, '公会讨伐场', LANDS.forest, 4, '和伙伴们一起，打败今天的大家伙。'),
    dungeon(ARENA_GROUND, '竞技场', LANDS.desert, 5, '点到为止，输了请喝果汁。', { pk_select: [1] }),
    dungeon(SOUL_GROUND, '跨服首领战', LANDS.snow, 6, '不同城镇的旅人在这里相遇。', { pk_select: WITH_CROSS_MODE, scene_type: DANGER, relive_type: RELIVE }),
    dungeon(DUEL_GROUND, '宠物斗场', LANDS.village, 7, '它们自己约的架。'),
    dungeon(BEAST_GROUND, '远征营地', LANDS.forest, 9, '插上旗子，这里就是我们的。', { ...onMap(GUILD_GROUND), relive_type: RELIVE }),
    dungeon(WAR_GROUND, '远征战场', LANDS.desert, 10, '争夺星火的前线。', { pk_select: [1] }),
    dungeon(DRAGON_GROUND, '远征巢穴', LANDS.cave, 8, '巨兽还没睡醒。', { relive_type: RELIVE }),
    dungeon(20, '首领副本', LANDS.forest, 11, '药水的香味引来了首领。', onMap(13)),
    dungeon(21, '宝藏副本', LANDS.desert, 12, '到处都是会跑的宝箱。'),
    dungeon(22, '材料副本', LANDS.snow, 13, '采到手软为止。'),
    dungeon(RIFT_GROUND, '时空裂缝', LANDS.ruins, 14, '四位旅人，一道裂缝。'),
    dungeon(INVADED, '元素入侵', LANDS.cave, 15, '天上掉下来一颗小行星。', { ...onMap(DRAGON_GROUND), scene_type: DANGER, pk_select: ALL_MODES }),
    ...['一', '二', '三'].map((layer, i) =>
      dungeon(SPLINTER + i, `破碎小行星 第${layer}层`, LANDS.snow, 16, '轻轻一跳就很高。', { ...onMap(SPLINTER), scene_type: DANGER, pk_select: ALL_MODES }),
    ),
    // Second lines of lands with bosses.
    ...(['forest', 'desert', 'snow', 'cave', 'ruins'] as const).map((land) =>
      scene(30 + LANDS[land], `${LAND_NAMES[land]} 二线`, LANDS[land], 1, 'boss', '人少一点，首领一样凶。', {
        line: 2, scene_type: DANGER, pk_select: ALL_MODES,
      }),
    ),
  ]),
  table('CFG_Fuben', [
    { id: OPEN_GROUND, auto_atk_type: 2, show_obj: { name: 1, lv: 1, hpLab: 0 } },
    ...[...GROUNDS, ...DUNGEONS].map((id) => ({ id, auto_atk_type: 2, show_obj: { name: 1, lv: 0, hpLab: 0 } })),
  ]),
  // Region 1 is open ground, 2 the heart of a place, 3 and 4 where its bosses live: the camera steps back.
  table(
    'CFG_SceneArea',
    Object.values(LANDS).flatMap((zone) => [0.8, 0.86, 0.7, 0.7].map((vision, i) => ({ id: zone * 10 + i + 1, vision }))),
    ({ id }) => Math.floor(id / 10),
    ({ id }) => id % 10,
  ),
  table(
    'CFG_SceneFog_Int',
    [LANDS.forest, LANDS.desert, LANDS.snow, LANDS.cave, LANDS.ruins].map((land, i) => ({
      id: FOG + land, mainlineId: 0, fogId: FOG + land, belongZoneId: land,
      openLevel: [5, 20, 30, 43, 56][i]!, activeOperate: 1, unlockArea: 0, openCosts: [coins(500 * (i + 1))],
    })),
  ),
  table('CFG_MainlineScene_Int', Object.values(LANDS).map((id) => ({
    id, name: ['点亮第一盏灯', '会说话的森林', '睡着的沙城', '企鹅的邀请', '唱歌的山', '星星的家'][id - 1]!,
    nameLang: '', nextScene: id < 6 ? id + 1 : 0, reviveZone: id, sceneId: id,
  }))),

  table('CFG_SceneNpc_Int', [
    person(1, '波波', '杂货商人', 'merchant', '看看货', GOODS, 5),
    person(2, '大锅婶', '厨师', 'cook', '今天吃什么', 0, 6),
    person(3, '铁帽', '守卫', 'guard', '打听首领', FuncId.Boss, 7),
    person(4, '叮当', '铁匠', 'smith', '强化', FuncId.DefenceStrength, 8),
    person(5, '咕嘟', '炼金师', 'alchemist', '合成', FuncId.Combine, 9),
    person(6, '老钩', '渔夫', 'fisher', '聊聊天', 0, 10),
    person(7, '页页', '图书管理员', 'librarian', '领悟技能', FuncId.SkillComprehend, 11),
    person(8, '金算盘', '银行家', 'banker', '打开背包', FuncId.Bag, 12),
    person(9, '墨点', '公会书记', 'clerk', '公会', FuncId.Guild, 13),
    // The way out of the abyss: the abyss opens it at the end of a run, and no level does.
    { ...person(10, '深渊之门', '', 'hollow', '离开', 0, 14), condition: fromLevel(9999) },
    person(11, '喇叭花', '传令官', 'herald', '看公告', FuncId.Notice, 16),
    person(12, '亮晶晶', '珠宝匠', 'jeweller', '宝石', FuncId.Baoshi, 17),
    person(13, '阿毛', '驯兽师', 'keeper', '宠物', FuncId.Pet, 18),
    person(14, '一锤定', '拍卖师', 'auctioneer', '拍卖行', FuncId.Auction, 19),
    // It burns on for whoever has lit it. The last one waits for the end of the story.
    { ...person(15, '', '', 'litlamp', '', 0, 18), condition: afterTask(1) },
    person(16, '', '', 'darklamp', '', 0, 18),
    // Each gate leads on to the next land, the last one home.
    gate(21, landName('forest'), 'gate', '前往森林', FuncId.NewbiePortal1),
    gate(22, landName('desert'), 'gate', '前往沙海', FuncId.NewbiePortal2),
    gate(23, landName('snow'), 'sungate', '前往雪原', FuncId.NewbiePortal3),
    gate(24, landName('cave'), 'tuskgate', '前往矿洞', FuncId.NewbiePortal4),
    gate(25, landName('ruins'), 'shardgate', '前往神殿', RUINS_PORTAL),
    { ...gate(26, '月之门', 'moongate', '返回城镇', FuncId.GoldenCoastPortal), condition: atHome },
    gate(27, '星河之门', 'moongate', '前往星河渡口', FERRY_PORTAL),
    { ...gate(28, '归途之门', 'sungate', '返回本服', HOME_PORTAL), condition: onCrossServer },
    person(31, '沙中墓门', '', 'tomb', '进入', FuncId.AbyssNew, 14),
    person(32, '冰窟', '', 'icecave', '进入', FuncId.AbyssNew, 14),
    person(33, '旧矿门', '', 'minedoor', '进入', FuncId.AbyssNew, 14),
    person(34, '封印之门', '', 'sealed', '进入', FuncId.AbyssNew, 14),
  ]),
  table('CFG_NpcBuilding_Int', [
    building(1, '铁匠铺', 'house', FuncId.DefenceStrength, 5),
    building(2, '旅人小屋', 'cabin', FuncId.Hero, 1),
    building(3, '集市摊位', 'stall', GOODS, 1),
    building(4, '驯兽帐篷', 'tent', FuncId.Pet, 15),
  ]),
  table('CFG_Bubbling_Int', [
    { id: 1, objectType: 1, dialogue: '让我……躺一会儿。' },
    { id: 2, objectType: 1, dialogue: '灯还亮着，我就还会回来！' },
    { id: 3, objectType: 3, dialogue: '好安静呀，哼首歌吧。' },
    { id: 4, objectType: 3, dialogue: '是不是该吃点心了？' },
    { id: 5, objectType: 3, dialogue: '灯油还够，继续走？' },
  ]),
  table('CFG_Teleport', [
    arrival(1, LANDS.village, 1),
    arrival(2, LANDS.forest, 1),
    arrival(3, LANDS.desert, 1),
    arrival(4, LANDS.snow, 1),
    arrival(5, LANDS.cave, 1),
    arrival(6, LANDS.ruins, 1),
    // To the cross server, and home to where the hero left.
    { ...arrival(7, LANDS.ruins, 1), scene_id: FERRY, condition: atHome },
    { ...arrival(8, LANDS.village, 1), condition: onCrossServer },
    arrival(33, LANDS.village, 1),
    // To the bosses: first and second line of each land.
    ...[LANDS.forest, LANDS.desert, LANDS.snow, LANDS.cave, LANDS.ruins].flatMap((land) => {
      const { scene: lines, tp } = bossWays(land);
      return lines.map((line, i) => ({ ...arrival(tp[i]!, land, levelOfBosses('field', land - 1), 'threshold'), scene_id: line }));
    }),
    arrival(TO_SOULS, SOUL_GROUND, levelOfBosses('soul', 1)),
  ]),
];
