/*
 * Fills cards of lands, bosses and tower floors from the shared examples when the page starts.
 * Three lists of cards show the same lands, so one place can be compared in each of its forms.
 */
import { Component } from '../../../../engine/node/Component';
import { EXAMPLE_FLOORS, EXAMPLE_LANDS, exampleBosses } from '../../commonComp/examples';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { LandCard } from '../../commonComp/runs/LandCard';
import type { TowerFloor } from '../../commonComp/runs/TowerFloor';

/** Places to go to, from a line in a list to the place itself. */
export class GalleryLands extends Component {
  lines: LandCard[] = [];
  chapters: LandCard[] = [];
  windows: LandCard[] = [];
  place!: LandCard;
  rulers: MonsterCom[] = [];
  floors: TowerFloor[] = [];

  protected override start(): void {
    for (const cards of [this.lines, this.chapters, this.windows])
      cards.forEach((card, i) => card.show(EXAMPLE_LANDS[i]!));
    // Spreads into a new object, so the changes for this card leave the shared example, used by
    // the lists above, as it was.
    this.place.show({ ...EXAMPLE_LANDS[1]!, isChosen: true, tag: '', hasDot: false, note: '第三章' });
    const bosses = exampleBosses();
    // Loading is not awaited; the floors are filled while the monsters are still on their way.
    this.rulers.forEach((ruler, i) => void ruler.loadMonster(bosses[i]!.monster));
    this.floors.forEach((floor, i) => floor.show(EXAMPLE_FLOORS[i]!));
  }
}
