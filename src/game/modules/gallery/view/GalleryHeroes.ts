/*
 * Fills hero cards, ladder places, heads and boss faces with example people when the page starts.
 * Cards, heads and faces already exist and are filled by index, while the ladder entries are made
 * here from a prefab, one for each place node.
 */
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { EXAMPLE_PEOPLE, exampleActor, exampleBosses, exampleParty } from '../../commonComp/examples';
import type { MonsterFace } from '../../commonComp/fights/MonsterFace';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { HeroCard } from '../../commonComp/heroes/HeroCard';
import { RankHeroItem } from '../../commonComp/heroes/RankHeroItem';

/** A party that answers, the first of a ladder, and the news about them. */
export class GalleryHeroes extends Component {
  rankHero!: Prefab;
  cards: HeroCard[] = [];
  places: Node[] = [];
  heads: HeadItem[] = [];
  lairs: MonsterFace[] = [];

  protected override start(): void {
    const party = exampleParty();
    this.cards.forEach((card, i) => card.show(party[i]!));
    // The null stands for a rank that nobody holds, so the third place shows its empty state.
    const first = [exampleActor('北辰', 4), exampleActor('Moonlight', 2), null];
    this.places.forEach((place, i) => {
      const hero = place.addChild(instantiate(this.rankHero)).getComponent(RankHeroItem);
      // Ranks count from 1, so index 0 is passed as rank 1. The prefab must carry a RankHeroItem
      // on its root.
      hero!.setData(first[i], i + 1);
    });
    this.heads.forEach((head, i) => head.setInfo(EXAMPLE_PEOPLE[i], false));
    const bosses = exampleBosses();
    this.lairs.forEach((lair, i) => lair.show(bosses[i]!.monster));
  }
}
