/*
 * Shows news of bosses and rare finds as a banner that fades out before the next one comes.
 * `updateView` puts news into a queue and starts `playNext` unless something is already showing.
 * `playNext` takes the first entry, opens the page for its kind, lets `draw` fill it and schedules
 * `fade` for when its time is up. `fade` calls `playNext` again at the end of its tween, and an
 * empty queue hides the node. `isPlaying` stays true through the fade, so news that comes
 * meanwhile waits in the queue.
 */
import { App } from '../../../../App';
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { BossNews } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { MonsterFace } from '../../commonComp/fights/MonsterFace';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { BossBroadcastType } from '../model/receiveChat';

interface Entry {
  readonly kind: BossBroadcastType;
  readonly news: BossNews;
}

const SHOWN_SECONDS = 2;
const FADE_SECONDS = 1;
/** The time until the chest goes is written so often. */
const TICK_SECONDS = 0.5;
const SAYINGS = ['boss_by_desc1', 'boss_by_desc2', 'boss_by_desc3', 'boss_by_desc4', 'boss_by_desc5'];

/** Tells everybody of bosses and rare finds: one after another, each for two seconds. */
export class BossBroadCast extends BComponent {
  /** One for each kind of news. */
  coming!: Node;
  fallen!: Node;
  found!: Node;
  chest!: Node;

  comingFace!: MonsterFace;
  topLab!: Label;
  bossName!: Label;
  bossTime!: RichTextEx;

  killerHead!: HeadItem;
  killerName!: Label;
  fallenName!: Label;
  fallenFace!: MonsterFace;

  finderHead!: HeadItem;
  finderName!: Label;
  itemName!: Label;
  itemIcon!: ResSprite;

  openServerBossTime!: RichTextEx;

  private readonly queue: Entry[] = [];
  private isPlaying = false;
  /** When the chest goes, in the server's seconds. */
  private end = 0;

  /** The chest doesn't wait: it comes before all others. */
  updateView(kind: BossBroadcastType, news: BossNews): void {
    // The chest doesn't break off what is showing: it is first among those that wait, and of two
    // waiting chests the later one goes first.
    if (kind === BossBroadcastType.openServerBossDeath) this.queue.unshift({ kind, news });
    else this.queue.push({ kind, news });
    if (!this.isPlaying) this.playNext();
  }

  private playNext(): void {
    const next = this.queue.shift();
    this.isPlaying = this.node.active = !!next;
    if (!next) return;
    const { kind, news } = next;
    // The last fade left the node at opacity 0.
    this.node.opacity = 255;
    this.coming.active = kind === BossBroadcastType.Refresh;
    this.fallen.active = kind === BossBroadcastType.BossDead;
    this.found.active = kind === BossBroadcastType.lookItem;
    this.chest.active = kind === BossBroadcastType.openServerBossDeath;
    // `draw` runs before the scheduling, as its result is the delay: the page is filled first, and
    // the seconds come back from it.
    this.scheduleOnce(this.fade, this.draw(kind, news));
  }

  /**
   * A chest can get here from the scheduled call or from `tick`, whichever is first. Both are
   * cancelled, or the other would start a second fade and so call `playNext` twice.
   */
  private fade(): void {
    this.unschedule(this.fade);
    this.unschedule(this.tick);
    this.trackTween(
      tween(this.node)
        .to(FADE_SECONDS, { opacity: 0 })
        .call(() => this.playNext())
        .start(),
    );
  }

  /** Gives the seconds that it stays. */
  private draw(kind: BossBroadcastType, news: BossNews): number {
    const { actor_name = '', boss_id = 0 } = news;
    const boss = CFG_Monster_Int.getOrNull(boss_id);
    if (kind === BossBroadcastType.Refresh) {
      // `Math.random()` stays below 1, so the index runs from 0 to 4: 0.99 * 5 = 4.95 gives 4, the
      // last saying.
      const saying = SAYINGS[Math.floor(Math.random() * SAYINGS.length)]!;
      this.topLab.string = actor_name + App.getLanCustom(saying);
      this.comingFace.show(boss_id);
      if (boss) this.bossName.string = App.getLan(boss.name);
      const seconds = Number(CFGGlobalDefine.getByKey('boss_after_born_banner') ?? 0);
      this.bossTime.string = markup`<outline color=#000000 width=2>将在<color=#30E57C>${seconds}s</color>后现身</outline>`;
    } else if (kind === BossBroadcastType.BossDead) {
      this.showWho(this.killerHead, this.killerName, news);
      this.fallenFace.show(boss_id);
      if (boss) this.fallenName.string = App.getLan(boss.name);
    } else if (kind === BossBroadcastType.lookItem) {
      this.showWho(this.finderHead, this.finderName, news);
      this.showItem(news);
    } else {
      // `end` has to be set first, since `writeTime` and `secondsLeft` count from it.
      this.end = news.time ?? 0;
      this.writeTime();
      this.schedule(this.tick, TICK_SECONDS);
      // With the end at 100 and the server at 90.4, the 9.6 seconds left are cut to 9. An end that
      // has passed gives 0, not a negative delay.
      return Math.max(0, this.secondsLeft);
    }
    return SHOWN_SECONDS;
  }

  private showWho(head: HeadItem, name: Label, { actor_name = '', actor_ico = 0 }: BossNews): void {
    head.setData(0, actor_ico, false);
    name.string = actor_name;
  }

  private showItem({ item_id = 0, quality = 0, suit_id = 0 }: BossNews): void {
    const item = GlobalFunc.parseItem(item_id, Prop.Item, 1, quality, suit_id) as VoItemData | null;
    if (!item) return;
    this.itemName.string = item.getName();
    this.itemName.node.color = ColorUtils.getColorByQuality(item.getQuality());
    this.itemIcon.setSpriteFrame(itemPicture(item));
  }

  /**
   * Whole seconds, rounded down; below zero once the end has passed, so `draw` and `writeTime` cap
   * it at 0.
   */
  private get secondsLeft(): number {
    return Math.floor(this.end - App.TimeManager.serverTime);
  }
  /** The chest goes by the server's clock, which a slow phone's frames fall behind. */
  private tick(): void {
    this.writeTime();
    // Rounded down, the rest is 0 as soon as less than a second remains, so the fade can begin
    // within the last second.
    if (this.secondsLeft <= 0) this.fade();
  }
  private writeTime(): void {
    this.openServerBossTime.string = App.getLanCustom('open_server_boss_death2', [Math.max(0, this.secondsLeft)]);
  }
}
