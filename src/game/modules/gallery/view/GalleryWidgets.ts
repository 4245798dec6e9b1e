/*
 * Gives each widget of the page a value to show when the component starts. Names, icons and states
 * take theirs by position, while clocks and balls go on moving afterwards. The marquee, the
 * stepper and the pages are optional and are passed over where the prefab has none.
 */
import { Component } from '../../../../engine/node/Component';
import { markup } from '../../../../engine/parts/markup';
import { tween } from '../../../../engine/tween/Tween';
import type { TabStepCom } from '../../../component/lists/TabStepCom';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { BallBarCom } from '../../../component/pictures/BallBarCom';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { NodeStateCom } from '../../../component/state/NodeStateCom';
import type { AutoScrollLabel } from '../../../component/texts/AutoScrollLabel';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';

const GRADES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/** Fills the widgets of the gallery with values that change. */
export class GalleryWidgets extends Component {
  names: QualityLabel[] = [];
  times: CustomTimeLab[] = [];
  balls: BallBarCom[] = [];
  icons: ResSprite[] = [];
  states: NodeStateCom[] = [];
  marquee: AutoScrollLabel | null = null;
  stepper: StepCom | null = null;
  pages: TabStepCom | null = null;

  protected override start(): void {
    this.names.forEach((name, i) => name.setName(ColorUtils.getQualityName(GRADES[i]!), GRADES[i]!));
    // The position of a clock is also its format, so all show the same time in different ways. The
    // time is 1 day, 2 hours, 3 minutes and 4.5 seconds. The format is set before the clock
    // starts.
    this.times.forEach((time, format) => {
      time.timeFormat = format;
      time.startMs(93_784_500);
    });
    this.balls.forEach((ball, i) => {
      const level = { value: i ? 0 : 100 };
      // From 62 the first ball falls to 0 and then swings back to 100; the others rise to 100 and
      // then fall to 0.
      const swing = { to: i ? 100 : 0, back: i ? 0 : 100 };
      // The tween runs without end on a plain object, not on the ball, so each update has to ask
      // whether the ball still exists.
      tween(level)
        .set({ value: 62 })
        .forever((steps) => steps.to(4, { value: swing.to }).to(4, { value: swing.back }))
        .onUpdate(({ value }) => ball.isValid && ball.setPro(value, 100))
        .start();
    });
    this.icons.forEach((icon, i) => icon.setSpriteFrame(`image/item/${['coin', 'pet_fox', 'mount_stag'][i]}`));
    this.states.forEach((state, i) => {
      state.curState = i;
    });
    this.marquee?.setLabel(markup`天色将晚，营地的灯已经点亮：<color=#eed757>今晚双倍掉落</color>，别忘了带上火把。`);
    this.stepper?.init(1, 99, 1, 5);
    this.pages?.initData(12, 3);
  }
}
