/*
 * Draws the lines of the guild's studies and the studies within each. A line gets its data in
 * UpdateItem, draws its head and hands the first row of each study to a small item's setData. The
 * small item reads the state from GuildManager and then counts down on its own in update, from the
 * end and length it has kept. A tap opens the detail view and clears the line's mark of being new,
 * which lives in Store and is announced by an event.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { Store } from '../../../../manager/settings/Store';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, blow } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { GuildManager } from '../model/GuildManager';
import type { TechLine } from './GuildTechMainView';

const guild = GuildManager.instance;
/**
 * One colour for each of the five tiers. Tiers count from 1, so readers subtract 1.
 */
const NAME_COLORS = [0x74cfa6, 0x72b6e3, 0xca80ef, 0xe5ad58, 0xfe7d22] as const;
const GREY = 0x838790;
/** What is closed keeps its colours on a darker ground. */
const shade = (ground: Sprite, isOpen: boolean): void => void (ground.node.color = isOpen ? 0xffffff : 0x8c8c8c);

/**
 * Both kinds of plate share one numbered series. Tiers 1 to 5 take pictures 6 to 10 for a whole
 * line and 11 to 15 for a single study, so first is the number of tier 1.
 */
const plate = (first: number, tier: number): string =>
  `${Bundles.GUILD}guild/bg_gh_ghkj_${StringUtils.getIdStr(first + tier - 1)}`;
/** Behind what belongs to a tier, and behind a whole line of it. */
export const smallPlate = (tier: number): string => plate(11, tier);
const bigPlate = (tier: number): string => plate(6, tier);

/** One study of a line. */
export class GuildSmallTechItem extends BComponent {
  btn!: UIButton;
  icon!: ResSprite;
  levelLab!: Label;
  lit!: Node;
  lock!: Node;
  plate!: Sprite;
  nameLab!: Label;
  percentLab!: Label;
  study!: Node;
  bar!: ProgressBar;
  dot!: Node;
  private row: CFG_GuildTechCfg | null = null;
  private end = 0;
  /**
   * The full duration of the level being studied. While it is 0, showStudy treats nothing as
   * running, whatever end says.
   */
  private length = 0;
  /**
   * The level text drawn last, such as 2/10. It is compared in setData to notice a rise.
   */
  private shown = '';

  protected override onLoad(): void {
    this.btn.setOnClick(this.open, this);
    this.listenOwn([Prop.GuildPoints], this.showDot);
  }

  setData(row: CFG_GuildTechCfg): void {
    const state = guild.getGuildTechData(row.id, row.subId);
    // Compared before row is replaced. An item that now shows another study would otherwise beat
    // merely because the two levels differ.
    const isSame = this.row?.id === row.id && this.row.subId === row.subId;
    this.row = row;
    this.icon.setSpriteFrame(Bundles.GUILD_TECH_ICON + row.icon_sub);
    this.plate.picture = smallPlate(row.techType);
    this.nameLab.string = row.techName;
    // Cleared before the early return, so an item reused for a study without a state does not go
    // on with the former countdown.
    this.end = this.length = 0;
    if (!state) return;
    const most = CFG_GuildTechCfg.getTechMaxLv(row.id, row.subId);
    const next = state.lv < most ? CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(row.id, row.subId, state.lv + 1) : null;
    const isOpen = guild.isTechOpen(row.id, row.subId);
    const level = `${state.lv}/${most}`;
    if (isSame && this.shown && this.shown !== level) blow(this.icon.node, BEAT);
    this.shown = level;
    this.levelLab.string = level;
    this.levelLab.node.color = state.lv >= most ? ColorUtils.GREEN : ColorUtils.WHITE;
    // Rounded down, so 100% does not appear early: 37 of 80 points give 46%. A closed or finished
    // study shows no number.
    this.percentLab.string = next && isOpen ? `${Math.floor((100 * state.progress) / next.progress)}%` : '';
    this.percentLab.node.color = state.progress ? ColorUtils.YELLOW : GREY;
    this.lock.active = !isOpen;
    shade(this.plate, isOpen);
    // At the highest level there is no next row, so both stay 0 and the bar cannot run.
    if (next) [this.end, this.length] = [state.time, next.time];
    this.showDot();
    this.showStudy();
  }

  private showDot(): void {
    if (this.row) this.dot.active = guild.getSmallTechRed(this.row.id, this.row.subId);
  }

  protected override update(): void {
    // The node is asked as well as end, so that a bar still visible after end was cleared gets
    // switched off. Once both are off, showStudy is skipped.
    if (this.study.active || this.end) this.showStudy();
  }
  private showStudy(): void {
    const left = Math.floor(this.end - App.TimeManager.serverTime);
    const isRunning = left >= 0 && this.length > 0;
    // Both nodes are written only when the answer changes, not on each call.
    if (this.study.active !== isRunning) this.study.active = this.lit.active = isRunning;
    if (isRunning) this.bar.value = (this.length - left) / this.length;
    else this.end = 0;
  }

  private open(): void {
    const { row } = this;
    if (!row) return;
    App.ViewManager.show(ViewId.GUILD_TECH_DETAIL_VIEW, { techType: row.techType, techData: row });
    // Ends here unless the line is marked as new, so the two writes and the event below happen
    // once per mark.
    if (!Store.getItemServer(Store.GUILD_TECH_IS_NEW_BEGIN + row.id - 1)) return;
    Store.setItemServer(Store.GUILD_TECH_NEW_HIDE_BEGIN + row.id - 1, 1);
    Store.setItemServer(Store.GUILD_TECH_IS_NEW_BEGIN + row.id - 1, 0);
    App.EventManager.emitEvent(GameEvent.GUILD_BIG_TECH_IS_NEW_CHANGE, row.id);
  }
}

/** A line of studies: what it is, how it hangs together with those above and below, and all that belongs to it. */
export class GuildTechItem extends ItemBase<TechLine> {
  face!: Sprite;
  icon!: ResSprite;
  nameLab!: Label;
  levelLab!: RichTextEx;
  lock!: Node;
  isNew!: Node;
  /** To the line below. */
  link!: Node;
  linkLit!: Node;
  items: GuildSmallTechItem[] = [];

  override UpdateItem(line: TechLine, index = 0): void {
    super.UpdateItem(line, index);
    const { tech, isLinked } = line;
    // A line is indexed by study and then by level, both from 1. The first level of the first
    // study stands for the whole line and supplies its id, name, icon and tier.
    const row = tech[1]?.[1];
    if (!row) return;
    const isOpen = guild.isBigTechOpen(row.id);
    const level = guild.getTechBigAllLv(row.id);
    this.face.picture = bigPlate(row.techType);
    shade(this.face, isOpen);
    this.icon.setSpriteFrame(Bundles.GUILD_TECH_ICON + row.icon);
    this.nameLab.string = row.techLinename;
    this.nameLab.node.color = NAME_COLORS[row.techType - 1]!;
    this.levelLab.string = markup`${level ? HtmlUtils.makeGreenHtml(level) : 0}/${CFG_GuildTechCfg.getBigTechMaxLv(row.id)}`;
    this.lock.active = !isOpen;
    this.isNew.active = Store.getItemServer(Store.GUILD_TECH_IS_NEW_BEGIN + row.id - 1) > 0;
    this.link.active = isLinked;
    this.linkLit.active = guild.isBigTechOpen(row.id + 1);
    // The places count from 0 and the studies from 1, so place 0 shows study 1. Places without a
    // study are hidden.
    this.items.forEach((item, i) => {
      const first = tech[i + 1]?.[1];
      item.node.active = !!first;
      if (first) item.setData(first);
    });
  }
}
