/*
 * Puts together the campaign's main page: the map at the bottom, and over it the score, the urgent
 * tasks, the side buttons and a row of buildings. The map, the buttons and the task cell are made
 * elsewhere and placed here. The page's view fills the tasks and the buildings, while the score
 * has a component of its own for names, countdown and shares.
 */
import { List, Panel, Picture, Rich, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { CampaignBuildItem } from '#src/game/modules/campaign/view/CampaignBuildItem';
import { CampaignServerInfo } from '#src/game/modules/campaign/view/CampaignServerInfo';
import { CampaignView } from '#src/game/modules/campaign/view/CampaignView';
import { FillWindow } from '#src/manager/views/FillWindow';
import { urgentTask } from '../task/entries';
import { Building } from './building';
import { map } from './campaignMap';
import { sideButtons } from './sideButtons';
import { TOWNS } from './towns';

const $ = slots(CampaignView);
/**
 * Slots of the score. There the red bar lies over a full blue one and is anchored at its left end,
 * so as the progress shortens red, blue shows for the rest.
 */
const towns = slots(CampaignServerInfo);
/**
 * The countdown's text is a separate node, tied to the CustomTimeLab beside it by this slot.
 */
const time = slots(CustomTimeLab);
const item = slots(CampaignBuildItem);
/**
 * Anchored at the top middle, so the task panel hangs down from its seat and keeps its upper edge
 * if its height changes.
 */
const UPPER = [0.5, 1] as const;

/**
 * Makes a new prefab for a width: 159 for the city given to the view, 110 for the cells of the
 * list. The name gets 8 less than the width, so 151 and 102, to stay within the card.
 */
const building = (width: number) =>
  prefab(
    <node name="building" size={[width, 104]}>
      <CampaignBuildItem />
      <UIButton slot={item.btn} />
      <Picture frame="panel-card" size={[width, 104]} />
      <Building size={70} nameWidth={width - 8} y={-23} slot={item.build} />
    </node>,
    CampaignBuildItem,
  );

/** The score: the red town at the left. */
const score = (
  <Panel kind="hud" size={[700, 78]}>
    <Widget margins={{ centerX: 0, top: 92 }} />
    <TouchBlock />
    <CampaignServerInfo />
    {TOWNS.map(({ color }, i) => (
      <Text
        look="itemName"
        color={color}
        x={i ? 334 : -334}
        y={18}
        anchor={[i, 0.5]}
        maxWidth={210}
        slot={towns.nameLabs[i]!}
      />
    ))}
    <node name="time" y={18}>
      <CustomTimeLab timeFormat={TimeFormat.Words} slot={towns.countdownLab} />
      <Rich size={18} outline="black" color={0xefefef} slot={time.lab} />
    </node>
    <Picture frame="bar-blue" size={[668, 14]} y={-2} />
    <node name="share" size={[668, 14]} y={-2}>
      <ProgressBar slot={towns.share} />
      <Picture name="bar" frame="bar-red" size={[668, 14]} x={-334} anchor={[0, 0.5]} />
    </node>
    {([-1, 1] as const).map((side, i) => (
      <Rich
        look="fieldSmall"
        outline="black"
        color="name"
        x={side * 334}
        y={-23}
        anchor={[i, 0.5]}
        slot={towns.descLabs[i]!}
      />
    ))}
  </Panel>
);

/**
 * The order is the drawing order, so the map has to come before the panels. Their touch blocks
 * keep touches on a panel from reaching the map under it. The task seat has no height and holds
 * the margins, while the panel inside it goes into the `tasks` slot. The list of buildings is 104
 * high, just one row of cards.
 */
export default prefab(
  <node name="campaignPage" size={[1366, 768]}>
    <FillWindow />
    <CampaignView city={building(159)} />
    {map}
    {score}
    <node name="tasks" size={[272, 0]} anchor={UPPER}>
      <Widget margins={{ left: 14, top: 96 }} />
      <Panel kind="hud" size={[272, 312]} anchor={UPPER} nodeSlot={$.tasks}>
        <TouchBlock />
        <Text text="-紧急任务-" look="field" color="level" y={-21} />
        <List size={[250, 284]} cell={urgentTask} y={-153} slot={$.taskListView} />
      </Panel>
    </node>
    {sideButtons}
    <Panel kind="hud" size={[1338, 116]}>
      <Widget margins={{ centerX: 0, bottom: 12 }} />
      <TouchBlock />
      <List size={[1318, 104]} rows={1} cell={building(110)} slot={$.buildingListView} />
    </Panel>
  </node>,
);
