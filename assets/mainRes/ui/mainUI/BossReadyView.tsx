/*
 * Announces a boss on a band across the screen, with the monster over reddish rays on the left and
 * its name on the right. BossReadyView is given the monster and the name label through $. The two
 * sides have their own ComponentAnimation, each 0.2 long.
 */
import { Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ComponentAnimation } from '#src/game/component/pictures/ComponentAnimation';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { BossReadyView } from '#src/game/modules/map/view/BossReadyView';

const $ = slots(BossReadyView);

/**
 * The monster hangs one node below the one that is animated, so the shrinking from 1.4 and the
 * monster's own node don't meddle with each other.
 */
export default prefab(
  <node name="BossReadyView" size={[1366, 768]}>
    <BossReadyView />
    <Picture name="band" frame="reward-band" size={[1366, 300]} y={40}>
      <Widget margins={{ left: 0, right: 0 }} />
    </Picture>
    <Picture name="rays" frame="lamp-rays" size={[560, 560]} x={-230} y={50} tint={0xff9080} />
    <node name="boss" x={-230} y={-150}>
      <ComponentAnimation opacityTime={0.2} startScale={1.4} scaleTime1={0.2} />
      <node>
        <MonsterCom slot={$.mon} />
      </node>
    </node>
    <node name="words" x={200} y={40}>
      <ComponentAnimation opacityTime={0.2} moveDirection={2} moveDistance={160} moveTime={0.2} />
      <Text text="首领现身" look="heading" color="loss" y={44} />
      <Text look="windowTitle" color={0xffffff} scale={1.5} slot={$.nameLab} />
    </node>
  </node>,
);
