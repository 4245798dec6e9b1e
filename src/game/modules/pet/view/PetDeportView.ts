/*
 * Asks the player whether to drive a robber away, in two cases told apart by isSelf. For his own
 * trip the robber is looked up by grid in the trip data, and the guild can be called. For somebody
 * else's trip the view data carry what is shown. Both cases fill the robber and end in describe,
 * and sending a request closes the window a moment later.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { TimerUtil } from '../../../utils/TimerUtil';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PlayerItem } from './PlayerItem';
import { expeditionName } from './petLooks';

/** A robber of the player's own trip, or of one whose owner has called for help. */
type Robbery =
  | { readonly grid: number; readonly isSelf: true }
  | {
      readonly grid: number;
      readonly isSelf: false;
      readonly aid: number;
      readonly attack: number;
      readonly type: number;
      /** The owner, then the robber. */
      readonly playerName1: string;
      readonly playerName2: string;
      /** Six numbers, joined by "/". */
      readonly playerInfo: string;
    };
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_DISMISS_VIEW]: Robbery;
  }
}

/**
 * The order is that of the six numbers in playerInfo, because start matches them by index through
 * showOther. Moving an entry would put a weapon's number on a title, for instance.
 */
const LOOKS = [
  ...[Prop.HeroId, Prop.CREATURE_WeaponId, Prop.DressUpHero, Prop.DressUpWeapon],
  ...[Prop.TitleId, Prop.DressUpHead],
];
/**
 * In seconds, counted from the moment the request is sent.
 */
const CLOSES_AFTER = 0.1;

/** Drives a robber away, or asks the guild to do it. */
export class PetDeportView extends BaseView<Robbery> {
  override showMask = true;
  override canClickBgClose = true;
  me!: PlayerItem;
  robber!: PlayerItem;
  descLab!: RichTextEx;
  helpBtn!: UIButton;
  cancelBtn!: UIButton;
  fightBtn!: UIButton;
  coolDown!: Node;
  coolDownLab!: Label;

  override addUIBindEvents(): void {
    this.helpBtn.setOnClick(this.callGuild, this);
    this.cancelBtn.setOnClick(this.close, this);
    this.fightBtn.setOnClick(this.fight, this);
  }

  protected override start(): void {
    const data = this.viewData;
    const hero = App.acModel;
    if (hero) this.me.setData(hero.name, hero.attack, hero, true);
    this.helpBtn.node.active = data.isSelf;
    this.cancelBtn.node.active = !data.isSelf;
    this.coolDown.active = false;
    // Must leave before the lookup below, which searches the player's own trips. This grid belongs
    // to another player's trip.
    if (!data.isSelf) return this.showOther(data);
    const trip = trips.getMyDataByGrid(data.grid);
    // He has just gone by himself.
    if (!trip?.aid) return this.close();
    this.robber.setData(trip.name, trip.attack, trip.acModel, false);
    this.describe(trip.name, '你的', trip.type);
  }

  private showOther({ attack, type, playerName1, playerName2, playerInfo }: Robbery & { isSelf: false }): void {
    // The robber has no model here, so one is built from the attack and the six looks that came
    // with the view data.
    const model = new ActorPropertyModel();
    model.setPropValue(Prop.CREATURE_ATTACK, attack);
    const values = playerInfo.split('/');
    // A part that is missing or not a number becomes 0: "7/x" sets the first look to 7 and the
    // other five to 0.
    LOOKS.forEach((property, i) => model.setPropValue(property, Number(values[i]) || 0));
    this.robber.setData(playerName2, attack, model, false);
    // Keeps what stands before the first backslash of the owner's name. A name without one stays
    // whole.
    this.describe(playerName2, `${playerName1.split('\\')[0]}的`, type);
  }

  private describe(robber: string, whose: string, type: number): void {
    const [who, owner] = [escape(robber), escape(whose)];
    const kind = expeditionName(type);
    this.descLab.string = markup`<outline color=#000000 width=2><color=#FB5762>【${who}】</color>正在掠夺${owner}<color=#FFDB34>【${escape(kind)}】</color>，是否 前往驱逐？</outline>`;
  }

  /**
   * Waiting time matters just for the player's own trip, where the help button is shown.
   */
  protected override update(): void {
    if (!this.viewData.isSelf) return;
    const until = ownNumber(Prop.petAdventrueHelpCD);
    // Milliseconds are rounded up to whole seconds: 1200 left shows 2, and the button stays
    // disabled until nothing is left. An end time of 0 means no wait.
    const left = until ? Math.ceil(App.TimeManager.getLeftTimeBySerEnd(until) / 1000) : 0;
    this.coolDown.active = left > 0;
    if (left > 0) this.coolDownLab.string = TimerUtil.getTimeFormat(left);
    // Written on a change alone, since update runs on every frame.
    if (this.helpBtn.disabled !== left > 0) this.helpBtn.disabled = left > 0;
  }

  private callGuild(): void {
    // Without a guild nothing is sent, and the window stays open.
    if (!App.acModel?.guildId) return App.showTip('暂未加入公会');
    PetAdventrue103.sendPetAdvenHelp(this.viewData.grid);
    this.scheduleOnce(() => this.close(), CLOSES_AFTER);
  }

  private fight(): void {
    const data = this.viewData;
    // Kept outside the view, so it can still be read after this window has closed.
    AppConfig.petExploreRobSelf = data.isSelf;
    if (data.isSelf) PetAdventrue103.sendPetAdvenRobDeport(data.grid);
    else PetAdventrue103.sendPetAdvenHelpDeport(data.grid, data.aid);
    this.scheduleOnce(() => this.close(), CLOSES_AFTER);
  }
}
