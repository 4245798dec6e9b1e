/*
 * Builds the shared end screen of a run, won or lost, around a component that the caller supplies.
 * The tree holds two pages at once, the bags under bagNode and the money and rewards under
 * resultNode. Nothing here hides either of them, so turning from one to the other is left to the
 * component behind the slots.
 */
import { Cells, Ending, FILL, Heading, Panel, Picture, Sum, TapArea, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { ViewSound } from '#src/game/component/buttons/ViewSound';
import type { CellRow } from '#src/game/component/lists/CellRow';
import { BagType } from '#src/game/modules/boxBag/model/grid';
import type { RunResultView } from '#src/game/modules/boxBag/view/RunResultView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { SecretAwardItem } from '#src/game/modules/commonComp/rewards/SecretAwardItem';
import rewardCell from './secretAwardItem';
import { Bag } from './thing';

/**
 * Texts anchored at [0, 0.5] begin here, and the reward rows share the edge. A row is placed by
 * its middle, so Rewards adds half of WIDTH: -43 + 320 = 277, and the row runs from -43 to 597.
 */
const LEFT = -43;
const WIDTH = 640;

export const Rewards = ({ y, slot }: { readonly y: number; readonly slot: SlotsOf<CellRow<SecretAwardItem>> }) => (
  <Cells
    of={SecretAwardItem}
    cell={rewardCell}
    size={[WIDTH, 88]}
    gap={10}
    align={0}
    x={LEFT + WIDTH / 2}
    y={y}
    slot={slot}
  />
);

/** How a run through abyss or realm has ended. Its component comes first. */
export const RunEnding = ({
  name,
  isWon,
  $,
  collectiblesY,
  component,
  children,
}: {
  readonly name: string;
  /**
   * Read while the tree is built, not during play: the victory sound is either in the tree or
   * absent from it. A won and a lost ending therefore need a tree each.
   */
  readonly isWon: boolean;
  readonly $: Omit<Slots<RunResultView<never>>, 'viewData'>;
  /**
   * Moves heading and row together, the row 70 lower. At -100 the row's middle is at -170, and its
   * 88 units reach from -126 to -214. Choose it so that the children above keep their room.
   */
  readonly collectiblesY: number;
  readonly component: Children;
  /**
   * Extra rows between the sum and the collectibles. They sit inside resultNode, so they appear
   * and vanish with it.
   */
  readonly children?: Children;
}) => (
  <node name={name} size={[1366, 768]}>
    {component}
    <Widget margins={FILL} />
    {isWon ? <ViewSound soundStr="fubenshengli" /> : null}
    <Ending isWon={isWon} heroSlot={$.hero} landSlot={$.land} hint="">
      <Text text="用时" look="body" color="note" x={LEFT} y={292} anchor={[0, 0.5]} />
      <Text look="body" color="name" x={LEFT + 46} y={292} anchor={[0, 0.5]} slot={$.timeLab} />
      <node name="bags" slot={$.bagNode}>
        <node name="hero2" x={-94} y={-268} slot={$.heroNode}>
          <Picture frame="pedestal" size={[130, 39]} />
          <node scale={0.85}>
            <HeroCom slot={$.heroCom2} />
          </node>
        </node>
        <Panel kind="window" size={[596, 560]} x={276} y={-30} />
        <Text text="作战背包" look="heading" color="heading" x={-4} y={226} anchor={[0, 0.5]} />
        <Bag type={BagType.FIGHT} x={-4} y={-106} slot={$.fightBagCom} />
        <Text text="安全箱" look="heading" color="heading" x={-4} y={-128} anchor={[0, 0.5]} />
        <node scale={0.75} x={-4} y={-290}>
          <Bag type={BagType.SAFE} x={0} y={0} slot={$.safeBagCom} />
        </node>
      </node>
      <TapArea slot={$.closeMaskBtn} />
      <node name="result" slot={$.resultNode}>
        <Heading text="钞票奖励" width={640} x={LEFT} y={243} />
        <Sum
          labels={['战利品基础价值', '钞票加成', '最终价值']}
          x={237}
          y={164}
          baseSlot={$.valLab}
          rateSlot={$.rateLab}
          sumSlot={$.resultLab}
          iconSlot={$.moneyIcon}
        />
        {children}
        <node name="collectibles" y={collectiblesY} slot={$.collectNode}>
          <Heading text="神赐藏品" width={640} x={LEFT} />
          <Rewards y={-70} slot={$.godContent} />
        </node>
        <Text text="点击任意统计收益" look="small" color="note" y={-356} />
      </node>
    </Ending>
  </node>
);
