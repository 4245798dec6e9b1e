import { ActionRow, Button, Heading, List, Panel, PathPicture, Picture, Rich, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { NavBar } from '#src/game/modules/skill/view/NavBar';
import { SkillView } from '#src/game/modules/skill/view/SkillView';
import { barCard, Filters, starRow } from './parts';
import skillNavItem from './skillNavItem';

const $ = slots(SkillView);
const bar = slots(NavBar);

export default prefab(
  <node name="skillView">
    <SkillView />
    <Panel kind="window" size={[616, 646]} x={-177} y={-40}>
      <node name="bar" y={222}>
        <NavBar navItemPrefab={skillNavItem} slot={$.navBar} />
        <List size={[590, 150]} rows={1} gap={4} slot={bar.navList} />
      </node>
      <Filters x={-250} y={116} slot={$.filters} />
      <Picture frame="panel-well" size={[588, 390]} y={-110} />
      <List
        size={[572, 374]}
        columns={6}
        gap={4}
        y={-110}
        cell={barCard}
        settings={{ selectionMode: SelectionMode.SINGLE }}
        slot={$.skillList}
      />
      <Text text="当前没有可用技能" color="note" y={-110} active={false} nodeSlot={$.notHave} />
    </Panel>
    <Panel kind="window" size={[510, 646]} x={402} y={-40}>
      <node name="detail" slot={$.detail}>
        <Picture frame="skill-face" size={[90, 90]} x={-190} y={256} />
        <PathPicture name="icon" size={[66, 66]} x={-190} y={256} slot={$.skillIcon} />
        <Picture frame="skill-ring" size={[100, 100]} x={-190} y={256}>
          <UIButton slot={$.tipBtn} />
        </Picture>
        <Text look="title" x={-126} y={276} anchor={[0, 0.5]} maxWidth={200} slot={$.nameLab} />
        <PathPicture name="type" size={[28, 28]} x={-112} y={236} slot={$.typeIcon} />
        <Stars size={24} x={-30} y={236} slot={$.stars} />
        <Button name="battleBtn" kind="gold" label="装配" size={[120, 52]} x={172} y={256} slot={$.battleBtn} />
        <Text text="装配中" color="gain" x={172} y={256} nodeSlot={$.battleBtnIng} />
        <Rich look="body" x={-230} y={190} anchor={[0, 1]} maxWidth={460} lineHeight={28} slot={$.descLab} />
        <Heading text="升星属性" width={260} x={-236} y={84} />
        <List size={[404, 214]} gap={4} y={-46} cell={starRow} slot={$.tipsList} />
        <ActionRow label="升星" width={460} y={-258} slot={$.action} />
        <Button name="getBtn" kind="gold" label="前往获取" y={-258} active={false} slot={$.getBtn} />
      </node>
    </Panel>
  </node>,
);
