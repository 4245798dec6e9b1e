/*
 * Lays out a gallery page for runs: wave tracks, a run card with its owners, a split bar and
 * costs, a sum of three figures, and reward cells. Values come through slots of GalleryRuns on the
 * root node, and labels and titles are written here. The reward cells take their looks from
 * RewardCell of the box bag and hold a SecretAwardItem script as a child.
 */
import { Heading, OwnerBand, Panel, RunCard, Spend, SplitBar, Sum, WaveTrack } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SecretAwardItem } from '#src/game/modules/commonComp/rewards/SecretAwardItem';
import { GalleryRuns } from '#src/game/modules/gallery/view/GalleryRuns';
import { RewardCell } from '../boxBag/secretAwardItem';

/**
 * Lists are tied by index from top to bottom or from left to right. For `costs`, index 0 is falsy
 * and so stands at x -136, and index 1 stands at 136. Wave panels are 92 high and 118 apart, which
 * leaves 26 between them.
 */
const $ = slots(GalleryRuns);

/** Waves, rules, owners, sums and rewards of runs. */
export default prefab(
  <node name="runs" size={[1160, 740]}>
    <GalleryRuns />
    <Panel kind="window" size={[560, 450]} x={-300} y={145}>
      <Heading text="波次 WaveTrack" x={-266} y={196} />
      {[0, 1, 2].map((i) => (
        <Panel kind="hud" size={[520, 92]} y={110 - i * 118}>
          <WaveTrack slot={$.waves[i]} />
        </Panel>
      ))}
    </Panel>
    <Panel kind="window" size={[560, 450]} x={300} y={145}>
      <Heading text="副本卡 RunCard" x={-266} y={196} />
      <RunCard x={-140} y={156} slot={$.card} />
      {[0, 1, 2].map((i) => (
        <OwnerBand width={250} x={134} y={130 - i * 58} slot={$.owners[i]} />
      ))}
      <SplitBar width={330} title="领地数量" y={-78} slot={$.split} />
      {[0, 1].map((i) => (
        <Spend label="入侵" width={250} x={i ? 136 : -136} y={-156} costSlot={$.costs[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[700, 270]} x={-230} y={-235}>
      <Heading text="结算 Sum" x={-336} y={106} />
      <Sum
        y={-20}
        labels={['战利品基础价值', '钞票加成', '最终价值']}
        baseSlot={$.base}
        rateSlot={$.rate}
        sumSlot={$.sum}
        iconSlot={$.coin}
      />
    </Panel>
    <Panel kind="window" size={[440, 270]} x={360} y={-235}>
      <Heading text="托管奖励 SecretAwardItem" x={-206} y={106} />
      {[0, 1, 2].map((i) => (
        <RewardCell x={(i - 1) * 110} y={-24}>
          <SecretAwardItem slot={$.awards[i]} />
        </RewardCell>
      ))}
    </Panel>
  </node>,
);
