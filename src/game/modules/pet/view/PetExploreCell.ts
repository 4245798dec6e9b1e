/*
 * Draws one place for a trip: locked, idle, under way, robbed, or ended. UpdateItem works the
 * state out anew from the queue row and the trip stored under its grid, then passes it on to the
 * show methods. The walking pets and the passing land outlast a redraw and are replaced when they
 * differ. When the clock runs out, onEnd changes the look at once and asks the server about the
 * trip a second later.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import {
  CFG_PetAdventrueMap,
  type CFG_PetAdventrueQueue,
  CFG_PetConfig,
} from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CarouselView } from '../../../component/lists/CarouselView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { type PetAdventrueData, petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PetPlayerItem } from './PetPlayerItem';
import { EXPEDITION_WAYS, expeditionName, PET } from './petLooks';
import type { TripClock } from './TripClock';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_EXPLORE_VIEW]: { readonly grid: number };
    [ViewId.PET_ACCELERATE_VIEW]: { readonly grid: number };
  }
}

const { emAC_AponsorAct } = gameProto.enum_def.ActorCondition;
const PET_SIZE = 0.5;
/** From one to the next. */
const STEP_SECONDS = 0.1;
/** Pixels between pets. They make room for whoever robs them. */
const GAP = 88;
const CLOSE = 56;
const ASIDE = -90;
const GROUNDS = { away: 'bg_cw_tx_001', ended: 'bg_cw_tx_002', robbed: 'bg_cw_tx_003', none: 'bg_cw_tx_004' } as const;
const LOCKED = 0x6f6f6f;
/** By the kind of the trip. */
const CHESTS = ['bg_wqcj_bxg_003', 'bg_wqcj_bxg_004', 'bg_wqcj_bxg_006'] as const;
const MAPS = [Prop.IntermeTreaMap, Prop.AdvancedTreaMap, Prop.PrimaryTreaMap];

/** A trip, and the land through which it leads. */
export class PetExploreCell extends ItemBase<CFG_PetAdventrueQueue> {
  /** Tells how the trip stands. */
  ground!: ResSprite;
  /** Lands by the kind of the trip. */
  lands: Node[] = [];
  scenery!: Node;
  /** The land passes by while they walk. */
  way!: CarouselView;
  pets!: Node;
  walkers: MonsterCom[] = [];
  kind!: Node;
  kindBg!: ResSprite;
  kindIcon!: ResSprite;
  kindLab!: Label;
  /** After a robbery nobody else can rob it. It may have cost a part of the reward. */
  safe!: Node;
  loss!: Node;
  robber!: PetPlayerItem;
  clock!: TripClock;
  speedBtn!: UIButton;
  /** They are back, and the reward waits. */
  home!: Node;
  chest!: ResSprite;
  awardBtn!: UIButton;
  idle!: Node;
  startBtn!: UIButton;
  plusBtn!: UIButton;
  lock!: Node;
  lockLab!: RichTextEx;
  lockBtn!: UIButton;
  redPoint!: Node;
  /**
   * The row's id less one. Trips are looked up and requests are sent by it.
   */
  private grid = 0;
  /** Who walks there. */
  private party = '';

  protected override onLoad(): void {
    for (const button of [this.startBtn, this.plusBtn]) button.setOnClick(this.onAddClick, this);
    this.awardBtn.setOnClick(this.awardClick, this);
    this.lockBtn.setOnClick(this.onUnlockClick, this);
    this.speedBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_ACCELERATE_VIEW, { grid: this.grid }), this);
    this.listenOwn(MAPS, this.onRedPointUpdate);
    this.listen(GameEvent.PET_ADVENTURE_RED_POINT_REFRESH, this.onRedPointUpdate);
    this.listen(GameEvent.CREATE_ROLE_SUCCESS, this.onRedPointUpdate);
    this.listen(GameEvent.PET_RELEASE, this.onRedPointUpdate);
    this.listen(GameEvent.PET_PAGERED_UPDATE, this.onRedPointUpdate);
  }

  override UpdateItem(row: CFG_PetAdventrueQueue, index = 0): void {
    super.UpdateItem(row, index);
    // Taken from the id and not from the index, since rows may be shown in another order: id 3 is
    // grid 2 wherever it stands.
    this.grid = row.id - 1;
    const trip = trips.getMyDataByGrid(this.grid);
    const isOpen = !row.cond?.length || ConditionStd.checkAllMet(row.cond);
    // A trip whose time has run out is still there but no longer away. That pair of facts is what
    // makes it ended below.
    const isAway = !!trip && App.TimeManager.getLeftTimeBySerEnd(trip.time) > 0;
    const isRobbed = isAway && trip.aid !== 0 && trip.rob_time !== 0;
    // Robbed is asked first, because a robbed trip is also away and would otherwise get the plain
    // ground.
    const ground = isRobbed ? GROUNDS.robbed : isAway ? GROUNDS.away : trip ? GROUNDS.ended : GROUNDS.none;

    this.lock.active = !isOpen;
    if (!isOpen) this.lockLab.string = ConditionStd.getName(row.cond);
    this.idle.active = isOpen && !trip;
    this.ground.setSpriteFrame(PET, ground);
    this.ground.node.color = isOpen ? ColorUtils.WHITE : LOCKED;
    // An empty place has no type, so its position picks the land: index 0 shows the land of type
    // 1.
    this.showLand(trip?.type ?? index + 1, isOpen, isAway);
    this.showKind(trip);
    this.showReward(trip);
    this.robber.node.active = isRobbed;
    if (isRobbed) this.robber.setData(trip);
    // A trip that isn't away passes an empty list, which hides the pets and clears the walkers of
    // the last party.
    this.showPets(isAway ? trip.use_pet_info : [], isRobbed);
    this.speedBtn.node.active = isAway;
    // Its bar counts from the kind's whole time: good pets begin with a part of the way behind them.
    if (isAway) this.clock.run(trip.time, CFG_PetAdventrueMap.getOrNull(trip.type)?.time ?? 0, () => this.onEnd());
    else this.clock.stop();
    this.onRedPointUpdate();
  }

  private showLand(type: number, isOpen: boolean, isAway: boolean): void {
    // Types count from 1 and wrap round: with three lands, type 3 gives place 2 and type 4 gives
    // place 0 again. The same place picks the pictures of the way, so EXPEDITION_WAYS needs an
    // entry for each land.
    const place = (type - 1) % this.lands.length;
    this.lands.forEach((land, i) => {
      land.active = i === place;
    });
    CommonUtils.setNodeSpriteGray(this.scenery, !isOpen);
    this.showWay(isAway ? EXPEDITION_WAYS[place]! : null);
  }

  /** News of other trips don't set this one back. */
  private showWay(pictures: readonly string[] | null): void {
    if (!pictures) this.way.stop();
    else if (!pictures.includes(this.way.sprites[0]!.getUrl())) this.way.initStart(pictures);
  }

  private showKind(trip: PetAdventrueData | null): void {
    this.kind.active = !!trip;
    const isSafe = trip?.state === 1 && !trip.rob_time;
    this.safe.active = isSafe;
    // The loss is shown just together with the safe mark, never by itself.
    this.loss.active = isSafe && trip.lost === 1;
    if (!trip) return;
    // The number is put after fixed zeros, which suits one digit: type 1 gives 007 for the ground
    // and 005 for the icon.
    this.kindBg.setSpriteFrame(PET, `bg_cw_tx_00${trip.type + 6}`);
    this.kindIcon.setSpriteFrame(PET, `icon_cw_tx_00${trip.type + 4}`);
    this.kindLab.string = expeditionName(trip.type);
  }

  private showReward(trip: PetAdventrueData | null): void {
    // The empty list of pets tells that they are back, not the clock. Between the end of the clock
    // and the server's news, the chest therefore stays hidden.
    this.home.active = !!trip && !trip.use_pet_info.length;
    // A type beyond the list falls back to the last picture.
    if (trip) this.chest.setSpriteFrame(`${Bundles.WEAPONDRAWBG}weaponDraw`, CHESTS[trip.type - 1] ?? CHESTS[2]);
  }

  private showPets(pets: PetAdventrueData['use_pet_info'], isRobbed: boolean): void {
    this.pets.active = pets.length > 0;
    this.pets.x = isRobbed ? ASIDE : 0;
    this.walkers.forEach((walker, i) => {
      // The middle walker stands at 0. Three of them stand at -88, 0 and 88, or at -56, 0 and 56
      // when robbed, with the whole group moved 90 to the left.
      walker.node.x = (i - 1) * (isRobbed ? CLOSE : GAP);
    });
    // Ids such as "12,7,30" tell whether the same pets still walk. Places are set before this
    // test, so a robbery moves them without loading them again.
    const party = pets.map(({ id }) => id).join();
    if (party === this.party) return;
    this.party = party;
    this.walkers.forEach((walker, i) => {
      walker.clear();
      const kind = CFG_PetConfig.getOrNull(pets[i]?.id ?? 0);
      // Runs after a delay, in which another party may have come. Comparing the party again keeps
      // a late call from loading a pet that no longer walks here.
      const appear = (): unknown =>
        party === this.party && walker.loadMonster(kind!.battle_id, [0, 0, PET_SIZE], UnitAnim.walk);
      // The first appears at 0, the second after 0.1 and the third after 0.2 seconds.
      if (kind) this.scheduleOnce(appear, i * STEP_SECONDS);
    });
  }

  /**
   * Changes the look from the clock alone, as the stored trip has not been renewed yet. The news
   * that the request brings redraws the rest.
   */
  private onEnd(): void {
    this.pets.active = this.speedBtn.node.active = false;
    this.ground.setSpriteFrame(PET, GROUNDS.ended);
    this.showWay(null);
    this.scheduleOnce(() => PetAdventrue103.sendPetAdventrueUpdate(this.grid), 1);
  }

  onAddClick(): void {
    App.ViewManager.show(ViewId.PET_EXPLORE_VIEW, { grid: this.grid });
  }
  awardClick(): void {
    PetAdventrue103.sendPetAdventrueAward(this.grid);
  }
  onUnlockClick(): void {
    const cond = this.mData?.cond;
    if (!cond?.length || ConditionStd.checkAllMet(cond)) return;
    // The first condition decides what a click does. A sponsor condition leads to the sponsor view
    // and closes the pet window, and any other one is just named in a tip.
    if (cond[0]!.type !== emAC_AponsorAct) return App.showTip(markup`${ConditionStd.getName(cond)}解锁`);
    App.ViewManager.showByLink(ViewId.SPONSOR_VIEW, []);
    App.ViewManager.closeByUri(ViewId.PET_VIEW);
  }
  onRedPointUpdate(): void {
    this.redPoint.active = trips.getAdventrueRedPoint(this.grid);
  }
}
