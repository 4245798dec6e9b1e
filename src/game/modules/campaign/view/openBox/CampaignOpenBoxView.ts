/*
 * Lets the player pick a kind of box, see its possible contents, open one and claim rewards for
 * points. choose() changes the pool and the big picture, then calls draw(), which refreshes the
 * counts and the points. Opening and claiming change no numbers here: listenOwn calls draw() when
 * the player's own numbers change. Kinds count from 0 in this class, but from 1 in the tables,
 * picture names and requests.
 */
import { App } from '../../../../../App';
import { CFG_SparkExpTreaScore } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpTreaLibEx } from '../../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../../engine/components/Label';
import type { ProgressBar } from '../../../../../engine/components/ProgressBar';
import { markup } from '../../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../../manager/ownNumber';
import { SoundId, SoundType } from '../../../../../manager/sound/SoundId';
import { PlainView } from '../../../../component/base/BaseView';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { blow, gather, MIDDLE, relax } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { Misc15 } from '../../../../net/protocol/Misc15';
import { request } from '../../../../net/protocol/request';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { StringUtils } from '../../../../utils/StringUtils';
import type { VoItemData } from '../../../bag/model/VoItemData';
import type { bagItem } from '../../../commonComp/cells/bagItem';
import { showReward } from '../../../commonComp/rewards/showReward';
import { BOXES } from '../../model/CampaignMgr';
import { PICTURES } from '../CampaignDefind';
import type { CampaignOpenBoxItem } from './CampaignOpenBoxItem';

const GATHER_SECONDS = 0.34;
const NEXT_POINTS = 1;

/** Treasure boxes of the war: what may lie in them, and what their points bring. */
export class CampaignOpenBoxView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;

  kinds: CampaignOpenBoxItem[] = [];
  nameLab!: Label;
  boxImg!: ResSprite;
  openBtn!: UIButton;
  pool!: VirtualViewList<VoItemData>;
  award!: bagItem;
  claimBtn!: UIButton;
  hintLab!: RichTextEx;
  scoreLab!: RichTextEx;
  bar!: ProgressBar;
  /** From 0. */
  private kind = 0;

  protected override start(): void {
    // Starts at the first kind the player owns: counts of 0, 3 and 5 give kind 1. With no boxes
    // findIndex gives -1, which Math.max turns into 0.
    this.kind = Math.max(
      0,
      BOXES.findIndex((box) => ownNumber(box) > 0),
    );
    this.kinds.forEach((item, kind) => item.btn.setOnClick(() => this.choose(kind), this));
    this.openBtn.setOnClick(this.open, this);
    this.claimBtn.setOnClick(this.claim, this);
    // Set before choose() below hands the list its first data.
    this.pool.SetCallbacks({ onItemUpdate: showReward });
    this.listenOwn([...BOXES, Prop.TreaMapScore, Prop.treasureBoxAwardIdx], this.draw);
    this.choose(this.kind);
  }

  private choose(kind: number): void {
    this.kind = kind;
    this.boxImg.setSpriteFrame(PICTURES, `icon_xhyz_baoxiangkaiqi_${StringUtils.getIdStr(kind + 1)}`);
    const awards = (CFG_SparkExpTreaLibEx.getAwList(kind + 1) ?? []).map(({ award }) => award);
    // Entries that could not be parsed are dropped, since the sort calls a method on each item.
    // The filter also makes a new array, so sorting in place leaves the parsed one alone.
    const items = GlobalFunc.parseItems(awards).filter((item) => item !== null);
    // Highest colour first.
    this.pool.ShowData(items.sort((a, b) => b.getShowColor() - a.getShowColor()));
    this.draw();
  }

  private draw(): void {
    this.kinds.forEach((item, kind) => {
      const box = GlobalFunc.parseItem(0, BOXES[kind]!, 1);
      // A kind whose item cannot be parsed keeps its old look.
      if (box) item.setData(box, ownNumber(BOXES[kind]!), kind === this.kind);
      if (box && kind === this.kind) this.nameLab.string = box.getName();
    });
    this.drawPoints();
  }
  /** After the last reward its texts stay. */
  private drawPoints(): void {
    const score = ownNumber(Prop.TreaMapScore);
    // The index is that of the last reward claimed, so 3 looks up row 4. After the last row this
    // is null, and both award and button are hidden.
    const next = CFG_SparkExpTreaScore.getOrNull(ownNumber(Prop.treasureBoxAwardIdx) + 1);
    const item = next && GlobalFunc.parseItem(next.award.id, next.award.type, next.award.count);
    const need = next?.consumes[0]?.count ?? 0;
    this.award.node.active = !!item;
    // With 80 points of 120 the button stays hidden and the hint says 40 are missing; at 120 it
    // appears and the hint says 0.
    this.claimBtn.node.active = !!next && score >= need;
    if (!next) return;
    if (item) this.award.initForShow(item, true);
    // Points beyond the need would make the difference negative, so it stops at 0.
    const missing = HtmlUtils.makeYellowHtml(Math.max(0, need - score));
    this.hintLab.string = markup`还差${missing}积分可领取${HtmlUtils.makeYellowHtml(item?.getName() ?? markup``)}`;
    this.scoreLab.string = markup`积分值:${HtmlUtils.makeYellowHtml(score)}/${need}`;
    // A share of the whole: 30 points of 120 give 0.25.
    this.bar.value = score / need;
  }

  // Actions

  private async open(): Promise<void> {
    // The kind is read once, so the count check and the request mean the same box even if another
    // is chosen meanwhile.
    const { kind, boxImg } = this;
    if (ownNumber(BOXES[kind]!) <= 0) return App.showTip('宝箱不足');
    // The gathering starts before the request, so the player sees an effect while the answer is on
    // its way.
    gather(boxImg.node, GATHER_SECONDS);
    const answer = await request(() => Misc15.sendOpenSparkExpTrea(kind + 1), 's_common_show_awards_7');
    // The window may have been closed during the wait, and its nodes must not be touched then.
    if (!this.isValid) return;
    // Without an answer the box goes back to rest; otherwise it would stay gathered.
    if (!answer) return relax(boxImg.node);
    blow(boxImg.node, MIDDLE);
    App.SoundManager.playEffect(`${SoundId.UI}chest`, SoundType.UI);
  }
  private claim(): Promise<unknown> {
    return request(() => Misc15.sendGetSparkExpTreaAward(NEXT_POINTS), 's_common_show_awards_7');
  }
}
