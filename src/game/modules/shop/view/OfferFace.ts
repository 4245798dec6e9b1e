import { CFG_DressUp } from '../../../../config/autoCFG/ConfigInterface';
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { showBadge } from '../../commonComp/cells/showBadge';
import type { HangingCom, TitleCom } from '../../commonComp/heroes/dressUpModels';
import { itemsOf } from '../model/awards';

const [HANGING, TITLE] = [3, 4];
/** Titles that don't move. */
const STILL = 2;

export interface Face {
  readonly name: string;
  readonly grade: number;
  readonly picture: string;
  readonly text: Markup;
  /** If it has one of its own. */
  readonly ground?: string;
  /** A title or a follower, and where it stands on its plate: x, y, scale. */
  readonly dress?: number;
  readonly dressPlace?: readonly number[];
  /** What a tap tells about. */
  readonly reward?: BadgeReward;
}

/** A card in the colour of its grade: what it is, what it does, and the title or follower that comes with it. */
export class OfferFace extends ItemBase<Face> {
  ground!: Sprite;
  /** What takes the colour. */
  tinted: Node[] = [];
  nameLab!: QualityLabel;
  picture!: ResSprite;
  textLab!: RichTextEx;
  plate!: Node;
  titleCom!: TitleCom;
  hangingCom!: HangingCom;
  btn!: UIButton;
  badge!: ResSprite;
  badgeLab!: Label;
  /** Where title and follower stand if nothing says it. */
  private places: readonly (readonly number[])[] | undefined;

  protected override onLoad(): void {
    this.btn.setOnClick(() => GlobalFunc.showItemTips(itemsOf([this.mData!.reward!])[0], this.node), this);
  }

  override UpdateItem(face: Face, index = 0): void {
    super.UpdateItem(face, index);
    const { name, grade, picture, text, ground = `${Bundles.KIT}/card-face`, reward } = face;
    this.ground.picture = ground;
    for (const node of this.tinted) node.color = ColorUtils.getColorByQuality(grade);
    this.nameLab.setName2(name, grade);
    this.picture.setSpriteFrame(picture);
    this.textLab.string = text;
    this.btn.node.active = !!reward;
    showBadge(this.badge, this.badgeLab, reward ?? {});
    this.showDress(face);
  }

  private showDress({ dress = 0, dressPlace = [] }: Face): void {
    const look = dress ? CFG_DressUp.getOrNull(dress) : null;
    this.plate.active = !!look;
    this.titleCom.initSp(look?.type === TITLE ? look.model : 0, look?.show_tag !== STILL);
    this.hangingCom.initSp(look?.type === HANGING ? dress : 0);
    const nodes = [this.titleCom.node, this.hangingCom.node];
    this.places ??= nodes.map(({ x, y, scale }) => [x, y, scale]);
    nodes.forEach((node, i) => {
      const [x = 0, y = 0, scale = 1] = dressPlace.length ? dressPlace : this.places![i]!;
      node.setPosition(x, y);
      node.scale = scale;
    });
  }
}
