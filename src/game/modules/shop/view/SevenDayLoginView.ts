/*
 * Shows the login rewards of seven days, a large picture of the next promised prize and a button
 * that sells the extra row. Start finds the offer, draws once through changeView and then plays
 * the opening animation. Afterwards a change in one of the four player properties calls changeView
 * again, which reads the numbers afresh and passes each config row to its day's cell.
 */
import { CFG_SevenDayLogin, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Animation } from '../../../../engine/components/Animation';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { NumberUtils } from '../../../utils/NumberUtils';
import { largePicture } from '../../bag/model/itemPictures';
import { itemsOf } from '../model/awards';
import { OfferKind } from '../model/offers';
import { pay } from '../model/pay';
import type { SevenDayCell } from './SevenDayCell';

/**
 * What changeView and the day cells depend on; a property that is missing here would change
 * without a redraw.
 */
const PROPERTIES = [
  Prop.sevenDayLoginNum,
  Prop.sevenDayNomalAwardFlag,
  Prop.sevenDayExAwardFlag,
  Prop.sevenDayChargeFlag,
];
/**
 * An index into the flag of fetched rewards, unlike the two days below, which are compared with
 * the day column of the config.
 */
const SECOND_DAY = 1;
/** The title promises the sword first, then the bow. */
const SWORD_DAY = 4;
const BOW_DAY = 7;

/** Something for each of the first seven days on which the player comes. */
export class SevenDayLoginView extends PlainView {
  titleImg!: ResSprite;
  loginDayLab!: Label;
  days: SevenDayCell[] = [];
  /** What the title promises. */
  prize!: ResSprite;
  /** Until the lower row is his. */
  lock!: Node;
  rmbBtn!: UIButton;
  /** How the window opens. */
  effNode!: Animation;

  override showMask = true;

  protected override start(): void {
    this.redrawOn(
      PROPERTIES.map((id) => dynEvent(GameEvent.ACMODEL_PROP, id)),
      this.changeView,
    );
    // The offer is found by its type. If there is none, the button has no title and a tap does
    // nothing.
    const offer = CFG_StoreRmbItem.getList().find(({ type }) => type === OfferKind.SevenDayLogin);
    this.rmbBtn.setButtonTitle(offer?.name ?? '');
    this.rmbBtn.setOnClick(() => offer && pay(offer.type, offer.id), this);
    this.changeView();
    // Played after the first draw, so that the window opens with its contents filled in.
    this.effNode.play();
  }

  private changeView(): void {
    const came = ownNumber(Prop.sevenDayLoginNum);
    // Whether the second day's free reward has been fetched, not whether the day has come. Until
    // then the title is picture 001 with the prize of day 4; after that it is 002 with the prize
    // of day 7.
    const isPastSecond = NumberUtils.getIdxState(ownNumber(Prop.sevenDayNomalAwardFlag), SECOND_DAY);
    this.titleImg.setSpriteFrame(`${Bundles.SEVEN_DAY_LOGIN}sevenDayLogin`, `txt_qtdl_gg_00${isPastSecond ? 2 : 1}`);
    const promised = CFG_SevenDayLogin.getList().find(({ day }) => day === (isPastSecond ? BOW_DAY : SWORD_DAY));
    const [prize] = itemsOf(promised?.awards ?? []);
    if (prize) this.prize.setSpriteFrame(largePicture(prize));
    this.loginDayLab.string = `已登录${came}天`;
    this.lock.active = !ownNumber(Prop.sevenDayChargeFlag);
    // A day counts as reached once the number of logins is at least its own: with 3 logins, days 1
    // to 3 are reached and day 4 isn't. Rows beyond the cells are skipped.
    CFG_SevenDayLogin.getList().forEach((row, i) => this.days[i]?.updateItem(row, came >= row.day));
  }
}
