/*
 * Builds the window of a boss event: the boss among treasures on the left, with its name and state
 * above, and a panel with times, rules, rewards and a button on the right. OpenServerBossView
 * fills the texts, the monster and the reward list through slots. The treasures are plain
 * decoration, but share a slotted node with the boss, so hiding that node hides both.
 */
import { Backdrop, Button, Heading, List, LOOKS, Panel, Picture, Rich, Text, Window } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { OpenServerBossView } from '#src/game/modules/openServerBoss/view/OpenServerBossView';
import { itemSlot } from '../bag/cells';

const $ = slots(OpenServerBossView);
const WIDTH = 480;
/**
 * Left edge of the texts in the panel: 24 - 240 = -216. Their width of WIDTH - 48 = 432 then
 * leaves 24 at the right as well. Headings start 12 further left, at -228.
 */
const LEFT = 24 - WIDTH / 2;

/**
 * The name serves both the node and the path of its picture, so it must match a file in
 * image/large. Coins appear twice, so a name does not single out one node.
 */
const Treasure = ({ name, size, ...place }: { name: string; size: number; x: number; y: number }) => (
  <node name={name} size={[size, size]} {...place}>
    <Sprite picture={`image/large/${name}`} />
  </node>
);

/**
 * The description hangs from its top edge at 164 and grows downwards. The next heading is at 14,
 * so five lines of 30 already reach it.
 */
export default prefab(
  <Window name="OpenServerBossView">
    <OpenServerBossView />
    <Backdrop frame="texture/ui/bigBg/bg_boss_3" />
    <Picture frame="lamp-rays" size={[1100, 1100]} x={-243} y={4} opacity={110} />
    <Picture frame="pedestal" size={[660, 198]} x={-243} y={-236} />
    <node name="treasure" slot={$.treasure}>
      <Treasure name="chest_gold" size={170} x={-531} y={-176} />
      <node x={-231} y={-252} scale={1.36}>
        <MonsterCom slot={$.monsterCom} />
      </node>
      <Treasure name="chest_violet" size={120} x={-457} y={-244} />
      <Treasure name="gift_bag" size={140} x={59} y={-190} />
      <Treasure name="coin" size={70} x={-43} y={-276} />
      <Treasure name="diamond" size={72} x={11} y={-292} />
      <Treasure name="coin" size={58} x={-469} y={-296} />
      <Treasure name="diamond_bound" size={60} x={-373} y={-306} />
    </node>
    <node name="name" x={-231} y={264}>
      <Label style={LOOKS.windowTitle} />
      <QualityLabel slot={$.nameLab} />
    </node>
    <Picture name="state" frame="state-smooth" size={[26, 26]} x={-283} y={220} nodeSlot={$.refreshNode} />
    <Text look="itemName" color="gain" x={-221} y={220} slot={$.refreshLabel} />
    <Panel kind="window" size={[WIDTH, 648]} x={419} y={-40}>
      <Heading text="活动时间" width={260} x={12 - WIDTH / 2} y={284} />
      <Text look="body" color="name" x={LEFT} y={244} anchor={[0, 0.5]} slot={$.actTimeLab} />
      <Heading text="活动说明" width={260} x={12 - WIDTH / 2} y={190} />
      <Rich look="body" maxWidth={WIDTH - 48} lineHeight={30} x={LEFT} y={164} anchor={[0, 1]} slot={$.actDes} />
      <Heading text="奖励预览" width={260} x={12 - WIDTH / 2} y={14} />
      <List cell={itemSlot} size={[WIDTH - 48, 80]} rows={1} gap={10} y={-54} slot={$.rewardPreViewList} />
      <Button kind="gold" label="前往" size={[300, 72]} y={-256} slot={$.goBtn} />
    </Panel>
  </Window>,
);
