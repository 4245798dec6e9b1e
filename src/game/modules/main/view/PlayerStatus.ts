/*
 * Shows the player's own values on the main screen: head, name, level, power, health, mana,
 * shield, experience, buffs and attack modes. A changed property arrives by its id and is looked
 * up in a table that redraws just the parts that depend on it, while updateUI redraws them all
 * from the current model. Entering a world does the latter too, then offers the attack modes of
 * that scene and sends the first of them to the server. A change of experience or level also
 * adapts the recycling settings.
 */
import { App } from '../../../../App';
import { CFG_LevelInfo, CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_AutoRecycleSetCfg } from '../../../../config/newCfg/equipment/CFG_AutoRecycleSetCfg';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import type { BallBarCom } from '../../../component/pictures/BallBarCom';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { UserController } from '../../../control/UserController';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { MapManager } from '../../../map/MapManager';
import { Pk18 } from '../../../net/protocol/Pk18';
import type { UnitBuffIconList } from '../../../unit/base/UnitBuffIconList';
import { StringUtils } from '../../../utils/StringUtils';
import { showHeroHead } from '../../commonComp/heroes/showHeroHead';
import { PK_MODES } from '../model/pkModes';
import type { TabPKCom } from './TabPKCom';

const EXP_SECONDS = 0.2;

/** On the main screen: who the player is, how he fares, and whom he attacks. */
export class PlayerStatus extends BComponent {
  heroHead!: ResSprite;
  userName!: Label;
  userLevel!: Label;
  userPower!: Label;
  userExpBar!: ProgressBar;
  userExpLabel!: Label;
  hpBall!: BallBarCom;
  mpBall!: BallBarCom;
  shieldBar!: ProgressBar;
  /** Buffs that help, and all others. */
  unitBuffIconList!: UnitBuffIconList;
  unitDeBuffIconList!: UnitBuffIconList;
  buffSv!: ScrollView;
  deBuffSv!: ScrollView;
  tabPKCom!: TabPKCom;
  /**
   * The running animation of the experience bar, kept so that the next change can stop it.
   */
  private filling: Tween<ProgressBar> | null = null;

  /**
   * Which parts to redraw for which property. An id without an entry is ignored by onChangeProp.
   */
  private readonly changes: Partial<Record<Prop, (hero: ActorPropertyModel) => void>> = {
    [Prop.CREATURE_HP]: (hero) => this.hpBall.setPro(hero.hp, hero.maxHp),
    [Prop.CREATURE_MAXHP]: (hero) => {
      this.hpBall.setPro(hero.hp, hero.maxHp);
      // The shield is drawn as a share of the maximum health, so a new maximum moves this bar as
      // well.
      this.updateShieldBar(hero);
    },
    [Prop.CREATURE_MP]: (hero) => this.mpBall.setPro(hero.mp, hero.maxMp),
    [Prop.CREATURE_MAXMP]: (hero) => this.mpBall.setPro(hero.mp, hero.maxMp),
    [Prop.ACTOR_ShieldVal]: (hero) => this.updateShieldBar(hero),
    [Prop.ACTOR_Exp]: (hero) => this.updataExpBar(hero),
    // The experience needed differs by level, so a new level alone changes the share.
    [Prop.CREATURE_LEVEL]: (hero) => this.updataExpBar(hero),
    [Prop.CREATURE_ATTACK]: (hero) => this.updatePower(hero),
    [Prop.HeroId]: () => showHeroHead(this.heroHead),
  };

  protected override onLoad(): void {
    this.listen(GameEvent.MY_ACMODEL_PROP, this.onChangeProp);
    this.listen(GameEvent.MainUI_Update, this.updateUI);
    this.listen(GameEvent.CREATE_ROLE_SUCCESS, this.updateUI);
    this.listen(GameEvent.CHANGE_NAME_SUCCESS, this.updateName);
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, this.updateBuffIcon);
    this.listen(GameEvent.ENTER_WORLD_COMP, this.onWorld);
    this.onWorld();
  }

  private onChangeProp(id: Prop): void {
    // Properties may be told of before there is a model; then nothing is drawn.
    const hero = App.acModel;
    if (hero) this.changes[id]?.(hero);
  }
  private updateUI(): void {
    const hero = App.acModel;
    if (!hero) return;
    // Three entries are enough: the first also draws health and shield, and the last also writes
    // the level.
    for (const id of [Prop.CREATURE_MAXHP, Prop.CREATURE_MP, Prop.ACTOR_Exp]) this.changes[id]!(hero);
    this.updateName();
    this.updatePower(hero);
    showHeroHead(this.heroHead);
    this.updateBuffIcon(UserController.getInstance().heroInfo.mainHeroHandle);
  }
  private updateName(): void {
    this.userName.string = UserController.getInstance().userInfo.name;
  }
  private updatePower(hero: ActorPropertyModel): void {
    // The number shown as power is the attack property, so its entry in the table leads here.
    this.userPower.string = StringUtils.formatCurrencyKM(hero.getPropValueAsNumber(Prop.CREATURE_ATTACK), 1);
  }
  private updateShieldBar(hero: ActorPropertyModel): void {
    // A shield of 500 with 2000 maximum health fills a quarter. A maximum of 0 counts as no shield
    // instead of dividing by zero, and an empty bar hides its parent, frame and all.
    this.shieldBar.value = hero.maxHp ? hero.getPropValueAsNumber(Prop.ACTOR_ShieldVal) / hero.maxHp : 0;
    this.shieldBar.node.parent!.active = this.shieldBar.value > 0;
  }

  private updataExpBar(hero: ActorPropertyModel): void {
    const row = CFG_LevelInfo.getOrNull(hero.lv);
    // Without a row for the level, the label, the bar and the recycling settings stay as they
    // were.
    if (!row) return;
    this.userLevel.string = `Lv.${hero.lv}`;
    // Rounded down to two decimals: 1 of 3 gives 3333 after the floor, so 33.33%. The label may
    // pass 100%, at 6000 of 5000 it reads 120%, while the bar below stops at full.
    this.userExpLabel.string = `${Math.floor((hero.exp * 10_000) / row.exp) / 100}%`;
    // Two tweens on the same bar would pull its value to different ends.
    this.filling?.stop();
    const share = Math.min(1, hero.exp / row.exp);
    this.filling = tween(this.userExpBar).to(EXP_SECONDS, { value: share }, 'quadOut').start();
    // This runs on each change of experience too, not just of level, so the function compares
    // before it writes.
    updateRecycleLvSet(hero.lv);
  }

  private updateBuffIcon(handle: string): void {
    const { heroInfo } = UserController.getInstance();
    // The event carries the handle of the one whose buffs changed; those of others don't belong
    // here.
    if (handle !== heroInfo.mainHeroHandle) return;
    const buffs = heroInfo.getMainHero()?.getBuffArray() ?? [];
    const helpful = buffs.filter(({ buffCfg }) => buffCfg?.isHealBuff);
    // A buff without a configuration lands here too, since only a known healing one counts as
    // helpful.
    const harmful = buffs.filter(({ buffCfg }) => !buffCfg?.isHealBuff);
    this.buffSv.node.active = helpful.length > 0;
    this.deBuffSv.node.active = harmful.length > 0;
    this.unitBuffIconList.updateBuffList(helpful, true, handle);
    this.unitDeBuffIconList.updateBuffList(harmful, true, handle);
  }

  /** Each scene says whom one may attack there, and begins with the first mode. */
  private onWorld(): void {
    this.updateUI();
    const modes = CFG_Scene.getOrNull(MapManager.curMapId)?.pk_select;
    // A scene that is unknown or lists no modes hides the whole choice.
    this.tabPKCom.node.active = !!modes?.length;
    if (!modes?.length || !App.acModel) return;
    this.tabPKCom.setTabList(
      modes.map((mode) => PK_MODES[mode]!),
      0,
      true,
    );
    // The tab list was opened at index 0, so the server is told the same mode that is shown as
    // chosen.
    Pk18.sendSetPkMode(modes[0]!, true);
  }
}

/** What the player recycles grows with him, if he likes. */
function updateRecycleLvSet(level: number): void {
  const { userInfo } = UserController.getInstance();
  // With the automatic choice off, the player's own settings aren't touched.
  const preset = userInfo.bagRecyAutoAdjust ? CFG_AutoRecycleSetCfg.getInfoByLevel(level) : null;
  if (!preset) return;
  // Each of them sends all settings.
  if (userInfo.bagRecyLevelChoice !== preset.level) userInfo.bagRecyLevelChoice = preset.level;
  if (userInfo.bagRecyQualityChoice !== preset.quality) userInfo.bagRecyQualityChoice = preset.quality;
}
