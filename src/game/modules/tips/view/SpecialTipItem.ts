/*
 * Dresses a banner according to its kind, on the call that SpecialTipCom makes right after
 * creating it. A further kind needs a value in SpecialTipType, a look in LOOKS and a skeleton path
 * in the prefab's list.
 */
import type { Skeleton } from '../../../../engine/components/Skeleton';
import { escape } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { SpecialTipType } from '../model/SpecialTipType';

interface Look {
  readonly text: string;
  readonly color: string;
  readonly icon: string;
  /**
   * Of the skeleton; the icon has the same ICON_SCALE for every kind.
   */
  readonly scale: number;
}

/** By kind. Each has its skeleton at the same place of the prefab's list. */
const LOOKS: Readonly<Record<number, Look>> = {
  [SpecialTipType.WONDERLAND_BOX]: {
    text: '宝箱出现！拾取战利品！',
    color: ColorUtils.GREEN_STRING,
    icon: 'icon_symj_001',
    scale: 0.6,
  },
  [SpecialTipType.WONDERLAND_BOSS]: {
    text: '诅咒等级提升！怪物变得更强了！',
    color: ColorUtils.RED_STRING,
    icon: 'icon_symj_018',
    scale: 1,
  },
};
const ICON_SCALE = 0.8;
const TEXT_SIZE = 20;
const OUTLINE = 2;

/** What happens in the secret realm, in one line. */
export class SpecialTipItem extends BComponent {
  lab!: RichTextEx;
  icon!: ResSprite;
  skeleton!: Skeleton;
  /** Paths. */
  skeletonDataArray: readonly string[] = [];

  /** An unknown kind keeps what the prefab shows. */
  setData(type: number, _data?: unknown): void {
    const look = LOOKS[type];
    if (!look) return;
    // The text is escaped before it is wrapped, so that its characters aren't read as markup;
    // colour, size and outline come from the wrapping.
    this.lab.setImageString(
      HtmlUtils.makeSampleHtml(escape(look.text), look.color, TEXT_SIZE, false, HtmlUtils.NORMAL, OUTLINE),
    );
    this.icon.setSpriteFrame(`${Bundles.ABYSS}boxBag`, look.icon);
    this.icon.node.scale = ICON_SCALE;
    // Kinds count from 1 and the list from 0: the box, kind 1, takes the first path, the boss the
    // second. A kind beyond the end of the list falls back to an empty path instead of undefined.
    this.skeleton.path = this.skeletonDataArray[type - 1] ?? '';
    this.skeleton.node.scale = look.scale;
    this.skeleton.loop = true;
    this.skeleton.animation = 'animation';
  }
}
