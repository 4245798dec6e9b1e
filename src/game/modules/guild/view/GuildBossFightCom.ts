/*
 * Runs the main screen during a guild boss fight: rule text, the boss's fear entry, damage, time
 * left and a bar that moves from box to box. The fight's state stays in the guild data and is read
 * afresh on use; only the boss unit and the number of boxes thrown are remembered here. The boss
 * is found either by a search when the scene info is shown or by the event for an added unit, and
 * both ways end in the same handler. Later damage events move the bar and throw the newly earned
 * boxes.
 */
import { App } from '../../../../App';
import { CFG_GuildBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuildBossBoxCfg, CFG_GuildBossMonsterCfg } from '../../../../config/newCfg/guild/guildBoss';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { Sprite } from '../../../../engine/components/Sprite';
import { Node } from '../../../../engine/node/Node';
import { fromWorld, seenPlace, toWorld } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { framework } from '../../../../framework/Framework';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { MapManager } from '../../../map/MapManager';
import { Guild11 } from '../../../net/protocol/Guild11';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { LastSeconds } from '../../commonComp/fights/LastSeconds';
import { ask } from '../../msgBox/model/ask';
import { GuildManager } from '../model/GuildManager';
import type { Segment, TargetBoxHpBar } from './TargetBoxHpBar';

const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'radarMapCom', active: false },
  { nodePath: 'darkBg', active: true },
];
/** Boxes jump out so far, lie there so long, and then fly to the chest one after another. */
const [SCATTER, LIES_MS, BETWEEN] = [200, 2000, 0.06];
const BOX = 64;

/** What a fight with the boss has come to, by its damage. */
export function segmentOf(damage: number): Segment {
  // Turns total damage into progress inside one box. If box 3 begins at 1000 and box 4 at 1500,
  // damage 1200 gives box 3, damage 200, size 500. After the last box there is no next row, so
  // size becomes 0; a box id without a row counts as beginning at 0.
  const box = CFG_GuildBossBoxCfg.getBloodIdByDamage(damage);
  const before = CFG_GuildBossBoxCfg.getByKeys(box)?.blood ?? 0;
  const next = CFG_GuildBossBoxCfg.getByKeys(box + 1)?.blood ?? before;
  return { box, damage: damage - before, size: next - before };
}

/** The main screen while the player fights the guild's boss, against the clock. */
export class GuildBossFightCom extends BaseCom {
  bar!: TargetBoxHpBar;
  /** At the top, and beside the text. */
  fearIcons: Sprite[] = [];
  fearLab!: Label;
  damageLab!: Label;
  ruleLab!: Label;
  time!: CustomTimeLab;
  clock!: Node;
  last!: LastSeconds;
  quitBtn!: UIButton;
  private boss: Unit | null = null;
  /**
   * Only counts up, so an event that repeats the same number of boxes throws nothing.
   */
  private thrown = 0;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.bar.node.active = this.clock.active = false;
    this.listen(GameEvent.GUILD_BOSS_FUBEN_STATUS_CHANGE, this.showSceneInfo);
    this.listen(GameEvent.GUILD_BOSS_FUBEN_DAMAGE_CHANGE, this.updateChangeDamage);
    this.listen(GameEvent.ADD_UNIT, this.onAddUnit);
    this.quitBtn.setOnClick(this.askToQuit, this);
  }

  override onLeaveScene(): void {
    super.onLeaveScene();
    // Boxes lying on the ground wait on timers registered under this component. Clearing them
    // keeps the flight from starting after the scene has been left.
    framework.timer.clearAll(this);
    this.removeAllListener();
    // He may have been sent away meanwhile.
    if (App.acModel?.guildId) App.ViewManager.show(ViewId.GUILD_BOSS_VIEW);
  }

  private get fight() {
    return GuildManager.instance.guildData.bossFubenInfo;
  }

  override showSceneInfo(): void {
    const rules = CFG_GuildBossBase.getOrign();
    const row = this.fight && CFG_GuildBossMonsterCfg.getBossCfgById(this.fight.bossIdx);
    // Set before the guard, so the rule text appears even while there is no fight or no row for
    // its boss.
    this.ruleLab.string = rules?.rule_desc ?? '';
    if (!rules || !row) return;
    const [fear] = row.desc_obj;
    if (fear) for (const icon of this.fearIcons) icon.picture = `${Bundles.KIT}/${fear.icon}`;
    this.fearLab.string = fear?.desc ?? '';
    this.showDamage();
    const seconds = this.secondsLeft();
    this.time.countLeft(seconds * 1000, this.clock);
    // The boss may have joined the map before this event came, and then no further ADD_UNIT would
    // announce it.
    const boss = MapManager.curMap?.monsterList.find(({ data }) => data.id === row.monsterId);
    if (boss) this.onAddUnit(boss);
  }
  private showDamage(): void {
    this.damageLab.string = StringUtils.formatCurrencyKM(this.fight?.damage ?? 0, 2);
  }
  /**
   * Start time, length and server time are all in seconds: 1000 + 180 - 1100.5 leaves 79 after
   * rounding down. Without a fight or a configured length the result is 0.
   */
  private secondsLeft(): number {
    const length = CFG_GuildBossBase.getOrign()?.fuben_time;
    return this.fight && length ? Math.floor(this.fight.fbCreateTime + length - App.TimeManager.serverTime) : 0;
  }

  private onAddUnit(unit: Unit): void {
    const { data } = unit;
    // ADD_UNIT tells of other units too, so only a living boss monster gets through. The
    // instanceof test is also what lets isBoss be read.
    if (unit.isDie() || data.unitType !== UnitType.Monster || !(data instanceof VoMonster && data.isBoss)) return;
    this.boss = unit;
    const damage = this.fight?.damage ?? 0;
    this.bar.initBarInfo(unit, segmentOf(damage));
    this.bar.showValue(damage);
  }

  /**
   * Both arguments are totals, not increases. The label is drawn from the guild data instead of
   * the argument, so that data must be up to date before the event is sent.
   */
  private updateChangeDamage(damage: number, boxes: number): void {
    this.showDamage();
    this.bar.onChangeHpHandler(segmentOf(damage));
    this.bar.showValue(damage);
    // Returning before the loop leaves the count untouched, so boxes earned while there is no
    // valid boss can still be thrown at a later event.
    if (!this.boss?.isValidUnit()) return;
    // With 3 thrown and 5 earned, two boxes follow with delays 0 and 0.06. The cap keeps the
    // number within the configured blood points.
    const most = Math.min(boxes, CFG_GuildBossBoxCfg.getBossBloodPointNum());
    for (let i = 0; this.thrown < most; i++) {
      this.thrown++;
      this.throwBox(this.boss, i * BETWEEN);
    }
  }

  /** It jumps out of the boss, lies there for a moment, and flies into the chest. */
  private throwBox({ node }: Unit, delay: number): void {
    const box = new Node('box');
    const sprite = box.addComponent(Sprite);
    sprite.size = 'custom';
    sprite.picture = `${Bundles.KIT}/box-ready`;
    box.setSize(BOX, BOX);
    box.setPosition(node.x, node.y + 50);
    // A sibling of the boss at first, so it lies on the same ground and shares his coordinates.
    node.parent!.addChild(box);
    const aside = (): number => (Math.random() * 2 - 1) * SCATTER;
    tween(box)
      .to(0.2, { x: node.x + aside(), y: node.y + aside() }, 'quadOut')
      .start();
    const fly = (): void => {
      // Box and bar may each be gone by the time the timer fires.
      if (!box.isValid || !this.bar.isValid) return;
      // Both places are worked out while the box still hangs in its old parent. Once it has been
      // moved under this node, the seen place must be set again, or the box would jump.
      const place = fromWorld(this.node, seenPlace(box, { x: 0, y: 0 }));
      const end = fromWorld(this.node, toWorld(this.bar.boxBtn, { x: 0, y: 0 }));
      box.detach();
      this.node.addChild(box);
      box.setPosition(place.x, place.y);
      tween(box)
        .delay(delay)
        .to(0.3, end, 'quadInOut')
        .call(() => {
          this.bar.playBoxAni();
          box.destroy();
        })
        .start();
    };
    // Boxes of one event all wake at the same moment; the delay inside the tween is what sends
    // them off one by one.
    framework.timer.once(LIES_MS, this, fly);
  }

  override onUpdate(): void {
    if (this.fight) this.last.show(this.secondsLeft());
  }

  private async askToQuit(): Promise<void> {
    if (await ask({ text: App.getLanCustom('exit_guild_boss_fuben') })) Guild11.sendGuildBossSettle();
  }
}
