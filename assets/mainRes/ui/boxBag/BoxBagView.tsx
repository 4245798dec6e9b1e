import { Condition, Heading, ItemCell, Land, LongTabs, Panel, Picture, Text, Window } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BoxBagView } from '#src/game/modules/boxBag/view/BoxBagView';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';
import { chapterTab, PassAwardRow, Rule } from './chapters';

const $ = slots(BoxBagView);
const LEFT = [0, 0.5] as const;

export default prefab(
  <Window name="BoxBagView" money={[$.money]}>
    <BoxBagView />
    <LongTabs kind="side" tab={chapterTab} gap={10} size={[276, 648]} x={-527} y={-40} slot={$.bar} />
    <Land size={[614, 648]} words="top" x={-64} y={-40} slot={$.land}>
      <node name="ruler" x={0} y={-160} scale={0.9}>
        <MonsterCom slot={$.ruler} />
      </node>
    </Land>
    <node name="rules" x={-340} y={-262}>
      <Text text="副本说明" look="field" color="heading" anchor={LEFT} />
      {[0, 1].map((i) => (
        <Rule y={-36 - i * 36} slot={$.rules[i]!} />
      ))}
    </node>
    <Panel kind="window" size={[418, 648]} x={451} y={-40}>
      <Heading text="奖励预览" width={372} x={-186} y={290} />
      {[0, 1, 2, 3, 4].map((i) => (
        <ItemCell size={66} x={-152 + i * 76} y={226} slot={$.awards[i]} />
      ))}
      <Heading text="通关奖励" width={372} x={-186} y={158} />
      <PassAwardRow y={92} slot={$.passAwards[0]!} />
      <PassAwardRow y={8} slot={$.passAwards[1]!} />
      <Condition width={372} y={-86} nodeSlot={$.lock} slot={$.lockLab} />
      <Picture frame="divider" size={[372, 2]} y={-140} />
      <Text text="剩余疲劳时间" look="body" color="body" x={-186} y={-176} anchor={LEFT} />
      <Text look="itemName" color="gain" x={186} y={-176} anchor={[1, 0.5]} slot={$.timeLab} />
      <Text text="每日0点重置，挑战最低消耗1分钟" look="small" color="note" y={-210} />
      <node name="enter" size={[372, 64]} y={-272}>
        <Sprite slot={$.enterFace} />
        <UIButton slot={$.enterBtn} />
        <node y={2} color={0xffffff}>
          <Label string="前往冒险" style={{ size: 26, outline: [4, 0x6b2c0b] }} />
        </node>
      </node>
    </Panel>
  </Window>,
);
