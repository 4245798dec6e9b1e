/*
 * Shows side tabs, top tabs, a page stack, a skill bar and pickers that open lists, with the
 * widgets handed to GalleryNavigation through slots. The pickers come last in the tree, so they
 * are drawn over the panel and the pages.
 */
import {
  AttackMode,
  Button,
  DropDown,
  Heading,
  List,
  LongTabs,
  PageStack,
  Panel,
  Picture,
  RangePicker,
  Tabs,
  Text,
} from '#kit';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryNavigation } from '#src/game/modules/gallery/view/GalleryNavigation';
import { NavBar } from '#src/game/modules/skill/view/NavBar';
import place from '../skill/skillNavItem';

const $ = slots(GalleryNavigation);
/**
 * The skill bar is wired on two levels: it goes into $.skills for the gallery, and takes the List
 * beside it through its own navList slot. That List is given no cell; the item prefab goes to
 * NavBar instead.
 */
const skills = slots(NavBar);

/**
 * Builds a new prefab per call with picture and text fixed in it, so these pages need no component
 * or slots. The stack gets two of them and null in third place.
 */
const page = (frame: string, text: string): Prefab =>
  prefab(
    <node>
      <Picture frame="panel-well" size={[560, 130]} />
      <Picture frame={frame} size={[80, 80]} x={-200} />
      <Text text={text} x={-130} anchor={[0, 0.5]} />
    </node>,
  );

/** Bars of tabs with their pages, and everything that opens a list. */
export default prefab(
  <node name="navigation" size={[1160, 740]}>
    <GalleryNavigation />
    <LongTabs kind="side" size={[176, 700]} x={-490} slot={$.sections} />
    <Tabs x={-376} y={318} slot={$.tabs} />
    <Panel kind="window" size={[956, 648]} x={102} y={-28}>
      <Heading text="页签 Tabs" x={-460} y={286} />
      <Text look="title" color={0xffffff} x={300} y={180} slot={$.title} />
      <Heading text="下拉 Drop-downs" x={-460} y={96} />
      <Heading text="技能 Skills" x={-460} y={-22} />
      <node x={-150} y={-120} size={[608, 144]}>
        <NavBar navItemPrefab={place} slot={$.skills} />
        <List size={[608, 144]} gap={8} rows={1} slot={skills.navList} />
      </node>
      <Button kind="gold" label="领取奖励" x={340} y={-270} slot={$.rewards} />
    </Panel>
    <PageStack
      pages={[page('cell-05', '强化装备，让它更锋利。'), page('star-on', '升星后，属性会大幅提升。'), null]}
      x={-80}
      y={156}
      slot={$.pages}
    />
    <AttackMode x={-306} y={30} slot={$.attack} />
    <DropDown label="品质" x={-164} y={30} slot={$.qualities} />
    <DropDown icons x={16} y={30} rows={3} slot={$.elements} />
    <RangePicker x={252} y={30} slot={$.levels} />
  </node>,
);
