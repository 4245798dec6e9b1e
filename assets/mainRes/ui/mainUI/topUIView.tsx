import { FILL, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { type Margins, Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { ArtifactPropChangeCom } from '#src/game/modules/main/view/top/ArtifactPropChangeCom';
import { ItemChangeCom } from '#src/game/modules/main/view/top/ItemChangeCom';
import { LevelUp } from '#src/game/modules/main/view/top/LevelUp';
import { PropChangeCom } from '#src/game/modules/main/view/top/PropChangeCom';
import { ToldPlace } from '#src/game/modules/main/view/top/ToldPlace';
import { TopUIView } from '#src/game/modules/main/view/top/TopUIView';
import { SpecialTipCom } from '#src/game/modules/tips/view/SpecialTipCom';
import { FillWindow } from '#src/manager/views/FillWindow';
import auctionPopup from '../equipment/auctionPopup';
import quickWear from '../equipment/quickWear';
import guideCom from '../guide/GuideCom';
import spacetimeTipsCom from '../spacetimeRift/spacetimeTipsCom';
import { TaskBanner } from '../task/banners';
import specialTip from '../tips/SpecialTipItem';
import { artifactNotice, attributeNotice, itemNotice } from './changeNotices';
import openServerBossComp from './openServerBossComp';
import suitActiveCom from './suitActiveCom';
import warningComp from './warningComp';

const $ = slots(TopUIView);
const level = slots(LevelUp);

/** On the title bar of a window, between its name and its money. */
const ON_TITLE_BAR = { left: 338, top: 2 } as const;
const UPWARDS = [0.5, 0] as const;

/** They grow upwards. Those of things come before what offers them: it forgets what was just taken off. */
const notices = [
  <node name="itemChange" size={[256, 0]} anchor={UPWARDS}>
    {/* Below the hero's buffs and beside his tasks. A step aside they find room between the widest panel and him. */}
    <Widget />
    <ToldPlace overWorld={{ centerX: -291, bottom: 283 }} overWindows={ON_TITLE_BAR} />
    <ItemChangeCom cellPrefab={itemNotice} />
  </node>,
  <node name="propChange" size={[240, 0]} anchor={UPWARDS}>
    {/* Above what the hero can do where he stands. */}
    <Widget />
    <ToldPlace overWorld={{ centerX: 190, bottom: 407 }} keepsHeight={false} />
    <PropChangeCom cellPrefab={attributeNotice} />
  </node>,
  <node name="artifactChange" size={[320, 0]} anchor={UPWARDS}>
    <Widget />
    <ToldPlace overWorld={{ centerX: 0, bottom: 440 }} keepsHeight={false} />
    <ArtifactPropChangeCom cellPrefab={artifactNotice} />
  </node>,
];

/** Beside each other between the menu's button and the skills. */
const BELOW_MENU = { right: 12, top: 286 } as const;
/** The middle belongs to the hero and to the time of a run. */
const BESIDE_MENU = { right: 260, top: 175 } as const;
const offer = (popup: Children, overWorld: Margins = BELOW_MENU) => (
  <node name="offer" size={[300, 0]} anchor={[0.5, 1]}>
    <Widget />
    <ToldPlace overWorld={overWorld} overWindows={ON_TITLE_BAR} isOffer />
    <Layout kind="column" resize="container" />
    {popup}
  </node>
);

const levelUp = (
  <node name="levelUp">
    <Widget margins={{ centerX: 0, centerY: 150 }} />
    <LevelUp />
    <node name="all" slot={level.allNode}>
      <node name="light" slot={level.effNode} />
      <Text look="windowTitle" color={0xffffff} slot={level.lvLab} />
    </node>
  </node>
);

/** Over all screens: warnings, what is offered, what celebrates, and tips. */
export default prefab(
  <node name="topUIView" size={[1366, 768]}>
    <FillWindow />
    <TopUIView warningCompPrefab={warningComp} />
    <node name="warning" size={[1366, 768]} slot={$.warningNode}>
      <Widget margins={FILL} />
    </node>
    {notices}
    {levelUp}
    <TaskBanner name="acceptTaskCom" text="接受任务" event="TASK_ACCEPT" />
    <TaskBanner name="finishTaskCom" text="完成任务" event="TASK_FINISH" />
    <node name="specialTips" size={[480, 0]} anchor={UPWARDS}>
      {/* Between the curse and the names over the hero. */}
      <Widget />
      <ToldPlace overWorld={{ centerX: 0, top: 112 }} />
      <SpecialTipCom cellPrefab={specialTip} />
    </node>
    <node name="suitActiveNode" size={[680, 170]}>
      <Widget margins={{ centerX: 0, top: 150 }} />
      {suitActiveCom.tree}
    </node>
    {offer(quickWear.tree)}
    {offer(auctionPopup.tree)}
    {offer(openServerBossComp.tree, BESIDE_MENU)}
    <node name="spacetimeTipsNode" size={[400, 84]}>
      {/* On the title bar of a window, between its name and its buttons. */}
      <Widget margins={{ centerX: -130, top: 8 }} />
      {spacetimeTipsCom.tree}
    </node>
    <node name="tips" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
    {/* It points into tips as well. */}
    {guideCom.tree}
  </node>,
);
