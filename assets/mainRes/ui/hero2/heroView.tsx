/*
 * Builds the hero window: a column of heroes to choose from, the chosen one's figure in the
 * middle, and a panel with his attributes, skills and actions. HeroView holds the list, the
 * buttons and the portrait. HeroPortrait in turn holds figure, name and skills, through slots that
 * the shared pieces Figure, HeroName and SkillRow use as well. Each cell and each attribute has a
 * component of its own.
 */
import {
  ActionRow,
  Button,
  Divider,
  Heading,
  List,
  Panel,
  PathPicture,
  Picture,
  RoundButton,
  Text,
  Window,
} from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { AttrComp } from '#src/game/modules/commonComp/attributes/AttrComp';
import { HeroItem } from '#src/game/modules/hero/view/HeroItem';
import { HeroPortrait } from '#src/game/modules/hero/view/HeroPortrait';
import { HeroView } from '#src/game/modules/hero/view/HeroView';
import { CELL, COLUMN, Figure, HeroName, Padlock, Side, SkillRow } from './parts';

const $ = slots(HeroView);
const portrait = slots(HeroPortrait);
const cell = slots(HeroItem);
const attr = slots(AttrComp);
/**
 * ScrollView's own slots, needed to tell it which node is the content it moves.
 */
const scroll = slots(ScrollView);

/**
 * A hero in the column. The cell is 104 while its face is CELL = 92, so the 12 between faces come
 * from the cell and the list needs no gap. `isHave` is bound to the layer with the padlock, the
 * one for a hero not yet had. That layer, the frame of the chosen one and the red dot all start
 * hidden and lie above the face in this order.
 */
const heroItem = prefab(
  <node name="heroItem" size={[104, 104]}>
    <HeroItem />
    <node name="face" slot={cell.face}>
      <Picture frame="cell-04" size={[CELL, CELL]} />
      <PathPicture name="portrait" size={[80, 80]} slot={cell.imag} />
      <PathPicture name="profession" size={[28, 28]} x={-30} y={-30} slot={cell.icontips} />
    </node>
    <node name="absent" active={false} slot={cell.isHave}>
      <Picture frame="cell-empty" size={[CELL, CELL]} opacity={140} />
      <Padlock />
    </node>
    <Picture name="chosen" frame="cell-selected" size={[108, 108]} active={false} nodeSlot={cell.selectIcon} />
    <Picture name="dot" frame="red-dot" x={42} y={42} active={false} nodeSlot={cell.redPoint} />
  </node>,
  HeroItem,
);

/** Room for what a hero can do. More of it scrolls. */
const SKILLS = [412, 416] as const;
/**
 * The outer node gives the heading a height of 52 for the column's Layout to reckon with; the
 * Heading is shifted to the left edge inside it.
 */
const SkillHeading = ({ text }: { readonly text: string }) => (
  <node name="heading" size={[404, 52]}>
    <Heading text={text} width={240} x={-206} />
  </node>
);

/**
 * One attribute in the row above the skills. `slot` tells HeroView where this AttrComp belongs,
 * while the `attr` slots are filled in the component itself. The name starts at -14 and is held to
 * 74, so it ends at 60, within the half width of 65.
 */
const Attribute = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<AttrComp> }) => (
  <node name="attribute" size={[130, 68]} x={x} y={272}>
    <AttrComp slot={slot} />
    <UIButton />
    <Picture frame="row" size={[130, 68]} />
    <PathPicture name="icon" size={[24, 24]} x={-36} y={14} slot={attr.assetIcon} />
    <Text name="name" x={-14} y={14} anchor={[0, 0.5]} maxWidth={74} slot={attr.labName} />
    <Text name="value" look="itemName" color="name" y={-15} slot={attr.labNum} />
  </node>
);

/**
 * Three attributes, 130 wide and 137 apart, leave 7 between them, and `attrs` must have an entry
 * for each. The scrolled content is anchored at its top, so it grows downwards as its Layout adds
 * up headings and skills. The unlock row, the button to send the hero out and the text that he is
 * out already all lie at -266, so only one of them can be shown at a time. The arrow for more text
 * starts hidden.
 */
export default prefab(
  <Window name="heroView">
    <HeroView />
    <node name="portrait">
      <HeroPortrait slot={$.portrait} />
      <Figure size={2.1} x={-152} y={-256} slot={portrait.heroCom} />
      <HeroName x={-300} y={252} />
      <Side>
        {[0, 1, 2].map((i) => (
          <Attribute x={(i - 1) * 137} slot={$.attrs[i]!} />
        ))}
        <node name="descScroll" size={SKILLS} y={12}>
          <ScrollView slot={$.descScroll} />
          <Mask />
          <node name="content" size={SKILLS} anchor={[0.5, 1]} slot={scroll.content}>
            <Layout kind="column" resize="container" />
            <SkillHeading text="英雄技" />
            <SkillRow x={-202} slot={portrait.skill} />
            <SkillHeading text="被动" />
            <SkillRow x={-202} slot={portrait.trait} />
          </node>
        </node>
        <Picture name="more" frame="arrow-down" y={-192} active={false} nodeSlot={$.next_icon} />
        <Divider width={404} y={-206} />
        <ActionRow label="解锁" y={-266} slot={$.action} />
        <Button label="出战" size={[200, 56]} y={-266} slot={$.submitBtn} />
        <Text text="已出战" look="title" y={-266} nodeSlot={$.ycz} />
      </Side>
    </node>
    <Panel kind="window" {...COLUMN}>
      <List
        cell={heroItem}
        size={[112, 628]}
        gap={0}
        settings={{ selectionMode: SelectionMode.SINGLE }}
        slot={$.heroList}
      />
    </Panel>
    <RoundButton icon="func-blessing" label="英雄特训" x={-451} y={232} slot={$.blessBtn} />
    <RoundButton icon="func-skill" label="流派推荐" x={-451} y={122} slot={$.tj_btn} />
  </Window>,
);
