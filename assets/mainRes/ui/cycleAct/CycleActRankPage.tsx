/*
 * Builds the ranking page: the subject of the feast under a ribbon at the left, the player's own
 * score, rank and next goal below it, and the list of places at the right. Everything the view has
 * to change is handed to CycleActRankPage through its slots, while fixed captions are written
 * here. The rows and the header are shared with the detail dialog.
 */
import { Button, Divider, ItemCells, List, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActRankPage } from '#src/game/modules/cycleAct/view/CycleActRankPage';
import { Figure, RankHead, Ribbon, rankItem } from './parts';

const $ = slots(CycleActRankPage);

/**
 * The two goal buttons and the 已领取 text lie on the same spot, so the view has to show one of them
 * at a time. The red dot is a child of the 领取 button and has no slot, so it appears and goes with
 * that button. The list is 510 high around y 28 and ends at -227, which leaves room for the two
 * buttons, whose tops are at -249.
 */
export default prefab(
  <node name="CycleActRankPage">
    <CycleActRankPage />
    <Ribbon x={-233} y={238} slot={$.titleImg} nodeSlot={$.ribbon} />
    <Figure size={0.78} x={-233} y={-112} slot={$.figure} />
    <Panel kind="window" size={[504, 178]} x={-233} y={-275}>
      <Text text="我的积分:" x={-234} y={58} anchor={[0, 0.5]} />
      <Text look="itemName" color="name" x={-146} y={58} anchor={[0, 0.5]} slot={$.scoreLab} />
      <Text text="我的排名:" x={-54} y={58} anchor={[0, 0.5]} />
      <Text look="itemName" color="level" x={34} y={58} anchor={[0, 0.5]} slot={$.rankLab} />
      <Button label="积分来源" size={[118, 44]} x={180} y={58} slot={$.btnSource} />
      <Divider width={470} y={28} />
      <Text color="heading" x={-234} y={-31} anchor={[0, 0.5]} maxWidth={142} slot={$.goalLab} />
      <ItemCells size={[180, 66]} align={0} x={8} y={-31} slot={$.awards} />
      <node name="goal" x={174} y={-31}>
        <Button kind="gold" label="领 取" size={[130, 54]} slot={$.btnGet}>
          <Picture name="dot" frame="red-dot" x={60} y={22} />
        </Button>
        <Button label="前往提升" size={[130, 54]} slot={$.btnGoal} />
        <Text text="已领取" color="note" nodeSlot={$.doneNode} />
      </node>
    </Panel>
    <Panel kind="window" size={[624, 646]} x={346} y={-39}>
      <RankHead y={300} />
      <List cell={rankItem} size={[604, 510]} y={28} slot={$.list} />
      <Button label="完整排名" size={[178, 54]} x={-212} y={-276} slot={$.btnDetail} />
      <Button kind="gold" label="前往提升" size={[178, 54]} x={212} y={-276} slot={$.btnGo} />
    </Panel>
  </node>,
);
