import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { Store } from '../../../../manager/settings/Store';
import { PopupManager } from '../../../../manager/views/PopupManager';
import { neighbours } from '../../../neighbours';
import { Arena101 } from '../../../net/protocol/Arena101';
import { Bag10 } from '../../../net/protocol/Bag10';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Spark104 } from '../../../net/protocol/Spark104';
import { GuildManager } from '../../guild/model/GuildManager';

const Bag = gameProto.enum_def.BagType;
const BAGS = [Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_Other, Bag.enBag_SoulCard];
const SURVEYS = 2;

/** What the features want to know as soon as the player is in the game. */
export function sendFirstRequests(isFirstEnter: boolean): void {
  PopupManager.instance.init();
  GuildManager.instance.ensureApplyGuildListFetched();
  Arena101.requestArenaInfo();
  Arena101.requestArenaSelectList();
  requestBags();
  neighbours.AuctionMgr.initAuctionMyConcernData();
  neighbours.AuctionMgr.initDefaultSetting();
  if (isFirstEnter) noticeAuctions();
  PetAdventrue103.sendPetAdventrueData();
  Spark104.requestData();
}

/** Also after a reconnect: what the server told while the line was dead is lost. */
export function requestBags(): void {
  for (const bag of BAGS) Bag10.sendGetBagList(bag);
}

/** Of what is on offer, the first thing that may interest the player is announced. What was sold meanwhile isn't. */
function noticeAuctions(): void {
  const { AuctionMgr, AuctionPopupCom } = neighbours;
  const items = AuctionMgr.getAllAuctionItems();
  const isHeld = ({ itemBase }: (typeof items)[number]): boolean =>
    itemBase.status === gameProto.AuctionState.Acution_Holding;
  for (const item of items) if (!isHeld(item)) AuctionPopupCom.classifiedItems.delete(item.series);
  const [notice] = items.length ? AuctionMgr.classifyAuctionItems(items.filter(isHeld)) : [];
  if (notice) AuctionPopupCom.classifiedItems.set(notice.item.series, notice);
}

/** Shows what came while the game was still loading. */
export function releaseHeld(): void {
  const { BoxBagMgr, ShopMgr } = neighbours;
  const { hangData } = BoxBagMgr;
  BoxBagMgr.hangData = null;
  if (hangData) App.ViewManager.show(ViewId.SECRET_ATTACH_REWARD_VIEW, { items: hangData.items, time: hangData.time });
  const answered = ShopMgr.questionData;
  if (!answered) return;
  for (let survey = 0; survey < SURVEYS; survey++)
    if (answered > 0 && (answered >> survey) & 1) Store.setItemServer(Store.QUESTIONNAIRE + survey, 1);
  App.EventManager.emitEvent(GameEvent.QUESTIONNAIRE_REFRESH);
}
