/*
 * Fills tiers, passes, milestone boxes and share cells once with example rewards. Rows and cells
 * take their data by position, so a list may not be longer than its examples.
 */
import { Component } from '../../../../engine/node/Component';
import { EXAMPLE_MILESTONES, examplePasses, exampleRewards, exampleTiers } from '../../commonComp/examples';
import type { Milestones } from '../../commonComp/rewards/Milestones';
import type { ShareCell } from '../../commonComp/rewards/ShareCell';
import type { TierRow } from '../../commonComp/rewards/TierRow';

/**
 * Paired with the share cells by position, so the fourth cell begins again with a taken one.
 */
const STATES = ['taken', 'due', 'later', 'taken', 'due', 'locked'] as const;

/** What can be fetched, is fetched, or has to be earned first. */
export class GalleryRewards extends Component {
  tiers: TierRow[] = [];
  passes: TierRow[] = [];
  boxes!: Milestones;
  /** Free ones, then paid ones. */
  shares: ShareCell[] = [];

  protected override start(): void {
    const tiers = exampleTiers();
    this.tiers.forEach((row, i) => row.showTier(tiers[i]!));
    const passes = examplePasses();
    this.passes.forEach((row, i) => row.showTier(passes[i]!));
    this.boxes.show(EXAMPLE_MILESTONES, 6_000_000);
    // The amounts asked for grow by 40: 60, 100, 140 and so on.
    this.shares.forEach((cell, i) => cell.show(exampleRewards(60 + 40 * i)[0]!, STATES[i]!));
  }
}
