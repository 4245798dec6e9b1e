/*
 * Runs the part of the main screen that belongs to the boss map: remaining claims, the list of
 * bosses, the help and the way out. Initialisation connects the events, and entering a scene draws
 * the first state. After that, changes on the map redraw the bosses and changes of the two
 * counters redraw the claims. Tapping a boss sends the hero riding towards him.
 */
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { HelpBtn } from '../../../component/buttons/HelpBtn';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { CELL, rideTo } from '../../../map/teleport';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { BossPos } from '../model/BossPos';
import { BossSysMgr } from '../model/BossSysMgr';
import { BOSS_NODES } from '../model/bossNodes';
import { claimsText } from '../model/claims';

/**
 * A monster without a row counts as level 0 and therefore sorts to the front.
 */
const levelOf = ({ bossId }: BossPos): number => CFG_Monster_Int.getOrNull(bossId)?.level ?? 0;

/** The main screen where the bosses of the soul cards live: how many can still be the player's own, and who is awake. */
export class CrossBossCom extends BaseCom {
  countLab!: RichTextEx;
  help!: HelpBtn;
  quitBtn!: UIButton;
  bosses!: VirtualViewList<BossPos>;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    // Adds to the shared set of nodes one more entry, which switches the friend button off.
    return [...BOSS_NODES, { nodePath: 'btnFriend', active: false }];
  }

  override initUI(): void {
    this.help.setData(Help.soulboss_desc2);
    // Leaving is a request to the server to go back to the default one; nothing is closed here.
    this.quitBtn.setOnClick(() => Misc15.sendBackToDefaultServer(), this);
    // The fourth argument is the data of the tapped item, which may be absent.
    this.bosses.itemClickEvents = [(_, __, ___, boss) => boss && this.goTo(boss)];
    this.redrawOn([GameEvent.MAP_BOSSINFO_CHANGE], this.showBosses);
    this.listenOwn([Prop.SoulCardBossLeftTimes, Prop.SoulCardBossMaxTimes], () => this.showClaims());
  }

  /**
   * The events tell of changes alone, so both parts are drawn here for the state the hero arrives
   * in.
   */
  override onEnterScene(): void {
    super.onEnterScene();
    this.showClaims();
    this.showBosses();
  }

  /** He stops before the boss. */
  private goTo({ bossPosX, bossPosY }: BossPos): void {
    const hero = MapManager.curMap?.mainPlayer;
    // Boss positions are counted in cells and multiplied by CELL for the map. The search yields a
    // spot near the boss, with the node of the hero as reference. Without a hero or a spot,
    // nothing happens.
    const place = hero && MapHelper.findNearPos({ x: bossPosX * CELL, y: bossPosY * CELL }, hero.node);
    if (place) rideTo(place, 'hunt');
  }
  private showClaims(): void {
    const { instance } = BossSysMgr;
    const text = claimsText(instance.getSoulBossBelongCount(), instance.getSoulBossMaxBelongCount());
    this.countLab.string = markup`归属次数:${text}`;
  }
  private showBosses(): void {
    const bosses = BossSysMgr.instance.filterBossPosInfos();
    this.bosses.ShowData(
      bosses.sort((a, b) => levelOf(a) - levelOf(b)),
      { of: this },
    );
  }
}
