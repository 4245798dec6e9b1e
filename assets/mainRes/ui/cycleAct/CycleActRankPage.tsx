import { Button, List, Milestones, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActRankPage } from '#src/game/modules/cycleAct/view/CycleActRankPage';
import { Figure, RankHead, Ribbon, rankItem } from './parts';

const $ = slots(CycleActRankPage);

export default prefab(
  <node name="CycleActRankPage">
    <CycleActRankPage />
    <Ribbon x={-233} y={238} slot={$.titleImg} />
    <Figure size={0.78} x={-233} y={-124} slot={$.figure} />
    <Panel kind="window" size={[504, 178]} x={-233} y={-275}>
      <Milestones width={500} scale={0.84} x={-16} y={-48} slot={$.steps} />
      <Text text="我的积分:" x={-234} y={64} anchor={[0, 0.5]} />
      <Text look="itemName" color="name" x={-146} y={64} anchor={[0, 0.5]} slot={$.scoreLab} />
      <Text text="我的排名:" x={-54} y={64} anchor={[0, 0.5]} />
      <Text look="itemName" color="level" x={34} y={64} anchor={[0, 0.5]} slot={$.rankLab} />
      <Button label="积分来源" size={[118, 44]} x={180} y={62} slot={$.btnSource} />
    </Panel>
    <Panel kind="window" size={[624, 646]} x={346} y={-39}>
      <RankHead y={300} />
      <List cell={rankItem} size={[604, 510]} y={28} slot={$.list} />
      <Button label="完整排名" size={[178, 54]} x={-212} y={-276} slot={$.btnDetail} />
      <Text look="small" color="gain" y={-276} maxWidth={230} slot={$.gapLab} />
      <Button kind="gold" label="前往提升" size={[178, 54]} x={212} y={-276} slot={$.btnGo} />
    </Panel>
  </node>,
);
