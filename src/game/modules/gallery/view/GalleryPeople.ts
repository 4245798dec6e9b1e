/*
 * Fills person rows, flags, notes and heads with fixed examples when the component starts. Nodes
 * are paired with their data by their position in each list, so the order of the lists decides who
 * appears where.
 */
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import { EXAMPLE_PEOPLE } from '../../commonComp/examples';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { PersonRow } from '../../commonComp/heroes/PersonRow';

const PLACES = ['骸骨神殿', '时空裂缝', '', ''];

/** Players in lists, flags, and what they ask for. */
export class GalleryPeople extends Component {
  people: PersonRow[] = [];
  flags: GuildFlagItem[] = [];
  notes: Label[] = [];
  heads: HeadItem[] = [];

  protected override start(): void {
    this.people.forEach((row, i) => row.show(EXAMPLE_PEOPLE[i]!, i < 3, PLACES[i]));
    // Both numbers rise from flag to flag: 1 and 2, then 3 and 5, then 5 and 8.
    this.flags.forEach((flag, i) => flag.setData(1 + i * 2, 2 + i * 3));
    this.notes.forEach((note, i) => (note.string = ['加入条件：30级以上', '等级限制：80-100'][i]!));
    this.heads.forEach((head, i) => head.setInfo(EXAMPLE_PEOPLE[i], false));
  }
}
