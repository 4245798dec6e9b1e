/*
 * Shows one power with its icon, name, level and red dot. setData fills it by number; after that
 * the owner passes in the mark and any new level, since the row itself listens only for the click.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { PICTURES, POWERS } from '../elementLooks';

const ALL_COLOURS = 10;

/** A power in the list of those that can be tempered. */
export class ElementRefineItem extends BComponent {
  btn!: UIButton;
  icon!: ResSprite;
  nameLab!: QualityLabel;
  levelLab!: Label;
  selected!: Node;

  setData(power: number): void {
    // Powers count from 1. A number outside the table would fail here, as there is nothing to take
    // apart.
    const { name, icon, color, dot } = POWERS[power - 1]!;
    this.icon.setSpriteFrame(PICTURES, icon);
    // A power whose colour is null has its name styled by number; the others hand over their own
    // colour.
    if (color === null) this.nameLab.setName(name, ALL_COLOURS);
    else this.nameLab.setName(name, 0, color);
    // Level 0 is shown as long as there is no player model.
    this.updateItemLv(App.acModel?.getElementTemperLv(power) ?? 0);
    this.bindRedPoint(dot, this.btn.node);
  }

  setOnSelect(callback: () => void): void {
    this.btn.setOnClick(callback, this);
  }
  setSelect(isSelected: boolean): void {
    this.selected.active = isSelected;
  }
  updateItemLv(level: number): void {
    this.levelLab.string = `Lv.${level}`;
  }
}
