/*
 * Lays out the talent tree as a list of tiers, each with one box per branch and a hidden strip of
 * five nodes. TalentCell drives a tier, a TalentMiddleCell each of its boxes, and a NewTalentNode
 * each node of the strip. The boxes are made from BRANCHES, so their number and order follow that
 * table.
 */
import { Button, Link, List, Panel, PathPicture, Picture, Rich, Socket, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BRANCHES } from '#src/game/modules/talent/tree/branches';
import { TalentCell, TalentMiddleCell } from '#src/game/modules/talent/tree/TalentCell';
import { TalentView } from '#src/game/modules/talent/tree/TalentView';
import { NewTalentNode } from '#src/game/modules/talent/view/NewTalentNode';

const $ = slots(TalentView);
const row = slots(TalentCell);
const box = slots(TalentMiddleCell);
const node = slots(NewTalentNode);

const BOX = [316, 104] as const;
/**
 * Distance between the middles of neighbouring boxes; with a box width of 316 it leaves 29 between
 * them. The added 48 moves the row to the right to free room for the tier's label: the boxes for i
 * = 0, 1 and 2 lie at -297, 48 and 393.
 */
const STEP = 345;

/**
 * The tier is 134 high and a box 104, which leaves 30 between boxes of neighbouring tiers. The
 * link has that length and is centred on the upper edge at y 67, so it spans the gap and stands
 * out 15 above its tier. The list's top padding of 15 keeps room for this at the first tier, and
 * 15 + 4 * 134 = 551 lets four tiers fit in its height of 552. The check mark and the lock share
 * one spot, so only one of them should be shown at a time.
 */
const tier = prefab(
  <node name="tier" size={[1112, 134]}>
    <TalentCell />
    <node name="top" slot={row.top}>
      <Text look="title" color={0xffffff} x={-500} slot={row.lab} />
      {BRANCHES.map((_, i) => (
        <node name={`box${i + 1}`} size={BOX} x={STEP * (i - 1) + 48}>
          <TalentMiddleCell slot={row.boxes[i]} />
          <UIButton slot={box.btn} />
          <Link length={30} angle={90} y={67} litSlot={box.lit} />
          <node name="face" size={BOX}>
            <Sprite picture="ui/common/common/panel-card" slot={box.face} />
          </node>
          <PathPicture name="icon" size={[70, 70]} x={-104} slot={box.icon} />
          <Rich look="small" outline="black" x={-52} y={20} anchor={[0, 0.5]} maxWidth={196} slot={box.attrLab} />
          <Text look="body" x={-52} y={-30} anchor={[0, 0.5]} slot={box.stateLab} />
          <Picture frame="mark-check" size={[28, 24]} x={130} y={-28} nodeSlot={box.done} />
          <Picture frame="mark-lock" size={[22, 24]} x={130} y={-28} nodeSlot={box.lock} />
        </node>
      ))}
    </node>
    <node name="selectNode" x={0} y={-68} active={false} slot={row.selectNode}>
      <Panel kind="card-selected" size={[512, 140]} />
      <Picture frame="arrow-down" size={[26, 18]} angle={180} y={76} nodeSlot={row.pointer} />
      {[0, 1, 2, 3, 4].map((i) => (
        <Socket
          size={72}
          x={100 * (i - 2)}
          y={16}
          slot={row.buttons[i]}
          iconSlot={node.icon}
          litSlot={node.activeImg}
          textSlot={node.LvLab}
        >
          <NewTalentNode slot={row.cells[i]} />
          <Text look="small" color="name" y={-58} maxWidth={96} slot={node.nameLab} />
        </Socket>
      ))}
    </node>
  </node>,
);

/** No screen has it: whoever shows it says which numbers of the hero hold it. */
export default prefab(
  <node name="talentView">
    <TalentView />
    <Panel kind="window" size={[1142, 644]}>
      <List size={[1112, 552]} y={34} cell={tier} gap={0} settings={{ paddingTop: 15 }} slot={$.list} />
      <Text text="每次只能选择一个天赋分支学习" look="small" color="note" y={-282} />
      <Button label="属性总览" size={[158, 44]} x={470} y={-282} slot={$.Btn} />
    </Panel>
  </node>,
);
