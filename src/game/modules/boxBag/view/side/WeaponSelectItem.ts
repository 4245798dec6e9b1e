/*
 * Shows one blessing as a card with its name, link, tags and a picture of the weapon fitted to the
 * card. setData fills it and ends unchosen; afterwards choose alone switches its look. The owner
 * sees to it that only one card is chosen.
 */
import { CFG_AbyssItemsEx } from '../../../../../config/newCfg/abyss/CFG_AbyssItemsEx';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../../engine/components/Label';
import type { Sprite } from '../../../../../engine/components/Sprite';
import type { Node } from '../../../../../engine/node/Node';
import { escape, markup } from '../../../../../engine/parts/markup';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { Bundles } from '../../../../utils/Bundles';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { BEST } from '../../model/loot';
import type { BoxBagGridCell } from '../cell/BoxBagGridCell';
import { showTags, tagOf } from '../tips/tags';

const RISE = 16;
/** Longer weapons are shown smaller. */
const MOST_HEIGHT = 190;

/** A blessing: six weapons of a kind that fight beside the hero. */
export class WeaponSelectItem extends BComponent {
  card!: Node;
  face!: Sprite;
  btn!: UIButton;
  nameLab!: QualityLabel;
  cell!: BoxBagGridCell;
  descLab!: RichTextEx;
  tags: Label[] = [];
  mark!: Node;
  light!: Node;

  setData(id: number): void {
    const row = id > 0 ? CFG_AbyssItemsEx.getOrNull(id) : null;
    // An id of 0 or an unknown one hides the card, and the old contents stay behind it unseen.
    this.card.active = !!row;
    if (!row) return;
    const grade = row.quality ?? 0;
    this.nameLab.setName(`${row.name}X6`, grade);
    // Goes into the link below as its parameter, so it is escaped like any other text there.
    const command = escape(`@@openTips,${Prop.Item},${row.item_id ?? 0},1`);
    const name = HtmlUtils.set_u(markup`<gr>@@item,${escape(row.name)},${BEST}</gr>`);
    this.descLab.string = markup`装备<color=#F6F96E>6</color>把<br/><on click="onClickFunc" param="${command}">${name}</on>`;
    this.cell.setPreviewData(id, grade, row.type);
    // Asked only after the preview is set, as the centre depends on the weapon's shape.
    const { x, y } = this.cell.getCenterPos();
    // Twice the centre's y is the height. At y 190 that is 380, so the scale is 0.5; up to 95 it
    // stays 1, as small weapons aren't enlarged.
    const scale = Math.min(1, MOST_HEIGHT / (2 * y));
    this.cell.node.scale = scale;
    // The offset shrinks along with the cell, so the weapon's centre lands on the parent's origin
    // at any scale.
    this.cell.node.setPosition(-x * scale, -y * scale);
    const { attsType, range_type, sub_type } = CFG_Item.getOrNull(row.item_id ?? 0) ?? {};
    // A weapon without an attribute gets no tags at all, not even for range and kind.
    const words = attsType ? [tagOf('attr', attsType), tagOf('range', range_type), tagOf('sub', sub_type)] : [];
    showTags(this.tags, words, attsType || undefined);
    this.choose(false);
  }

  /**
   * Sets everything outright for either state, so calling it twice does no harm and the card
   * doesn't climb.
   */
  choose(isChosen: boolean): void {
    this.mark.active = this.light.active = isChosen;
    this.face.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    this.card.y = isChosen ? RISE : 0;
  }
}
