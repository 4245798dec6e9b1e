import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuildBossBoxCfg } from '../../../../config/newCfg/guild/guildBoss';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { Logger } from '../../../../framework/log/Logger';
import { BComponent } from '../../../component/base/BComponent';
import { BEAT, blow, land } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { Unit } from '../../../unit/base/Unit';
import type { UnitBuffIconList } from '../../../unit/base/UnitBuffIconList';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

/** How far a fight has come: the boxes that were won, what was done toward the next one, and what that takes. */
export interface Segment {
  readonly box: number;
  readonly damage: number;
  /** 0 after the last one. */
  readonly size: number;
}

/** Bars a second, and the longest time that a blow may take to be seen. */
const SPEED = 1.2;
const LONGEST = 2;
const TRAIL_SECONDS = 0.2;
/** So many colours take turns. */
const COLORS = 10;
const picture = (number: number): string => `${Bundles.TARGETBAR}bar_zdjc_${StringUtils.getIdStr(number)}`;

/** Fills with what the player does to the guild's boss, up to the next box. At its end stands the chest for them. */
export class TargetBoxHpBar extends BComponent {
  lblName!: Label;
  lblLevel!: Label;
  labPro!: Label;
  boxNum!: Label;
  boxBtn!: Node;
  hpBar!: ProgressBar;
  /** Runs ahead of it. */
  hpBarSlow!: ProgressBar;
  barPicture!: ResSprite;
  barBg2!: ResSprite;
  buffIconList!: UnitBuffIconList;

  private boss: Unit | null = null;
  private segment: Segment = { box: 0, damage: 0, size: 0 };
  private needCut = 0;
  private speed = SPEED;
  private landed = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, (handle) => handle === this.boss?.data.handler && this.showBuffs());
  }
  /** The list of his buffs goes with him. */
  protected override ended(): void {
    const shown = App.ViewManager.hasView(ViewId.BUFF_LIST_VIEW)?.getViewParams?.();
    if (this.boss && shown === this.boss.data.handler) App.ViewManager.closeByUri(ViewId.BUFF_LIST_VIEW);
  }

  initBarInfo(boss: Unit, segment: Segment): void {
    this.boss = boss;
    this.node.active = true;
    this.boxNum.string = 'X0';
    const record = boss.data;
    const row = record instanceof VoMonster ? record.cfgMonster : null;
    if (!row) return Logger.error('找不到怪物配置', record.id);
    const { level } = record as VoMonster;
    this.lblName.string = `${level}级 ${row.name}`;
    this.lblLevel.string = String(level);
    this.begin(segment);
    this.fill(segment.size > 0 ? segment.damage / segment.size : 1);
    this.showBuffs();
  }

  private begin(segment: Segment): void {
    this.segment = segment;
    this.needCut = 0;
    const color = segment.box % COLORS;
    this.barPicture.setSpriteFrame(picture(color + 1));
    this.barBg2.node.active = segment.box > 0;
    if (segment.box) this.barBg2.setSpriteFrame(picture(color || COLORS));
  }
  private fill(value: number): void {
    this.hpBar.value = this.hpBarSlow.value = value;
  }

  onChangeHpHandler(segment: Segment): void {
    if (segment.box !== this.segment.box) {
      this.begin(segment);
      this.fill(0);
    }
    this.segment = segment;
    if (segment.size <= 0) {
      this.needCut = 0;
      return this.fill(1);
    }
    this.needCut = Math.max(0, segment.damage / segment.size - this.hpBarSlow.value);
    this.speed = Math.max(SPEED, this.needCut / LONGEST);
  }

  protected override update(dt: number): void {
    if (this.needCut <= 0) return;
    const step = Math.min(this.speed * dt, this.needCut);
    this.hpBarSlow.value += step;
    this.needCut -= step;
    if (this.needCut > 1e-6) return;
    this.needCut = 0;
    this.trackTween(tween(this.hpBar).to(TRAIL_SECONDS, { value: this.hpBarSlow.value }).start());
  }

  /** All damage of the fight, and what the next box takes. */
  showValue(damage: number): void {
    const next = CFG_GuildBossBoxCfg.getByKeys(this.segment.box + 1)?.blood;
    const done = StringUtils.formatCurrencyKM(damage, 2);
    this.labPro.string = next ? `${done}/${StringUtils.formatCurrencyKM(next, 2)}` : done;
  }

  /** A box has landed in the chest. */
  playBoxAni(): void {
    this.boxNum.string = `X${++this.landed}`;
    blow(this.boxBtn, BEAT);
    land(this.boxNum.node);
  }

  private showBuffs(): void {
    const record = this.boss?.data;
    if (record instanceof VoMonster) this.buffIconList.updateBuffList(record.getBuffArray(), true, record.handler);
  }
}
