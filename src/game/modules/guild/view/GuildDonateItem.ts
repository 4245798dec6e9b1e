/*
 * One card for a way to donate, with its chest, its awards and the button that fits its cost.
 * Setting the card's place picks the row and prepares the buttons, then a refresh compares the
 * row's daily limit with the donations counted so far. The card remembers the count it last drew,
 * which lets its owner recognise a new donation before refreshing it. All three buttons end in the
 * same donate method, and the ad button merely adds a flag.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_GuildDonateCfg } from '../../../../config/newCfg/guild/guild';
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { PLAIN } from '../../commonComp/prices/AssetComp';
import type { CommonAdBtn } from '../../commonComp/prices/CommonAdBtn';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { donationsOf } from '../model/GuildManager';

/**
 * In the order of the cards: index 0 is tier 1 and takes the first picture.
 */
const CHESTS = ['chest_wood', 'chest_iron', 'chest_gold'] as const;
const BY_AD = 1;

/** A way to donate: what it brings, and how often it is left today. Those that cost nothing are lit. */
export class GuildDonateItem extends BComponent {
  frame!: Sprite;
  light!: Node;
  chest!: ResSprite;
  leftLab!: RichTextEx;
  awards!: VirtualViewList<RewardEntry>;
  btnFree!: UIButton;
  btnDonate!: ConsumeBtn;
  btnAd!: CommonAdBtn;
  done!: Node;
  row: CFG_GuildDonateCfg | null = null;
  private tier = 0;
  /**
   * The count at the last refresh, not necessarily the current one.
   */
  private donated = 0;

  protected override onLoad(): void {
    this.btnFree.setOnClick(() => this.donate(), this);
    this.btnDonate.setOnClick(() => this.donate(), this);
  }

  /** The place among the cards. */
  setData(index: number): void {
    this.tier = index + 1;
    this.row = CFG_GuildDonateCfg.getGuildDonateInfoByType(this.tier);
    this.chest.setSpriteFrame(`image/large/${CHESTS[index]}`);
    this.btnAd.initAdInfo(CFG_GuildBase.getConstants().ad_id, () => this.donate(1), this, '广告捐献');
    this.awards.ShowData(this.row?.awards ?? []);
    const [cost] = this.row?.consume ?? [];
    // The button shows a single cost, the row's first; a free row leaves it without one, and
    // refresh then hides it.
    if (cost) this.btnDonate.initByVo(GlobalFunc.parseItem(0, cost.type, cost.count), { ...PLAIN, allDigits: true });
    this.refresh();
  }

  /** The server has counted one more than this card shows. */
  get isNewDonation(): boolean {
    // Has to be read before refresh, which catches up with the count and turns this false again. A
    // card without a row never reports one.
    return !!this.row && donationsOf(this.tier) > this.donated;
  }

  refresh(): void {
    const { row } = this;
    if (!row) return;
    this.donated = donationsOf(this.tier);
    const left = row.times - this.donated;
    const isFree = !row.consume.length;
    // The type matters only for rows without a cost. Of the done mark and the three buttons
    // exactly one is active: the mark when nothing is left, otherwise ad, free or paid. With 3
    // times a day and 1 donated, 2 are left and a button shows.
    const byAd = isFree && row.consumeType === BY_AD;
    this.done.active = left <= 0;
    this.btnAd.node.active = left > 0 && byAd;
    this.btnFree.node.active = left > 0 && isFree && !byAd;
    this.btnDonate.node.active = left > 0 && !isFree;
    this.frame.picture = `${Bundles.KIT}/panel-card${left > 0 && isFree ? '-selected' : ''}`;
    CommonUtils.setNodeSpriteGray(this.chest.node, left <= 0);
    this.light.opacity = left > 0 ? 150 : 60;
    const color = left > 0 ? markup`#FFFFFF` : markup`#FB5762`;
    this.leftLab.string = markup`<outline color=#000000 width=2>剩余：<color=${color}>${left}</color>次</outline>`;
  }

  private donate(isAd = 0): Promise<unknown> | undefined {
    // Asks for the current count instead of the remembered one, so a donation not yet drawn is
    // included. Without a row the limit is 0 and nothing is sent.
    if ((this.row?.times ?? 0) <= donationsOf(this.tier)) return void App.showTip('今日捐献次数已用完!');
    return request(() => Guild11.sendGuildDonate(this.tier, isAd), 's_guild_basic_data_12');
  }
}
