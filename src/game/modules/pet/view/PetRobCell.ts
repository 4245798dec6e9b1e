/*
 * Fills a row with a trip that can be robbed or with a raid of the player's own, and lets its
 * button act accordingly. The two kinds are told apart by isMine, which decides the button's word,
 * the clock and the request. Button and clock take turns: showTime displays one or the other, and
 * the callback it is given says what happens when the time is over. press works on the row that
 * UpdateItem received last.
 */
import { App } from '../../../../App';
import { CFG_PetAdventrueBase, CFG_PetAdventrueMap } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../../shop/model/awards';
import {
  type PetAdventrueOtherItem,
  type PetRobItem,
  petAdventrueDataManager as trips,
} from '../model/PetAdventrueDataManager';
import { expeditionName, PET } from './petLooks';
import { showPower } from './power';
import type { TripClock } from './TripClock';

const HOUR = 3600;
/** Everybody's trips, and those of foes. */
const BOARDS = [1, 2];

/** What the list gives a row: the tab is that of the board. */
export interface RobRow {
  readonly trip: PetAdventrueOtherItem | PetRobItem;
  readonly tab: number;
}
/**
 * The presence of the key decides, not its value, so a raid whose time is 0 is still the player's
 * own.
 */
const isMine = (trip: RobRow['trip']): trip is PetRobItem => 'time' in trip;

/** A trip that can be robbed, or that the player robs. */
export class PetRobCell extends ItemBase<RobRow> {
  head!: ResSprite;
  nameLab!: Label;
  powerLab!: Label;
  kindBg!: ResSprite;
  kindIcon!: ResSprite;
  kindLab!: Label;
  awards!: CellRow<bagItem>;
  btn!: UIButton;
  btnLab!: Label;
  running!: Node;
  clock!: TripClock;

  protected override onLoad(): void {
    this.btn.setOnClick(this.press, this);
  }

  override UpdateItem(row: RobRow, index = 0): void {
    super.UpdateItem(row, index);
    const { trip } = row;
    const { actorBase, attack, type } = trip;
    const head = actorBase?.icon?.icon ?? 0;
    if (head > 0) this.head.setSpriteFrame(`${Bundles.HEAD}head_zjm_${StringUtils.getIdStr(head)}`);
    this.nameLab.string = actorBase?.name ?? '';
    showPower(this.powerLab, attack);
    // Both pictures come from one type: type 0 takes box 001 and icon 004, type 2 takes 003 and
    // 006.
    this.kindBg.setSpriteFrame(PET, `box_cw_tx_00${type + 1}`);
    this.kindIcon.setSpriteFrame(PET, `icon_cw_tx_00${type + 4}`);
    this.kindLab.string = expeditionName(type);
    // The awards depend on the type of trip alone and come from the configuration, not from the
    // trip itself.
    fillCells(this.awards, itemsOf(CFG_PetAdventrueMap.getOrNull(type)?.rob_awards ?? []));
    this.btnLab.string = isMine(trip) ? '领取' : '掠夺';
    const aid = actorBase?.aid ?? 0;
    // A trip of somebody else has no end yet and passes 0. For a raid the callback brings the
    // button back and asks the server for its new state, using the grid and aid kept from this
    // call.
    this.showTime(isMine(trip) ? trip.time : 0, () => {
      this.running.active = false;
      this.btn.node.active = true;
      PetAdventrue103.sendPetAdvenRobUpdate(trip.grid, aid);
    });
  }

  private showTime(end: number, onEnd: () => void): void {
    this.clock.run(end, CFG_PetAdventrueBase.getOrign()?.rob_time ?? 0, onEnd);
    // The clock has to be run first, because its node then tells whether there is time left to
    // show.
    this.running.active = this.clock.node.active;
    this.btn.node.active = !this.running.active;
  }

  private press(): void {
    const { trip, tab } = this.mData!;
    const aid = trip.actorBase?.aid ?? 0;
    // Collecting comes before the check of the limit, so a player with no attempts left can still
    // take his awards.
    if (isMine(trip)) return PetAdventrue103.sendPetAdvenRobAward(trip.grid, aid);
    // A missing configuration gives 0, which refuses every robbery.
    const most = CFG_PetAdventrueBase.getOrign()?.max_energy ?? 0;
    if (trips.robCount >= most) return App.showTip('掠夺次数已达上限');
    // The server counts boards from 1: tab 0 is board 1.
    PetAdventrue103.sendPetAdvenRob(trip.grid, aid, tab + 1);
    // It stays where it is until the board is read anew. If somebody was faster, the server sends that board.
    this.showTime(App.TimeManager.getPassTimeBySerEnd(0) / 1000 + HOUR, () => {
      for (const board of BOARDS) PetAdventrue103.sendPetAdventrueRequest(board);
    });
  }
}
