/*
 * Lays out the tip for a main town: scene, owner, two figures, the estimated rewards of the day
 * and a description. There is no action at the foot, so of the shared parts it takes Scene but not
 * Offer. CampaignMainTipView fills the slots.
 */
import { Dialog, Heading, ItemCell, List, OwnerBand, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignMainTipView } from '#src/game/modules/campaign/view/tipView/CampaignMainTipView';
import { bagItem } from '#src/game/modules/commonComp/cells/bagItem';
import { Building } from '../building';
import { Scene } from './parts';

const $ = slots(CampaignMainTipView);
const [WIDTH, HEIGHT, INNER] = [480, 656, 434];
/**
 * The list gets this prefab and makes its cells from it.
 */
const cell = prefab(<ItemCell size={78} name="prize" />, bagItem);

/**
 * The two cards come from one loop, and the index picks place and slot: 0 is the left one with
 * shareLab, 1 the right one with sitesLab. At 111 from the middle and 212 wide they reach 217,
 * half of INNER, with 10 between them.
 */
export default prefab(
  <node name="CampaignMainTipView" size={[WIDTH, HEIGHT]}>
    <CampaignMainTipView />
    <Dialog size={[WIDTH, HEIGHT]} titleSlot={$.titleLab} closes>
      <Scene land="village" size={[454, 226]} scale={0.6} feet={34} y={155}>
        <Picture frame="lamp-glow" size={[520, 380]} y={70} opacity={150} />
        <Building size={176} y={18} slot={$.build} />
      </Scene>
      <OwnerBand width={INNER} y={12} slot={$.owner} />
      {['本服占地', '收益建筑'].map((label, i) => (
        <Panel kind="card" size={[212, 84]} x={i ? 111 : -111} y={-62}>
          <Text text={label} look="small" color="note" y={21} />
          <Text look="amount" color="level" y={-14} slot={i ? $.sitesLab : $.shareLab} />
        </Panel>
      ))}
      <Heading text="本日奖励预估" width={INNER} x={-INNER / 2} y={-140} />
      <List size={[INNER, 92]} cell={cell} rows={1} gap={10} y={-208} slot={$.list} />
      <Text look="small" color="note" y={-284} wrap={INNER} align="center" slot={$.descLab} />
    </Dialog>
  </node>,
);
