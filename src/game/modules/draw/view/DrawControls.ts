import { gameProto, type ServerMessages } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { Store } from '../../../../manager/settings/Store';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { request } from '../../../net/protocol/request';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { DRAWS, type DrawKind, type DrawName, drawsLeft } from '../model/drawKinds';

const { AST_SkillDraw, AST_LotteryResult } = gameProto.enum_def.AwardShowType;
/** In a result, a second tap so soon after the last isn't meant as another draw. */
const RESULT_PAUSE_MS = 200;

/** What draws have at the foot of their pages and of their results: one or ten more, and whether to see them turn over. */
export class DrawControls extends BComponent {
  kind: DrawName = 'skill';
  btnOne!: ConsumeBtn;
  btnTen!: ConsumeBtn;
  toggle!: UIButton;
  left!: Label;
  grand!: QualityLabel;
  /** Asked before each draw. */
  canDraw = (): boolean => true;
  /** Of a result: hears of each draw, and what the server says to it. */
  sent: ((answer: Promise<unknown>) => void) | null = null;
  private paidAt = 0;

  get draw(): DrawKind {
    return DRAWS[this.kind];
  }
  get isSkipping(): boolean {
    return Store.getItemServer(this.draw.skip) > 0;
  }

  protected override onLoad(): void {
    const { draw } = this;
    [this.btnOne, this.btnTen].forEach((button, idx) => {
      const price = draw.prices()[idx];
      button.labTxtString = `${draw.verb}${idx ? 10 : 1}次`;
      button.initByVo(price ? GlobalFunc.parseItem(price.id, price.type, price.count) : null);
      button.setOnClick(() => this.pay(idx), this);
    });
    this.toggle.setOnClick(() => {
      Store.setItemServer(draw.skip, this.toggle.checked ? 1 : 0);
      App.EventManager.emitEvent(GameEvent.SKILL_DRAW_SKIP_MC);
    }, this);
    this.listen(GameEvent.SKILL_DRAW_SKIP_MC, this.refresh);
    this.listenOwn([draw.times()], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    this.toggle.checked = this.isSkipping;
    const { text, quality } = this.draw.grand();
    this.left.string = `再${this.draw.verb}${drawsLeft(this.draw)}次，必得`;
    this.grand.setName(text, quality);
  }

  /** Each tap on a page is another draw. The result takes one at a time. */
  private pay(idx: number): void {
    const { draw, sent } = this;
    const price = draw.prices()[idx];
    if (!price || !this.canDraw()) return;
    const now = Date.now();
    if (now - this.paidAt < (sent ? RESULT_PAUSE_MS : (draw.pauseMs ?? 0))) return;
    this.paidAt = now;
    // The result's cards stay, so it has to say why.
    if (!GlobalFunc.checkIsEnough([price], TIPS_TYPE.matrial)[0]) return sent ? App.showTip('道具不足') : undefined;
    const send = (): void => draw.send(idx, false);
    if (!sent) return send();
    const isResult = ({ show_type }: ServerMessages['s_common_show_awards_7']): boolean =>
      show_type === AST_SkillDraw || show_type === AST_LotteryResult;
    sent(request(send, 's_common_show_awards_7', isResult));
  }
}
