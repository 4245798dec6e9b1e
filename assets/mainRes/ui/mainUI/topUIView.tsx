import { FILL, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPropChangeCom } from '#src/game/modules/main/view/top/ArtifactPropChangeCom';
import { ItemChangeCom } from '#src/game/modules/main/view/top/ItemChangeCom';
import { LevelUp } from '#src/game/modules/main/view/top/LevelUp';
import { OfferPlace } from '#src/game/modules/main/view/top/OfferPlace';
import { PropChangeCom } from '#src/game/modules/main/view/top/PropChangeCom';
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

/** They grow upwards from here. Those of things come before what offers them: it forgets what was just taken off. */
const notices = [
  <node name="itemChange">
    {/* Below the hero's buffs. */}
    <Widget margins={{ centerX: -300, bottom: 300 }} />
    <ItemChangeCom
      cellPrefab={itemNotice}
      belowPrizes={{ centerX: -210, bottom: 30 }}
      besideCards={{ right: 140, bottom: 140 }}
    />
  </node>,
  <node name="propChange">
    {/* Above what the hero can do where he stands. */}
    <Widget margins={{ centerX: 150, bottom: 420 }} />
    <PropChangeCom cellPrefab={attributeNotice} />
  </node>,
  <node name="artifactChange">
    <Widget margins={{ centerX: 0, bottom: 470 }} />
    <ArtifactPropChangeCom cellPrefab={artifactNotice} />
  </node>,
];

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
    <node name="specialTips">
      <Widget margins={{ centerX: 0, bottom: 540 }} />
      <SpecialTipCom cellPrefab={specialTip} />
    </node>
    <node name="suitActiveNode" size={[680, 170]}>
      <Widget margins={{ centerX: 0, top: 150 }} />
      {suitActiveCom.tree}
    </node>
    <node name="offers" size={[300, 0]} anchor={[0.5, 1]}>
      <Widget />
      {/* Between the menu's button and the skills; over windows between their name and their money, or at the lower edge. */}
      <OfferPlace
        overWorld={{ right: 12, top: 286 }}
        overWindows={[
          { left: 336, top: 2 },
          { left: 12, bottom: 2 },
          { right: 12, bottom: 2 },
          { centerX: 0, bottom: 2 },
        ]}
      />
      <Layout kind="column" gapY={2} resize="container" />
      {quickWear.tree}
      {auctionPopup.tree}
    </node>
    <node name="openServerBossNode" size={[300, 116]}>
      {/* Beside the menu: the middle belongs to the hero and to the time of a run. */}
      <Widget margins={{ right: 260, top: 166 }} />
      {openServerBossComp.tree}
    </node>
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
