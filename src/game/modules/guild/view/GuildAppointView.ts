/*
 * Offers the positions that the player's own position lets him give, and remembers the last one
 * tapped. Nothing is sent while the view is open: onDestroy() hands the choice to appoint(), which
 * asks the server and reports success. The rows are made once in start() and share one callback
 * pattern that keeps a single tick among them.
 */
import { App } from '../../../../App';
import { CFG_GuildPosCfg } from '../../../../config/newCfg/guild/guild';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import { GuildAppointItem } from './GuildAppointItem';

interface Opening {
  readonly playerId: number;
  /** His position now. */
  readonly guildPos: number;
  /** Of the button, in the world. */
  readonly position: Point;
  readonly margin: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_APPOINT_VIEW]: Opening;
  }
}

const ROW = 60;
const BORDERS = 66;

/** The positions that the player may give to a member, beside the button. What he has chosen holds when it closes. */
export class GuildAppointView extends BaseView<Opening> {
  box!: Node;
  rows!: Node;
  item!: Prefab;
  /**
   * Stays 0 until a row is tapped, so closing without a choice sends nothing.
   */
  private selectedPosId = 0;

  protected override start(): void {
    const { guildPos, playerId, margin, position } = this.viewData;
    // toReversed() gives a new array and leaves the list from the config in its order.
    const positions = CFG_GuildPosCfg.getAppointPosList(App.acModel?.guildPos ?? 0).toReversed();
    // Three rows make 66 + 180 = 246, which puts the rows' origin at 69 and their centres at -30,
    // -90 and -150 from it. An empty list still gets the height of one row.
    this.box.height = BORDERS + ROW * Math.max(1, positions.length);
    this.rows.y = this.box.height / 2 - BORDERS + 12;
    const items = positions.map((row, i) => {
      const item = this.rows.addChild(instantiate(this.item)).getComponent(GuildAppointItem)!;
      item.node.y = -ROW * (i + 0.5);
      item.setData(row, playerId, row.id === guildPos);
      item.onChoose = (id) => {
        this.selectedPosId = id;
        // `items` has no value until map() is through. That is fine for a tap, but onChoose must
        // not be called while the rows are being made.
        for (const one of items) one.setSelected(one.position === id);
      };
      return item;
    });
    this.getComponent(BaseTip)?.initPosUD(this.box, margin, position);
  }

  protected override onDestroy(): void {
    const { selectedPosId: pos } = this;
    // The view is going away, so nobody waits for the result, and appoint() stands outside the
    // class and needs nothing from it but these two values.
    if (pos && App.acModel) void appoint(this.viewData.playerId, pos);
  }
}

/** The server decides, and says why not. */
async function appoint(playerId: number, position: number): Promise<void> {
  const send = (): void => Guild11.sendSetGuildPos(playerId, position);
  // Both the member and the position have to match, so another appointment doesn't pass for this
  // one.
  const isAbout = ({ aid, pos }: { readonly aid: number; readonly pos: number }) =>
    aid === playerId && pos === position;
  if (await request(send, 's_guild_member_pos_change_8', isAbout)) App.showTip('任命成功');
}
