/*
 * Fills boss cards, boss faces, a counter text and duels with example data when the page starts.
 * Both lists of cards show the same bosses by index, so neither may hold more cards than there are
 * example bosses.
 */
import { Component } from '../../../../engine/node/Component';
import { markup } from '../../../../engine/parts/markup';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { exampleActor, exampleBosses } from '../../commonComp/examples';
import type { BossCard } from '../../commonComp/fights/BossCard';
import type { Duel } from '../../commonComp/fights/Duel';
import type { MonsterFace } from '../../commonComp/fights/MonsterFace';

/** Bosses to choose and to look for, and the two sides of a duel. */
export class GalleryFights extends Component {
  cards: BossCard[] = [];
  rows: BossCard[] = [];
  lairs: MonsterFace[] = [];
  counts!: RichTextEx;
  help!: UIButton;
  duels: Duel[] = [];

  protected override start(): void {
    const bosses = exampleBosses();
    for (const cards of [this.cards, this.rows]) cards.forEach((card, i) => card.show(bosses[i]!));
    // The first three bosses repeat, and from the fourth face on the second argument is true: face
    // 4 shows boss 1 that way.
    this.lairs.forEach((lair, i) => lair.show(bosses[i % 3]!.monster, i > 2));
    this.counts.string = markup`归属次数:<color=#30e57c>2</color>/3`;
    for (const duel of this.duels) {
      duel.show([exampleActor('青岚', 1, 0.84), exampleActor('夜行人', 5, 0.46)]);
      // Given in milliseconds, so the duel's clock starts with 52 seconds.
      duel.time.startMs(52_000);
    }
  }
}
