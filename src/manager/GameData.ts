import { App } from '../App';
import { guard } from '../engine/guard';
import { Store } from './settings/Store';
import { PopupManager } from './views/PopupManager';

type Step = (switchingServers: boolean) => void;
/** Nothing to forget before the feature has arrived. */
const arrives: Step = () => {};

/** All that the game knows of the logged-in player, in the order in which it's forgotten. */
const steps = {
  'AuctionMgr.firstBool': arrives,
  'App.isLoadMapFinish': () => {
    App.isLoadMapFinish = false;
  },
  'AuctionMgr.clearAuctionItems': arrives,
  'MainUIControler.isEnterGameFinish': arrives,
  'UserController.accountId': () => {
    App.UserController.accountId = 0;
  },
  'UserController.heroInfo': () => App.UserController.heroInfo.destroy(),
  'UserController.userInfoList': () => {
    App.UserController.userInfoList = [];
  },
  'UserController.bagInfo': () => App.UserController.bagInfo.destroy(),
  'PetAdventrueDataManager.clear': arrives,
  'PoolManager.destroy': arrives,
  'EntityManager.destroy': arrives,
  'ChatManager.clearChatData': arrives,
  'GuildManager.resetData': arrives,
  'FriendManager.resetData': arrives,
  'CycleActMgr.clear': arrives,
  'ArenaMgr.clearData': arrives,
  'OpenServerLaunchMgr.clearData': arrives,
  'ActorDataStrategyFactory.clear': arrives,
  'GuideMgr.forceFinish': arrives,
  'MapManager.clearOldMapInfo': arrives,
  'MapManager.deathData': arrives,
  'TimeManager.stopSecondTimer': () => App.TimeManager.stopSecondTimer(),
  'NpcManager.clear': arrives,
  'NpcManager.clearData': arrives,
  'SkillInfoManager.clear': arrives,
  'AchieveMgr.clearAllAchieve': arrives,
  'EmblemMgr.clear': arrives,
  'Store.clear': () => Store.clear(),
  'MailManager.clearAllMail': arrives,
  'PopupManager.destroy': (switchingServers: boolean) => PopupManager.instance.destroy(switchingServers),
  'GuideMgr.destroy': arrives,
  'CampaignMgr.clear': arrives,
  'BossSysMgr.clear': arrives,
  'SecretRealmAutoExecuteController.clear': arrives,
  'BoxBagMgr.clear': arrives,
  'ShopMgr.clear': arrives,
  'PetDataManager.destroy': arrives,
  'BaoshiMgr.clear': arrives,
  'BuffIconNodePoolManager.clear': arrives,
  'TeamManager.resetData': arrives,
  'SpacetimeRiftMgr.clear': arrives,
  'BoxBagMgr.clearTriggerData': arrives,
  'OpenServerBossMgr.clear': arrives,
  'GatherController.clear': arrives,
  'ActivityManager.clearActivityData': arrives,
  'TaskMgr.clear': arrives,
  'GodGearMgr.clear': arrives,
} satisfies Record<string, Step>;

export type Forgetting = { readonly [Name in keyof typeof steps]?: Step };

/** What the player offers and bids is the same on all servers. */
const KEPT_ON_SWITCH = 'AuctionMgr.clearAuctionItems';

export const GameData = {
  /** A feature takes over its steps. */
  onClear(more: Forgetting): void {
    Object.assign(steps, more);
  },

  /** Sends nothing and closes nothing. A step that fails is reported: the next player must not see what is left. */
  clear(switchingServers: boolean): void {
    for (const [name, step] of Object.entries<Step>(steps))
      if (!switchingServers || name !== KEPT_ON_SWITCH)
        guard.run(`clearGameData ${name}`, () => step(switchingServers));
  },
};
