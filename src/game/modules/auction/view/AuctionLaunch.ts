/*
 * Fills two lists: the relics in the bag that qualify for sale, and the player's own offers with a
 * count against the limit. Changes of the bag or the equipment redraw the first, changes of the
 * auction data the second. Both are computed from the managers at each redraw, so no copy has to
 * be kept in step.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { auctionMgr } from '../model/AuctionMgr';
import type { VoAuctionItem } from '../model/VoAuctionItem';

const { enBag_Relic } = gameProto.enum_def.BagType;
const COLUMNS = 5;
/**
 * The grid has at least this many places, which makes five full rows of COLUMNS.
 */
const PLACES = 25;

/** What the player sells, and what he could sell. */
export class AuctionLaunch extends BComponent {
  btnRing!: UIButton;
  backpackList!: VirtualViewList<VoItemData | null>;
  myLaunchList!: VirtualViewList<VoAuctionItem>;
  numLab!: RichTextEx;

  protected override onLoad(): void {
    this.btnRing.setOnClick(() => this.backpackList.ShowData(this.goods), this, FuncId.BagRelic);
    // A relic that he puts on into an empty place leaves the bag as well.
    const bagChanges = [GameEvent.ITEM_CHANGE, GameEvent.EQUIPMENT_UPDATE];
    this.redrawOn(bagChanges, () => this.backpackList.UpdateData(this.goods));
    this.redrawOn([GameEvent.AUCTION_ITEM_DATA_CHANGE], this.showOwn);
  }
  protected override start(): void {
    this.btnRing.checked = true;
    this.backpackList.ShowData(this.goods);
    this.showOwn();
  }

  /** With empty places to the end of the last row. */
  private get goods(): (VoItemData | null)[] {
    const { min_blessing, min_quality } = CFG_AuctionBase.getConstants();
    // One of the two limits is enough: a relic of low quality still qualifies by its blessing, and
    // the other way round.
    const relics = App.UserController.bagInfo
      .getAllEquips(enBag_Relic)
      .filter(({ blessLv, itemQuality }) => blessLv >= min_blessing || itemQuality >= min_quality);
    // With 27 relics there are 6 rows and so 30 places, the last 3 of them null. With none, 25
    // empty places remain.
    const places = Math.max(PLACES, COLUMNS * Math.ceil(relics.length / COLUMNS));
    return Array.from({ length: places }, (_, i) => relics[i] ?? null);
  }

  private showOwn(): void {
    const own = auctionMgr.getMyAuctionItems();
    const limit = CFG_AuctionBase.getConstants().cnt_limit;
    // Counted by the time left, not by status. An offer whose time is up stays in the list but
    // takes no place in the count, so the count may be smaller than the list.
    const running = own.filter(({ itemBase }) => App.TimeManager.getLeftTimeBySerEnd(itemBase.limit_time) > 0).length;
    // Green while another offer still fits, red as soon as the limit is reached.
    const color = running < limit ? ColorUtils.GREEN_STRING : ColorUtils.RED_STRING;
    this.numLab.string = markup`<outline color=#000000 width=2>可上架数量：<color=${color}>${running}</color>/${limit}</outline>`;
    this.myLaunchList.UpdateData(own);
  }
}
