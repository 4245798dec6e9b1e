/*
 * Turns an emoji's table row into the picture at its `icon` name, after the base class has taken
 * the row and its index.
 */
import type { CFG_ChatEmojCfg } from '../../../../config/newCfg/core/CFG_ChatEmojCfg';
import type { Sprite } from '../../../../engine/components/Sprite';
import { ItemBase } from '../../../component/base/ItemBase';

/** An emoji to choose. */
export class EmojItem extends ItemBase<CFG_ChatEmojCfg> {
  icon!: Sprite;

  override UpdateItem(emoji: CFG_ChatEmojCfg, index = 0): void {
    super.UpdateItem(emoji, index);
    this.icon.picture = `ui/chatEmoj/chatEmoj/${emoji.icon}`;
  }
}
