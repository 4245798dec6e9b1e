import { Bar, Button, Divider, GRADES, Heading, IconButton, Panel, Picture, Tab, Text } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';

/** Frames, buttons, tabs, bars and cells in their states. */
export default prefab(
  <node name="kit" size={[1160, 740]}>
    <Panel kind="window" size={[1160, 170]} y={285}>
      <Heading text="品质 Grades" x={-560} y={58} />
      {GRADES.map((color, grade) => (
        <node x={-500 + grade * 98} y={-8}>
          <Picture frame={grade ? `cell-${String(grade).padStart(2, '0')}` : 'cell-empty'} />
          <Text text={String(grade)} look="small" color={color} y={-58} />
        </node>
      ))}
    </Panel>
    <Panel kind="window" size={[570, 260]} x={-295} y={60}>
      <Heading text="按钮 Buttons" x={-265} y={102} />
      <Button kind="gold" label="确认" size={[124, 56]} x={-205} y={48} />
      <Button kind="plain" label="取消" size={[124, 56]} x={-70} y={48} />
      <Button kind="red" label="删除" size={[124, 56]} x={65} y={48} />
      <Button kind="off" label="未解锁" size={[124, 56]} x={200} y={48} />
      <Button kind="gold" label="Recycle settings" size={[166, 46]} x={-184} y={-16} />
      <Button kind="plain" label="领取" size={[100, 44]} x={-40} y={-16} />
      <IconButton frame="button-back" size={[56, 56]} x={50} y={-16} />
      <IconButton frame="button-close" size={[48, 48]} x={116} y={-16} />
      <IconButton frame="button-help" size={[36, 36]} x={172} y={-16} />
      <Tab label="强化" x={-200} y={-84} />
      <Tab label="升星" x={-76} y={-84} />
      <Tab label="精炼" x={48} y={-84} />
    </Panel>
    <Panel kind="window" size={[570, 260]} x={295} y={60}>
      <Heading text="进度 Bars" x={-265} y={102} />
      <Bar color="gold" width={500} value={0.62} text="12,800/20,000" y={56} />
      <Bar color="red" width={240} value={0.7} text="生命" x={-130} y={22} />
      <Bar color="blue" width={240} value={0.4} text="法力" x={130} y={22} />
      <Bar color="green" width={240} value={0.9} text="体力" x={-130} y={-12} />
      <Bar color="violet" width={240} value={0.2} text="祝福" x={130} y={-12} />
      <Divider width={500} y={-44} />
      <Picture frame="checkbox-on" x={-220} y={-84} />
      <Picture frame="checkbox" x={-170} y={-84} />
      <Picture frame="switch-on" x={-96} y={-84} />
      <Picture frame="switch-off" x={-6} y={-84} />
      <Picture frame="radio-on" x={66} y={-84} />
      <Picture frame="radio" x={112} y={-84} />
      <Picture frame="red-dot" x={162} y={-84} />
      <Picture frame="star-on" x={202} y={-84} />
      <Picture frame="star-off" x={240} y={-84} />
    </Panel>
    {(['dialog', 'tip', 'paper', 'card', 'card-selected', 'well', 'hud'] as const).map((kind, i) => (
      <Panel kind={kind} size={[152, 220]} x={-504 + i * 168} y={-200}>
        <Text text={kind} look="small" color={kind === 'paper' ? 'paper' : 'body'} />
      </Panel>
    ))}
  </node>,
);
