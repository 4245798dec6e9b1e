import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { ConditionList } from '../../../src/config/struct/cells';
import type { ViewId } from '../../../src/config/ViewConst';
import { whenOpen } from '../core/openings';
import { list } from '../table';
import { belowLevel, onTask } from '../words';
import { lessonOf } from './story';

// Guides point at what a player uses for the first time. Each starts while its task runs.

/** Where a dagger lies that comes out of a chest first: two cells, one above the other. */
const FIRST_DAGGER = '0_BoxBagGridCell_1_0';

type Guide = RowOf<'CFG_Guide'>;
/** Where to look for the node to tap, its name, and what is said beside it. */
type Step = readonly [view: keyof typeof ViewId | 'MAINUI', target: string, says?: string];

const { emAC_Achieve, emAC_AbyssHasOpenedBox } = gameProto.enum_def.ActorCondition;

const FORCED = 1;
const MAY_BE_SKIPPED = 2;
const FREE = 3;
const [DRAG, DROP] = [4, 5];
const EMPTY_LAND = 8;
/** Nobody gets on without it. */
const FIRST = 1;
const ARROW_DOWN = 3;
/** From the middle of a button to the fingertip, and how the hand is turned. It comes from below, beside the words. */
const FINGER = [72, -16, 180];
/** To the corners of what is smaller, or has its name at its foot. */
const CORNERS: Readonly<Record<string, readonly number[]>> = {
  mainTaskCom: [44, -28, 180],
  btn_skill_01: [28, -28, 180],
  btn_attack: [-44, -44, 90],
  openFunBtn: [-26, -24, 90],
  btnDefend: [36, -20, 180],
  navItem_1: [60, -26, 180],
  ...Object.fromEntries(
    ['funBtn_4', 'bagItem', 'heroItem_2', 'talentBigNode_0', 'petCell0'].map((name) => [name, [40, -38, 180]]),
  ),
};

/** Words about what lies near the edge of the screen stand further in. */
const INWARDS: Readonly<Record<string, number>> = { mainTaskCom: 24, heroItem_2: 68, upStartBtn: -18, btn_attack: -48 };

/** It begins with its first step, or in any of its windows that the player has opened by himself. */
const guide = (id: number, conditions: ConditionList, ...steps: readonly Step[]): Guide[] =>
  steps.map(([view, target, txt = ''], i) => ({
    id,
    step: i + 1,
    type: id === FIRST ? FORCED : MAY_BE_SKIPPED,
    view,
    target,
    txt,
    txtPos: txt ? [INWARDS[target] ?? 0, 120] : [],
    txtDir: ARROW_DOWN,
    fingerPos: [...(CORNERS[target] ?? FINGER)],
    delay: 0,
    nextStep: 0,
    reset: 0,
    ...(view !== steps[i - 1]?.[0] && { conditions }),
    showCircle: 1,
    anywhereClick: 0,
    openAct: 0,
    name: `guide_${id}_${i + 1}`,
    again: 0,
  }));

/** The first cell of the war. Only its map begins it, since other land's windows may have nothing to offer. */
const firstLand = guide(
  12,
  whenOpen(FuncId.Spark),
  ['CAMPAIGN_VIEW', 'map', '从这一格开始！周日谁亮得多，谁就赢。'],
  ['CAMPAIGN_GRID_TIP_VIEW', 'btnGo', '花点体力，奖励和地盘都归你。'],
).map(({ conditions, ...step }) =>
  step.step === 1 ? { ...step, type: EMPTY_LAND, ...(conditions && { conditions }) } : { ...step, type: FREE },
);

/** Chests are numbered from 1. */
const SOME_CHEST = 0;
/** The dagger in the first chest of the realm goes into the bag beside it. Until one is open, the bags have nothing to show. */
const firstChest = guide(
  13,
  [...onTask(11), { type: emAC_AbyssHasOpenedBox, value: SOME_CHEST }],
  ['BOX_BAG_REWARD_VIEW', FIRST_DAGGER, '按住它，拖进作战背包。'],
  ['BOX_BAG_REWARD_VIEW', '1_GridEnable_0_0', '放在这儿，它就跟你一起打。'],
).map((step, i) => ({
  ...step,
  type: i ? DROP : DRAG,
  txtPos: [i ? 120 : 200, i ? -150 : 120],
  txtDir: 0,
  // It shows the way, once all that lies there has been seen.
  ...(i ? {} : { fingerPos: [30, 90, 90, 0, 240], delay: 2000 }),
}));

const MENU: Step = ['MAINUI', 'openFunBtn'];

/** Blows are taught where they hit somebody. First the task leads there. */
const practice = ([way, blow]: readonly [number, number], task: number, says: string, lesson: Step): Guide[] =>
  [
    ...guide(way, onTask(task), ['MAINUI', 'mainTaskCom', says]),
    ...guide(blow, [...onTask(task), { type: emAC_Achieve, value: lessonOf(task) }], lesson),
  ].map((step) => ({ ...step, type: FREE }));

export const guides = [
  list('CFG_Guide', [
    ...guide(1, belowLevel(2), ['MAINUI', 'mainTaskCom', '点这里，灯会带路。']),
    ...practice([14, 15], 2, '史莱姆在桥那头，点这里。', ['MAINUI', 'btn_attack', '点一下，打一下。按住只是瞄准。']),
    // For whoever doesn't let the hat put itself on: the task leads him to his bag. It is over as soon as he wears it.
    ...guide(2, onTask(3), ['BAG_VIEW', 'btnDefend'], ['BAG_VIEW', 'bagItem', '新帽子在这儿。点开它，再点穿戴。']).map(
      (step) => ({ ...step, type: FREE }),
    ),
    ...practice([3, 16], 4, '去喊给史莱姆听，点这里。', ['MAINUI', 'btn_skill_01', '点一下，喊出来！']),
    ...guide(
      4,
      onTask(7),
      MENU,
      ['RIGHT_FUNC_VIEW', 'funBtn_4'],
      ['EQUIPMENT_STRENGTH_MAIN', 'btnStrength', '敲三下，听它哼歌。'],
    ),
    ...guide(5, onTask(9), ['SKILL_DRAW', 'btnDrawOne', '翻开那一页。']),
    ...guide(6, onTask(11), ['SECRET_REALM_VIEW', 'btnEnter', '灯拿好，走！']),
    ...guide(7, onTask(15), ['HEROMANAGE_VIEW', 'heroItem_2', '轻一点，她还在睡。'], ['HEROMANAGE_VIEW', 'button']),
    ...guide(8, onTask(16), ['TALENT_VIEW', 'talentBigNode_0', '浇一点深渊钞票。'], ['TALENT_VIEW', 'btnStudy']),
    ...guide(
      9,
      onTask(18),
      ['PET_VIEW', 'navItem_1'],
      ['PET_VIEW', 'petCell0', '让它站到你身边。'],
      ['PET_ATTR_INFO_VIEW', 'btnPlace0'],
    ),
    ...guide(10, onTask(21), ['MOUNT_VIEW', 'upStartBtn', '吹响哨子。']),
    ...firstLand,
    ...firstChest,
  ]),
];
