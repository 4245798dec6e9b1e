/*
 * Draws a planet of the elemental boss map from its theme number: picture, title plate and name.
 * The same number gives planetOf its image path, so other views can show the matching planet
 * without a cell.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ELEMENTS } from '../model/elements';

/** Of the one that has fallen. */
const OTHERS = 0.9;
const TITLE = { fallen: -172, far: -118 };

/**
 * Themes count from 1, so theme 1 reads ELEMENTS[0]. A theme outside the table throws here, as the
 * exclamation mark only quiets the type checker.
 */
export const planetOf = (theme: number): string =>
  `${Bundles.ELEMENTALBOSS}icon_ysboss_xingqiu_00${ELEMENTS[theme - 1]!.picture}`;

/** A planet with its name. */
export class PlanetCell extends BComponent {
  planetImg!: ResSprite;
  titleImg!: ResSprite;
  titleLab!: Label;
  btn!: UIButton;
  light!: Node;

  /** Those that are far away are a little smaller. */
  setData(theme: number, isFallen: boolean): void {
    const element = ELEMENTS[theme - 1]!;
    this.planetImg.setSpriteFrame(planetOf(theme));
    this.titleImg.setSpriteFrame(`${Bundles.ELEMENTALBOSS}elementalBoss`, `bg_ysboss_xingqiudi_00${element.picture}`);
    this.titleLab.string = element.name;
    // Size, title height and light change together: the fallen planet has scale 1, y -172 and its
    // light on, others 0.9, -118 and no light.
    this.planetImg.node.scale = isFallen ? 1 : OTHERS;
    this.titleImg.node.y = TITLE[isFallen ? 'fallen' : 'far'];
    this.light.active = isFallen;
  }
}
