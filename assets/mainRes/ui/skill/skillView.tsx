/*
 * Lays out the skill window as two panels side by side: a browser of skills on the left and the
 * details of one skill on the right. SkillView sits on the root and gets its nodes and components
 * through the `$` slots, so what the labels, pictures and lists show is left to that class. The
 * left panel stacks the navigation bar, the filters and a six-column grid in which one card can be
 * selected at a time.
 */
import { ActionRow, Button, Divider, Heading, List, Panel, PathPicture, Picture, Rich, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { NavBar } from '#src/game/modules/skill/view/NavBar';
import { SkillView } from '#src/game/modules/skill/view/SkillView';
import { barCard, Filters, wideStarRow } from './parts';
import skillNavItem from './skillNavItem';

const $ = slots(SkillView);
/**
 * NavBar has slots of its own: its list is tied to `bar.navList`, while `$.navBar` hands the
 * NavBar itself to SkillView. The item prefab goes to NavBar, not to the list.
 */
const bar = slots(NavBar);

/** A tap leads to where skills come from. */
const NONE =
  '当前没有可用技能，快去获取一个吧 <on click="onClickFunc" param="@@showWin,SKILL_DRAW"><color=#eed757><u>前往获取</u></color></on>';

/**
 * NONE lies at the same y as the grid and starts inactive, so it must be shown only when the grid
 * is empty. In the details, `battleBtn` and `battleBtnIng` share one spot and should not be
 * visible together. The description hangs from its top left corner at y 186 with 30 per line: two
 * lines end at 126, within the well that reaches down to 115, and a third would end at 96, below
 * it.
 */
export default prefab(
  <node name="skillView">
    <SkillView />
    <Panel kind="window" size={[616, 646]} x={-177} y={-40}>
      <node name="bar" y={226}>
        <NavBar navItemPrefab={skillNavItem} slot={$.navBar} />
        <List size={[590, 172]} rows={1} gap={4} slot={bar.navList} />
      </node>
      <Filters x={-250} y={114} slot={$.filters} />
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
      <Text text="终结技过于强大，仅可在秘境副本中使用" look="small" color="loss" y={-284} nodeSlot={$.bigSkill} />
      <Rich text={NONE} y={-110} active={false} nodeSlot={$.notHave} />
    </Panel>
    <Panel kind="window" size={[510, 646]} x={402} y={-40}>
      <node name="detail" slot={$.detail}>
        <Picture frame="skill-face" size={[90, 90]} x={-190} y={256} />
        <PathPicture name="icon" size={[66, 66]} x={-190} y={256} slot={$.skillIcon} />
        <Picture frame="skill-ring" size={[100, 100]} x={-190} y={256} />
        <Text look="title" x={-126} y={276} anchor={[0, 0.5]} maxWidth={250} slot={$.nameLab} />
        <PathPicture name="type" size={[28, 28]} x={-112} y={238} slot={$.typeIcon} />
        <Stars size={24} x={-34} y={238} slot={$.stars} />
        <Picture name="jjFlag" frame="badge-plate" size={[106, 26]} x={90} y={238} active={false} nodeSlot={$.jjFlag}>
          <Text text="已进阶专属" look="tiny" color="gain" y={1} />
        </Picture>
        <Picture name="weaponBtn" frame="panel-card" size={[90, 92]} x={194} y={256}>
          <UIButton slot={$.weaponBtn} />
          <PathPicture name="weapon" size={[58, 58]} y={12} slot={$.weaponImg} />
          <Text text="专武升级" look="fieldSmall" color="name" y={-32} />
        </Picture>
        <Picture frame="panel-well" size={[482, 78]} y={154} />
        <Rich x={-228} y={186} anchor={[0, 1]} maxWidth={456} lineHeight={30} slot={$.descLab} />
        <Heading text="升星属性" width={260} x={-240} y={88} />
        <List size={[480, 214]} gap={4} y={-42} cell={wideStarRow} slot={$.tipsList} />
        <Divider width={480} y={-162} />
        <ActionRow label="升星" width={480} isHalf y={-284} slot={$.action} />
        <Button name="battleBtn" kind="gold" label="装配" size={[230, 56]} x={-125} y={-284} slot={$.battleBtn} />
        <Text look="title" x={-125} y={-284} slot={$.battleBtnIng} />
        <Button name="getBtn" kind="gold" label="前往获取" x={125} y={-284} active={false} slot={$.getBtn} />
      </node>
    </Panel>
  </node>,
);
