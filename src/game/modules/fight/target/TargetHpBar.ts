/*
 * Shows a monster's health as bars stacked behind each other, which empty with a delay after a
 * blow. open finds the unit in the view data and closes the window if it's no monster or the
 * player has locked another; otherwise follow stores unit and record, listens to their events and
 * draws the first state. A change of health sets shownHp or speed, update lowers shownHp until it
 * meets the real value, and showBars turns it into a count, a fill and pictures.
 */
import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { windowSize } from '../../../../engine/node/windowSize';
import { escape, markup } from '../../../../engine/parts/markup';
import { tween } from '../../../../engine/tween/Tween';
import { Logger } from '../../../../framework/log/Logger';
import { BaseView } from '../../../component/base/BaseView';
import { StandsOnTop, TopPlace, TopPlaces } from '../../../component/base/TopPlaces';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import type { UnitBuffIconList } from '../../../unit/base/UnitBuffIconList';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { LockTargetController } from '../auto/LockTargetController';
import { barsOf } from './bossBars';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TARGET_HP_BAR]: { readonly target: Node };
  }
}

/** Bars a second, and the longest time in seconds that a blow may take to be seen. */
const SPEED = 1.2;
const LONGEST = 2;
const TRAIL_SECONDS = 0.2;
/** So many colours take turns. */
const COLORS = 10;

const picture = (number: number): string => `${Bundles.TARGETBAR}bar_zdjc_${StringUtils.getIdStr(number)}`;

/** The health of the boss at whom the player aims, with all that lies on him. */
export class TargetHpBar extends BaseView<{ readonly target: Node }> {
  lblNameRich!: RichTextEx;
  hpBar!: ProgressBar;
  /** Bright, behind it: what the last blow has taken. */
  hpBarSlow!: ProgressBar;
  barPicture!: ResSprite;
  /** The next one, seen where the first is empty. */
  barBg2!: ResSprite;
  lblLevel!: Label;
  lblHpCount!: Label;
  buffIconList!: UnitBuffIconList;
  debuffIconList!: UnitBuffIconList;

  protected boss!: Unit;
  private record!: VoMonster;
  private maxHp = 0;
  /** What the bars say: it runs after the truth. */
  private shownHp = 0;
  /**
   * Health a second by which the shown value falls. At 0 update has nothing to do.
   */
  private speed = 0;
  /**
   * No real count is -1, so the first showBars sets the text and pictures whatever is left.
   */
  private bars = -1;

  protected override start(): void {
    this.open();
  }
  /** As a window. */
  protected open(): void {
    const boss = this.viewData.target?.components.find(isUnit);
    if (!boss || !(boss.data instanceof VoMonster)) return App.ViewManager.close(this);
    const aimedAt = LockTargetController.instance.getLockTargetHandlerId();
    if (aimedAt && aimedAt !== boss.data.handler) return App.ViewManager.close(this); // meanwhile he fights somebody else
    this.place();
    this.follow(boss, boss.data);
  }

  /** Only in the world there are activities beside it. Some runs have a place for it. */
  private place(): void {
    const { sceneType = MAIN_TYPE.default } = MapManager.curMap ?? {};
    if (sceneType === MAIN_TYPE.default) return;
    const panel = TopPlaces.instance.boxAt(TopPlace.UntilTarget);
    // The panel's y counts from below, the margin from above: in a window 720 high, a panel at 600
    // with a height of 40 gives 80. Without a panel no top is passed on.
    const top = panel && { top: windowSize.height - panel.y - panel.height };
    this.getComponent(StandsOnTop)!.moveHome({ centerX: 0, ...top });
  }

  protected follow(boss: Unit, record: VoMonster): void {
    this.boss = boss;
    // The listeners compare handles with this record, so it's set before they are registered.
    this.record = record;
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), (handle) => this.isHis(handle) && this.onHp());
    this.listen(GameEvent.ENTITY_VEST_CHANGE, (handle) => this.isHis(handle) && this.updateName());
    this.listen(GameEvent.ENTITY_DISAPPEAR, (handle) => this.isHis(handle) && this.leave());
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, (handle) => this.isHis(handle) && this.updateBuffs());
    this.listen(GameEvent.UNIT_DIE, (unit) => (unit === boss || unit.isMainPlayer()) && this.leave());
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, this.leave);
    if (!this.record.cfgMonster) return Logger.error('找不到怪物配置', this.record.id);
    // Has to come before showBars, which turns this picture off when no bar is left behind the
    // first.
    this.barBg2.node.active = true;
    this.maxHp = boss.getHpMax();
    this.shownHp = boss.getHp();
    this.lblLevel.string = String(this.record.cfgMonster.level);
    this.updateName();
    this.showBars();
    // Both start level, so nothing looks freshly lost when the window opens.
    this.hpBarSlow.value = this.hpBar.value;
    this.updateBuffs();
  }

  private isHis(handle: string): boolean {
    return handle === this.record.handler;
  }
  protected leave(): void {
    App.ViewManager.close(this);
  }
  /** The list of his buffs goes with him. */
  protected override onDisable(): void {
    // There is no record if open has closed the window before follow. The handles are compared so
    // that a list opened for another unit stays.
    if (this.record && App.ViewManager.hasView(ViewId.BUFF_LIST_VIEW)?.getViewParams?.() === this.record.handler)
      App.ViewManager.closeByUri(ViewId.BUFF_LIST_VIEW);
  }

  // Health

  private get barCount(): number | undefined {
    // A 0 in the table counts as no number too, and undefined lets barsOf take its default.
    return this.record.cfgMonster?.hpPoints || undefined;
  }
  private onHp(): void {
    const hp = this.boss.getHp();
    // Healing up to the shown value or beyond is shown at once. If he heals to less than that, the
    // bars keep falling, at a new speed.
    if (hp >= this.shownHp) {
      this.shownHp = hp;
      this.speed = 0;
      this.showBars();
      this.hpBarSlow.value = this.hpBar.value;
      return;
    }
    // This 20 has to match the default of barsOf, or the speed no longer fits the bars that are
    // drawn.
    const hpOfBar = this.maxHp / (this.barCount ?? 20);
    // With 12,000 health in 20 bars a bar holds 600, so the slowest fall is 720 a second. A blow
    // of 3000 falls at 1500 a second and takes the full two seconds.
    this.speed = Math.max(SPEED * hpOfBar, (this.shownHp - hp) / LONGEST);
  }

  protected override update(dt: number): void {
    if (!this.speed) return;
    if (!this.boss.isValidUnit()) return this.leave();
    const hp = this.boss.getHp();
    // Stops at the real health, however long the frame was.
    this.shownHp = Math.max(hp, this.shownHp - this.speed * dt);
    const before = this.bars;
    this.showBars();
    // The bar that has come to the front was full until now, so its trail starts full instead of
    // where the last one ended.
    if (this.bars !== before) this.hpBarSlow.value = 1;
    if (this.shownHp <= 0) return this.leave();
    if (this.shownHp > hp) return;
    // Set to 0 before the trail follows, so that its tween starts once and not in every frame.
    this.speed = 0;
    tween(this.hpBarSlow).to(TRAIL_SECONDS, { value: this.hpBar.value }).start();
  }

  private showBars(): void {
    // With 7300 of 12,000 health and 20 bars, 12.17 bars remain: x12, and the first is about 0.17
    // full.
    const [left, fill] = barsOf(this.shownHp, this.maxHp, this.barCount);
    this.hpBar.value = fill;
    // The fill changes within a bar, but text and pictures only with the count, so they are left
    // alone until then.
    if (left === this.bars) return;
    this.bars = left;
    this.lblHpCount.string = `x${left}`;
    // The front takes the colour that was behind it: at 11 left it's 2 before 1, at 10 left 1
    // before 10.
    this.barPicture.setSpriteFrame(picture((left % COLORS) + 1));
    if (left) this.barBg2.setSpriteFrame(picture(left % COLORS || COLORS));
    else this.barBg2.node.active = false; // for good, also if he heals
  }

  // What else is told of him

  private updateName(): void {
    const { cfgMonster, vestActorName } = this.record;
    if (!cfgMonster) return;
    // The player's name is escaped, so that signs in it aren't read as markup.
    const owner = vestActorName ? markup`(归属:${HtmlUtils.makeGreenHtml(escape(vestActorName))})` : markup``;
    this.lblNameRich.setImageString(markup`${cfgMonster.level}级 ${cfgMonster.name}${owner}`);
  }
  private updateBuffs(): void {
    const buffs = this.record.getBuffArray();
    const { handler } = this.record;
    this.buffIconList.updateBuffList(
      buffs.filter(({ buffCfg }) => buffCfg?.isHealBuff),
      true,
      handler,
    );
    // A buff without a row in the tables lands here, since it has no isHealBuff.
    this.debuffIconList.updateBuffList(
      buffs.filter(({ buffCfg }) => !buffCfg?.isHealBuff),
      true,
      handler,
    );
  }
}
