import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

export const MAP_SIGNS = `${Bundles.MAP_ICON}map`;

/** A person, a gate or a chest on a map. */
export class MapMark extends BComponent {
  npcImg!: ResSprite;
  npcNameLab!: Label;
  /** Small maps have no room for names. */
  names!: Node;

  show(picture: string, name = ''): void {
    if (picture) this.npcImg.setSpriteFrame(picture);
    this.npcNameLab.string = name;
  }
}
