/*
 * Plays the result of a draw and lets the player draw again from the same window. Each result, the
 * first from the view's data and later ones from the event of its kind, goes through the reveal,
 * the laying out of cards by the pace of the kind, and then a screen for what is special. A lock
 * spans all of that and the wait for the server; it stops further draws and keeps weapon popups
 * back.
 */
import { App } from '../../../../App';
import type { DrawnAward } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, MIDDLE } from '../../../component/pictures/blow';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import type { DrawResultCard } from '../../commonComp/rewards/DrawResultCard';
import type { DrawName } from '../model/drawKinds';
import { tellDrawLevel } from '../model/drawLevel';
import { drawnCard } from '../model/drawnCard';
import { equipPopups } from '../model/equipPopups';
import type { DrawControls } from './DrawControls';
import type { DrawReveal } from './DrawReveal';

/** After a skipped animation, copies still take a moment to fall into pieces. */
const COPIES_SECONDS = 0.5;
/** From this quality on, a new skill is shown by itself. */
const FINE_SKILL = 4;
/** The new level of drawing may come a moment after the cards. */
const LEVEL_SECONDS = 0.1;

/** What a draw has brought, card by card. */
export class DrawResultView extends BaseView<{ readonly data: readonly DrawnAward[] }> {
  titleLab!: Label;
  ten: DrawResultCard[] = [];
  one!: DrawResultCard;
  tenNode!: Node;
  controls!: DrawControls;
  money!: AssetComp;
  reveal!: DrawReveal;
  touchBtn!: UIButton;
  closeBtn!: UIButton;
  /** A touch closes it. */
  hint!: Node;
  override isBaseView = true;
  /**
   * Also true while an answer is awaited, when no card is moving.
   */
  private isPlaying = false;
  /** The ten cards, or the one. */
  private layout!: Node;

  override addUIBindEvents(): void {
    const { controls } = this;
    const [price] = controls.draw.prices();
    const ticket = price && GlobalFunc.parseItem(price.id, price.type, price.count);
    this.money.initByVo(ticket, OWNED);
    this.titleLab.string = `${controls.draw.verb}结果`;
    controls.canDraw = () => !this.isPlaying;
    // On an answer the lock stays: the event with the awards starts `play`, which shows the cards
    // and unlocks at its end.
    controls.sent = async (answer) => {
      this.lock(true);
      this.layout.active = false;
      // Without an answer the cards before come back, and the player can go.
      if ((await answer) || !this.isValid) return;
      this.layout.active = true;
      this.lock(false);
    };
    for (const button of [this.touchBtn, this.closeBtn])
      button.setOnClick(() => {
        // Whoever skips animations may leave even during the wait for an answer, hence the check
        // above that the view is still valid.
        if (!this.isPlaying || controls.isSkipping) this.close();
      }, this);
    this.listen(controls.draw.result, (awards) => this.play(awards, false));
  }
  protected override start(): void {
    this.play(this.viewData.data, true);
  }
  protected override onDestroy(): void {
    // Closed in the middle of a wait, the view would otherwise leave the popups switched off.
    this.holdPopups(false);
  }

  private lock(isPlaying: boolean): void {
    this.isPlaying = isPlaying;
    this.hint.active = !isPlaying;
    this.controls.toggle.disabled = isPlaying;
    this.holdPopups(isPlaying);
  }
  /**
   * Keeping also clears the timer that `hold` started with the request, which would let popups in
   * after 5 seconds, perhaps before the last card is open.
   */
  private holdPopups(holds: boolean): void {
    if (this.controls.kind !== 'weapon') return;
    if (holds) equipPopups.keep();
    else equipPopups.release();
  }

  private play(awards: readonly DrawnAward[], isFirst: boolean): void {
    // Turns, copies and the finish of the result before must not reach the new cards.
    this.unscheduleAll();
    this.tenNode.active = this.one.node.active = false;
    // Any number of awards other than that of the ten cards falls to the single card, which shows
    // just the first. An empty list isn't provided for.
    this.layout = awards.length === this.ten.length ? this.tenNode : this.one.node;
    this.lock(true);
    // The lock has to come first: when skipping, `layOut` finishes within this call and unlocks
    // again.
    if (this.controls.isSkipping) return this.layOut(awards);
    App.SoundManager.playEffect(`${SoundId.UI}draw`, SoundType.UI);
    this.reveal.play(isFirst, () => this.layOut(awards));
  }

  private layOut(awards: readonly DrawnAward[]): void {
    const isTen = this.layout === this.tenNode;
    const cards = isTen ? this.ten : [this.one];
    this.layout.active = true;
    const { isSkipping, draw } = this.controls;
    const shown = cards.map((_, i) => drawnCard(awards[i]!, draw.itemGrade));
    // Times count from now. For weapons whose third card is rare, the first four turn at 0, 0.35,
    // 0.7 and 1.7 s; ten skills turn from 1.15 s on, 0.1 s apart, and finish at 4.15 s.
    const { turns, bursts, copies, end } = draw.pace(shown.map(({ isRare }) => isRare));
    cards.forEach((card, i) => {
      card.setCard(shown[i]!);
      if (isSkipping) card.open();
      else {
        const { isRare } = shown[i]!;
        this.scheduleOnce(() => card.turn(isRare, isTen ? BEAT : MIDDLE, bursts?.[isRare ? 1 : 0]), turns[i]!);
      }
      // Only skills have a time for copies. When skipping, this comes after the lock is already
      // lifted.
      if (copies) this.scheduleOnce(() => card.tellCopy(), isSkipping ? COPIES_SECONDS : copies);
    });
    const finish = (): void => {
      this.lock(false);
      this.celebrate(awards);
    };
    if (isSkipping) finish();
    else this.scheduleOnce(finish, end);
  }

  /** What is special about a result has a screen of its own. */
  private celebrate(awards: readonly DrawnAward[]): void {
    // Opens nothing when no award fits, and says so, which the skills below rely on.
    const open = (view: Celebration, isWon: (award: DrawnAward) => boolean): boolean => {
      const data = awards.filter(isWon);
      if (data.length) App.ViewManager.show(view, { data });
      return data.length > 0;
    };
    const ways: Readonly<Record<DrawName, () => void>> = {
      skill: () => {
        // One screen at a time: the level is told only if no fine new skill is shown. Another
        // result within that moment drops the scheduled call.
        if (!open(ViewId.NSKILL_GET_VIEW, ({ isNew, quality = 0 }) => !!isNew && quality >= FINE_SKILL))
          this.scheduleOnce(tellDrawLevel, LEVEL_SECONDS);
      },
      collection: () => open(ViewId.COLLECTION_GET_VIEW, ({ type }) => type === Prop.Collection),
      artifact: () => open(ViewId.ARTIFACT_GET_VIEW, ({ isBigAward }) => !!isBigAward),
      // Whether a weapon is rare is worked out by `drawnCard` again, so this agrees with the card
      // that was shown.
      weapon: () => open(ViewId.WEAPON_GET_VIEW, (award) => !!award.isNew && drawnCard(award).isRare),
    };
    ways[this.controls.kind]();
  }
}

type Celebration =
  | typeof ViewId.NSKILL_GET_VIEW
  | typeof ViewId.COLLECTION_GET_VIEW
  | typeof ViewId.ARTIFACT_GET_VIEW
  | typeof ViewId.WEAPON_GET_VIEW;
