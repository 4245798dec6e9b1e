import { Button, Heading, List, Panel, Picture, Rich, Stage, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';
import { OpenServerBossView } from '#src/game/modules/openServerBoss/view/OpenServerBossView';
import { itemSlot } from '../bag/cells';

const $ = slots(OpenServerBossView);
const WIDTH = 480;
const LEFT = 24 - WIDTH / 2;

export default prefab(
  <Window name="OpenServerBossView">
    <OpenServerBossView />
    <Stage x={-270} y={-200} width={380}>
      <node y={24} scale={1.3}>
        <MonsterCom slot={$.monsterCom} />
      </node>
    </Stage>
    <Picture frame="ribbon" size={[220, 56]} x={-270} y={-276} nodeSlot={$.refreshNode}>
      <Text look="heading" color="name" y={4} slot={$.refreshLabel} />
    </Picture>
    <Panel kind="window" size={[WIDTH, 600]} x={330} y={-40}>
      <Heading text="活动时间" width={260} x={12 - WIDTH / 2} y={256} />
      <Text look="body" color="name" x={LEFT} y={216} anchor={[0, 0.5]} slot={$.actTimeLab} />
      <Heading text="活动说明" width={260} x={12 - WIDTH / 2} y={166} />
      <Rich look="body" maxWidth={WIDTH - 48} lineHeight={30} x={LEFT} y={140} anchor={[0, 1]} slot={$.actDes} />
      <Heading text="奖励预览" width={260} x={12 - WIDTH / 2} y={-20} />
      <List cell={itemSlot} size={[WIDTH - 48, 80]} rows={1} gap={10} y={-90} slot={$.rewardPreViewList} />
      <Button kind="gold" label="前往" size={[240, 64]} y={-232} slot={$.goBtn} />
    </Panel>
  </Window>,
);
