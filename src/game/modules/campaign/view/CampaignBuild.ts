import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { Site } from '../model/sites';
import { baseOf } from './CampaignDefind';

/** What stands on a cell, on its base: a city, a find, or a beast. */
export class CampaignBuild extends BComponent {
  /** So much larger is a city. */
  cityScale = 1;
  body!: Node;
  base!: Sprite;
  buildImg!: ResSprite;
  /** Where there is room for a whole beast. Elsewhere one sees its head. */
  monster: MonsterCom | null = null;
  nameLab: Label | null = null;
  private whole = 0;

  show(site: Site | null): void {
    this.node.active = !!site;
    if (!site) return;
    const { name, picture, owner, isCity, beast } = site;
    this.body.scale = isCity ? this.cityScale : 1;
    this.base.picture = baseOf(owner, isCity);
    if (this.nameLab) this.nameLab.string = name;
    const whole = this.monster ? beast : 0;
    this.buildImg.node.active = !whole;
    if (!whole) this.buildImg.setSpriteFrame(picture);
    if (whole === this.whole) return;
    this.whole = whole;
    if (whole) void this.monster!.loadMonster(whole);
    else this.monster!.clear();
  }
}
