/*
 * Shows one boss as a sign with name, level and the time of its return. init can run repeatedly on
 * the same mark: it chooses between present, counting down and waiting for a fixed hour, and paint
 * gives the matching colour and sign. When a countdown ends, the mark turns to present by itself,
 * without another init.
 */
import { App } from '../../../../App';
import { CFG_ElementBossBase, CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { BossPos } from '../../bossSys/model/BossPos';
import { MAP_SIGNS } from './MapMark';

const THERE = { color: 0xd3d8de, sign: 'icon_dt_002' };
const DOWN = { color: 0x838790, sign: 'icon_dt_003' };
const AWAY = { ...THERE, sign: DOWN.sign };

/** The hour at which the bosses of the elements come back: the next one of today, or the first one of tomorrow. */
function nextRefresh(hours: readonly number[], isLeft: (hour: number) => boolean): string {
  // Takes the first hour that is left, so the hours must ascend. With 10, 14 and 20, if only 20 is
  // left the text names 20:00; if none is left it names 10:00 tomorrow.
  const today = hours.find(isLeft);
  return today === undefined ? `明日${hours[0]}:00刷新` : `${today}:00刷新`;
}

/** A boss on a map, and when he is back. */
export class MonsterTips extends BComponent {
  monNameLab!: Label;
  monLvLab!: Label;
  lab!: Label;
  timeNode!: Node;
  timeLab!: CustomTimeLab;
  timeTxt!: Label;
  monImg!: ResSprite;
  /** Small maps have no room for names. */
  names!: Node;

  protected override onLoad(): void {
    this.timeLab.node.on('complete', () => this.paint(THERE), this);
  }

  init(boss: BossPos): void {
    const row = CFG_Monster_Int.getOrNull(boss.bossId);
    if (!row) return;
    this.monNameLab.string = row.name;
    this.monLvLab.node.parent!.active = !boss.isBigMap;
    this.monLvLab.string = `${row.level}`;
    const waitsForHour = boss.isBigMap && boss.bossRelive !== 0;
    this.timeTxt.node.active = waitsForHour;
    // Marks are reused, so an earlier countdown must end here before the new state is chosen.
    this.timeLab.clear();
    if (waitsForHour) {
      const hours = CFG_ElementBossBase.getOrign()?.big_refresh_hours ?? [];
      this.timeTxt.string = nextRefresh(hours, (hour) => App.TimeManager.getTimeByDayAndHours(hour) > 0);
      this.paint(AWAY);
    } else {
      const { leftTime } = boss;
      this.paint(leftTime > 0 ? DOWN : THERE);
      if (leftTime <= 0) return;
      // Must follow paint, which hides the countdown in every state.
      this.timeNode.active = true;
      this.timeLab.startMs(leftTime);
    }
  }

  private paint({ color, sign }: typeof THERE): void {
    this.timeNode.active = false;
    for (const { node } of [this.monNameLab, this.monLvLab, this.lab]) node.color = color;
    this.monImg.setSpriteFrame(MAP_SIGNS, sign);
  }
}
