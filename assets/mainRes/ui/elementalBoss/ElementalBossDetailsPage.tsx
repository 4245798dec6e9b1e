/*
 * Lays out a window with two groups over one backdrop: node1 has the planets, a countdown and four
 * server plates, and node2 has one boss with its states, awards and buttons.
 * ElementalBossDetailsPage gets both groups as slots, and neither is marked inactive here. The
 * planets and clock come from the shared parts, and State builds the two boss cards of node2.
 */
import { Backdrop, Button, Heading, IconButton, List, Panel, PathPicture, Picture, Rich, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { BossStateCom } from '#src/game/modules/elementalBoss/view/BossStateCom';
import { ElementalBossDetailsPage } from '#src/game/modules/elementalBoss/view/ElementalBossDetailsPage';
import { itemSlot } from '../bag/cells';
import { Clock, Planet } from './parts';

const $ = slots(ElementalBossDetailsPage);
/**
 * Used inside State for the label of its own BossStateCom. The page reaches that component by
 * another way, through $.states.
 */
const state = slots(BossStateCom);

type StateProperties = {
  readonly x: number;
  /**
   * Fixed text on the plate, unlike the state label below it, which is left empty for
   * BossStateCom.
   */
  readonly rank: string;
  /**
   * Name without its folder, which State puts in front. The icon is completed in the same way, so
   * "icon_boss_003" becomes "image/head/icon_boss_003".
   */
  readonly frame: string;
  readonly icon: string;
  /**
   * Goes to Picture as it stands, without a folder being added.
   */
  readonly plate: string;
  readonly slot: SlotsOf<BossStateCom>;
};
/**
 * One card, 196 wide. The page puts two of them at x -102 and 102, which leaves 8 between them.
 */
const State = ({ x, rank, frame, icon, plate, slot }: StateProperties) => (
  <Picture name="state" frame={`ui/elementalBoss/elementalBoss/${frame}`} size={[196, 152]} x={x} y={22}>
    <BossStateCom slot={slot} />
    <Picture frame={`image/head/${icon}`} size={[68, 68]} y={34} />
    <Picture frame={plate} size={[96, 30]} y={-20}>
      <Text text={rank} look="field" color="name" />
    </Picture>
    <Text look="field" y={-52} maxWidth={180} slot={state.stateLab} />
  </Picture>
);

/**
 * The planets are listed as 1, 2, 3, 4, 0, which makes the first planet the last child. Its index
 * still gives theme 1 and slot $.planets[0], so change the order of the list without touching that
 * pairing. The server plates start at -324 and step by 216, ending at 324, with 12 between plates
 * 204 wide. In node2 the figure, its pedestal and its name plate share x -205, so they must be
 * moved together.
 */
export default prefab(
  <Window name="ElementalBossDetailsPage">
    <ElementalBossDetailsPage />
    <Backdrop frame="texture/ui/bigBg/bg_ysboss_big_001" pathSlot={$.bg} />

    <node name="node1" y={30} slot={$.node1}>
      {[1, 2, 3, 4, 0].map((i) => (
        <Planet theme={i + 1} slot={$.planets[i]} />
      ))}
      <Picture name="pointer" frame="arrow-down" size={[48, 32]} y={146} nodeSlot={$.tweenNode} />
      <Clock size={23} y={-254} timeFormat={TimeFormat.Words} slot={$.countdownLab} />
      <Picture name="sign" size={[24, 22]} x={-96} y={-296} slot={$.stateImg} />
      <Rich look="toast" color="name" x={-76} y={-296} anchor={[0, 0.5]} slot={$.condTxt} />
      {[0, 1, 2, 3].map((i) => (
        <Panel kind="hud" size={[204, 50]} x={-324 + 216 * i} y={-362}>
          <Picture frame="state-smooth" size={[22, 22]} x={-76} />
          <Text color="name" x={6} maxWidth={140} slot={$.servers[i]} />
        </Panel>
      ))}
    </node>

    <node name="node2" slot={$.node2}>
      <Picture frame="lamp-rays" size={[1040, 1040]} x={-205} y={10} opacity={110} />
      <Picture frame="pedestal" size={[516, 150]} x={-205} y={-256} />
      <node name="figure" x={-205} y={-262}>
        <MonsterCom room={470} slot={$.monModel} />
      </node>
      <Picture frame="name-plate" tint={0xc9505a} size={[238, 42]} x={-205} y={-332}>
        <Text look="title" maxWidth={220} slot={$.bossName} />
      </Picture>
      <PathPicture name="planet" size={[140, 140]} x={-585} y={208} slot={$.returnBtnImg} />
      <IconButton name="return" frame="button-prev" size={[46, 46]} x={-631} y={160} slot={$.returnBtn} />
      <Rich look="itemName" color="name" x={-492} y={208} anchor={[0, 0.5]} slot={$.Themetxt} />
      <Panel kind="window" size={[436, 646]} x={439} y={-39}>
        <Heading text="领域说明" width={300} x={-205} y={292} />
        <Text x={-200} y={262} anchor={[0, 1]} wrap={400} lineHeight={30} slot={$.descLab} />
        <Heading text="首领状态" width={300} x={-205} y={164} />
        <node name="states" y={30}>
          <State
            x={-102}
            rank="主宰"
            frame="box_ysboss_shoulingdi_001"
            icon="icon_boss_003"
            plate="icon_common_035"
            slot={$.states[0]}
          />
          <State
            x={102}
            rank="守卫"
            frame="box_ysboss_shoulingdi_002"
            icon="icon_boss_002"
            plate="icon_common_128"
            slot={$.states[1]}
          />
        </node>
        <Heading text="奖励预览" width={300} x={-205} y={-54} />
        <List name="awards" cell={itemSlot} rows={1} gap={14} size={[404, 84]} y={-122} slot={$.list} />
        <Button label="小行星" size={[188, 56]} x={-104} y={-274} slot={$.miniMapBtn} labelSlot={$.btnLab} />
        <Button kind="gold" label="立即进入" size={[188, 56]} x={104} y={-274} slot={$.goBtn} />
        <Picture name="hint" frame="speech" size={[124, 50]} x={104} y={-222} nodeSlot={$.tweenNode_btn}>
          <Text text="可挑战！" look="small" color="paper" y={4} />
        </Picture>
      </Panel>
    </node>
  </Window>,
);
