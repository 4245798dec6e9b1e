/*
 * Lays out the tip for a building on the campaign map: the scene with building and guardian, the
 * owner, the rewards and at the foot what can be done. CampaignBuildTipView fills the slots and
 * switches whole groups through their nodes. Offer gets the full slot object and takes from it the
 * fields that it needs.
 */
import { Bar, Dialog, Heading, OwnerBand, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignBuildTipView } from '#src/game/modules/campaign/view/tipView/CampaignBuildTipView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { Building } from '../building';
import { Rewards } from '../reward';
import { Offer, Scene } from './parts';

const $ = slots(CampaignBuildTipView);
/**
 * Outer width of the dialog and width of its contents, which leaves 23 free at either side.
 */
const [WIDTH, INNER] = [406, 360];
/**
 * Headings and Rewards take their left edge as x, here -180, while OwnerBand and Offer are placed
 * by their middle and so stay at 0.
 */
const LEFT = -INNER / 2;

/**
 * Some groups share a place and would overlap if shown together: the guardian's name plate and the
 * health bar near the ground of the scene, and Offer and the own-side banner at y = -267. In the
 * scene y = 0 is the ground, 52 above its lower edge, so the plate at -28 still lies inside the
 * mask.
 */
export default prefab(
  <node name="CampaignBuildTipView" size={[WIDTH, 636]}>
    <CampaignBuildTipView />
    <Dialog size={[WIDTH, 636]} titleSlot={$.titleLab} closes>
      <Scene land="forest" size={[380, 226]} scale={0.6} feet={52} y={144}>
        <Picture frame="lamp-glow" size={[420, 340]} y={60} opacity={150} />
        <Building size={164} room={160} x={-86} slot={$.build} />
        <node name="guardian" x={92} slot={$.guardian}>
          <node name="hero" y={4} scale={0.78}>
            <HeroCom slot={$.hero} />
          </node>
          <Picture frame="badge-plate" size={[92, 28]} y={156}>
            <Text text="守护者" look="field" color="level" />
          </Picture>
          <Panel kind="hud" size={[188, 40]} y={-28}>
            <Text look="field" color="name" x={-84} anchor={[0, 0.5]} maxWidth={82} slot={$.nameLab} />
            <Picture frame="func-power" size={[22, 22]} x={16} />
            <Text look="field" x={84} anchor={[1, 0.5]} maxWidth={54} slot={$.powerLab} />
          </Panel>
        </node>
        <node name="health" x={78} y={-26} slot={$.health}>
          <Bar color="red" width={200} slot={$.hpBar} textSlot={$.hpLab} />
        </node>
      </Scene>
      <OwnerBand width={INNER} y={1} slot={$.owner} />
      <Heading text="0点时归属方可获得奖励：" width={INNER} x={LEFT} y={-55} />
      <Rewards width={INNER} size={80} x={LEFT} y={-124} slot={$.rewards} />
      <Text look="small" color="note" y={-200} wrap={INNER} align="center" slot={$.descLab} />
      <Offer $={$} width={INNER} y={-267} />
      <Picture frame="toast" size={[INNER * 0.76, 44]} y={-267} nodeSlot={$.own}>
        <Text text="已方占领" look="title" color="name" />
      </Picture>
    </Dialog>
  </node>,
);
