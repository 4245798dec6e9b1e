/*
 * Builds the page of an investment plan: a stage with the offer at the left, a row of six tabs
 * above, and a panel with the list of steps and two buttons. The list makes its rows from the
 * prefab `row`, whose parts are tied to `InvestPlanCell`, while the parts of the page go to
 * `InvestPlanPage`.
 */
import { Button, Divider, List, Panel, PathPicture, Picture, Rich, ShareCell, Tab, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { InvestPlanCell } from '#src/game/modules/shop/view/InvestPlanCell';
import { InvestPlanPage } from '#src/game/modules/shop/view/InvestPlanPage';
import { Cover } from './offerParts';

const $ = slots(InvestPlanPage);
const step = slots(InvestPlanCell);
/**
 * Title and red point are fields of the button, not of the page, and so need their own set.
 */
const button = slots(UIButton);

/**
 * The tabs span 6 × 114 + 5 × 4 = 704, just within this width.
 */
const WIDTH = 710;
/**
 * The lines between lamps reach from 13 to 47 off the middle, 2 past the row's edge at 45, so
 * neighbours meet only while the list has no gap.
 */
const ROW = [WIDTH - 8, 90] as const;
/** From the middle of a row: its lamp, and the things. */
const LAMP = -263;
/**
 * The index also picks the cell and its button. The heading at 201 is the middle of 157 and 245
 * and must be moved by hand with them.
 */
const THINGS = [-65, 157, 245] as const;

/** The line from one lamp to the next, a half of it to each side. */
const Line = ({ i }: { readonly i: number }) => (
  <node x={LAMP} y={i ? -30 : 30} slot={step.links[i]!}>
    <Picture frame="bar-exp-track" size={[34, 10]} angle={90} />
    <Picture frame="bar-exp" size={[34, 10]} angle={90} nodeSlot={step.litLinks[i]!} />
  </node>
);

/**
 * The lines come before the lamp, which covers their inner ends. A `Cover` follows each cell, so
 * it lies on top.
 */
const row = prefab(
  <node name="step" size={ROW}>
    <InvestPlanCell />
    <node name="face" size={[WIDTH - 196, 80]} x={83}>
      <Sprite slot={step.face} />
    </node>
    <Line i={0} />
    <Line i={1} />
    <node name="lamp" size={[62, 62]} x={LAMP}>
      <Sprite slot={step.lamp} />
    </node>
    <Text look="itemName" x={LAMP} maxWidth={52} slot={step.needLab} />
    {THINGS.map((x, i) => (
      <node x={x} size={[70, 70]}>
        <ShareCell size={68} slot={step.cells[i]!} />
        <Cover size={[70, 80]} slot={step.btns[i]!} />
      </node>
    ))}
  </node>,
  InvestPlanCell,
);

/**
 * Mount, pet and picture share one stage and are all in the tree at once; which of them shows is
 * up to what is done through their slots.
 */
export default prefab(
  <node name="InvestPlanPage">
    <InvestPlanPage />
    <PathPicture name="back" size={[440, 640]} x={-279} y={-44} slot={$.back} />
    <node name="stage" x={-279} y={-226}>
      <Picture frame="pedestal" size={[380, 114]} />
      <node name="mount" scale={0.6}>
        <HeroCom slot={$.heroCom} />
      </node>
      <node name="pet" scale={1.6}>
        <MonsterCom slot={$.monsterCom} />
      </node>
      <PathPicture name="picture" size={[220, 220]} y={150} slot={$.picture} />
    </node>
    <PathPicture name="title" size={[300, 66]} x={-279} y={230} slot={$.titles[0]} />
    <PathPicture name="promise" size={[300, 34]} x={-279} y={180} slot={$.titles[1]} />
    <Picture frame="toast" size={[380, 42]} x={-279} y={-310}>
      <Rich look="itemName" color="name" align="center" slot={$.progressLab} />
    </Picture>
    <node name="plans" size={[0, 50]} anchor={[0, 0.5]} x={-49} y={259}>
      <Layout kind="row" gapX={4} resize="container" />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <Tab size={[114, 50]} slot={$.tabs[i]!} />
      ))}
    </node>
    <Panel kind="window" size={[WIDTH, 602]} x={304} y={-63}>
      <Text text="领取条件" look="small" color="note" x={LAMP} y={261} />
      <Text text="福利领取" look="small" color="note" x={THINGS[0]} y={261} />
      <Text text="超值投资" look="small" color="note" x={201} y={261} />
      <List cell={row} gap={0} size={[ROW[0], 456]} y={13} slot={$.list} />
      <Divider width={660} y={-226} />
      <Button size={[290, 56]} x={-175} y={-264} slot={$.buyBtn} labelSlot={button.buttonTitle} />
      <node name="fetch" size={[290, 56]} x={175} y={-264}>
        <Sprite slot={$.getFace} />
        <UIButton slot={$.getBtn} />
        <Text text="一键领取" look="itemName" color="name" y={2} slot={button.buttonTitle} />
        <node x={139} y={24}>
          <Sprite picture="ui/common/common/red-dot" slot={button.redPoint} />
        </node>
      </node>
    </Panel>
  </node>,
);
