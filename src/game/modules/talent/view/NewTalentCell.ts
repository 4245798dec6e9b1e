import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { TalentGroup } from '../../../../config/newCfg/growth/CFG_TalentLevelEx';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { learnedOf, lookOf } from '../model/talents';
import type { NewTalentNode } from './NewTalentNode';

export interface TalentRow {
  readonly group: TalentGroup;
  /** The hero's level of talents. */
  readonly level: number;
  /** All rows above it are learned. */
  readonly isReached: boolean;
  /** Place of the chosen node, −1 if it is in another row. */
  readonly chosen: number;
}

/** A row of talents: a large one, and what grows on it. */
export class NewTalentCell extends ItemBase<TalentRow> {
  /** The large one first. */
  cells: NewTalentNode[] = [];
  buttons: UIButton[] = [];
  /** Light on the way to each node: to the first one from the row above. */
  lines: Node[] = [];
  /** The way from the row above. */
  line!: Node;
  talentBigNode!: Node;

  protected override onLoad(): void {
    this.buttons.forEach((button, place) =>
      button.setOnClick(() => App.EventManager.emitEvent(GameEvent.TALENT_NODE_CLICK, [this.mIndex, place]), this),
    );
  }

  override UpdateItem(row: TalentRow, index = 0): void {
    super.UpdateItem(row, index);
    const { group, level, isReached, chosen } = row;
    // The tutorial finds them by these names.
    this.node.name = `NewTalentCell_${index}`;
    this.talentBigNode.name = `talentBigNode_${index}`;
    this.line.active = index > 0;
    this.cells.forEach((cell, place) => {
      const steps = group[place];
      cell.node.active = !!steps;
      if (steps) cell.updataView(lookOf(steps, level));
      cell.choose(place === chosen);
    });
    this.lines.forEach((line, place) => {
      const before = group[place - 1];
      line.active = place ? !!before && learnedOf(before, level) === before.length : isReached;
    });
  }
}
