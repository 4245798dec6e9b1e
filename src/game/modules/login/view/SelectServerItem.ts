/*
 * Draws one row of the server list from a single ServerListVO: name, lamp, marks, and the head of
 * the player's hero if he has one there.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { ServerListVO } from '../../../../manager/Player';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { stateIcon } from './stateIcon';

const NEW = 2;

/** A server, with the hero that the player has there. */
export class SelectServerItem extends ItemBase<ServerListVO> {
  serverImFlag!: ResSprite;
  serverName!: Label;
  new!: Node;
  /** The one where he played last. */
  recent!: Node;
  playerNode!: Node;
  head!: HeadItem;

  override UpdateItem(server: ServerListVO, index = 0): void {
    super.UpdateItem(server, index);
    const { name, status, isHistory, playerName, playerLv, head } = server;
    this.serverName.string = name;
    this.serverImFlag.setSpriteFrame(stateIcon(status));
    // Both are needed: further rows of the history get no mark, nor does the first row of a page
    // of other servers.
    this.recent.active = isHistory && index === 0;
    this.new.active = status === NEW;
    // An absent name or head, or level 0, hides the hero. The head is still updated while hidden,
    // hence the 0 in place of a missing one.
    this.playerNode.active = !!(playerName && head && playerLv);
    this.head.updateContent(playerLv, head ?? 0);
  }
}
