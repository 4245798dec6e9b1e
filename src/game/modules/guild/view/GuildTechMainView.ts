/*
 * Lets the player page through the tiers of guild studies, each a list of lines. start picks the
 * tier and line to open with, sets up the tier bar and asks the server for data; it does not fill
 * the list itself. That happens in updateList, when an event arrives or another tier is chosen.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { type BigTech, CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { Guild11 } from '../../../net/protocol/Guild11';
import { GuildManager } from '../model/GuildManager';
import { GuildWindow } from './GuildWindow';

export enum GuildTechBtnType {
  PRIMARY = 1,
  MEDIUM,
  ADVANCE,
  SUPER,
  GOD,
}
/**
 * Place i names tier i + 1, in the order of the enum above.
 */
const NAMES = ['初级', '中级', '高级', '超级', '神级'] as const;

/** A line of studies. */
export interface TechLine {
  readonly tech: BigTech;
  /** The chain goes on below it. */
  readonly isLinked: boolean;
}

/** What the guild studies: a chain of lines for each tier. */
export class GuildTechMainView extends GuildWindow {
  list!: VirtualViewList<TechLine>;
  tiers!: NavBtnBar<NavBtnData>;
  protected override readonly currencies = [Prop.GuildPoints, Prop.Doamin, Prop.Coin];
  private techType = GuildTechBtnType.PRIMARY;
  private scrollIndex = 0;

  override getViewName(): string {
    return '公会科技';
  }
  override getHelpBtn(): number {
    return Help.guild_desc4;
  }

  protected override onLoad(): void {
    // A truthy argument starts the list anew at the opening line; otherwise it is updated without
    // scrolling.
    this.listen(GameEvent.GUILD_TECH_INFO_CHANGE, (isAsked) => this.updateList(!!isAsked));
    this.listen(GameEvent.GUILD_BIG_TECH_IS_NEW_CHANGE, () => this.updateList(true));
  }

  protected override start(): void {
    const guild = GuildManager.instance;
    const fresh = guild.getTechTypeWithByNew();
    // A tier with something new goes before one that has a red dot. A falsy first entry means
    // nothing is new.
    const [tier, place] = fresh[0] ? fresh : guild.getTechTypeByTechRed();
    this.techType = tier;
    this.scrollIndex = place;
    // The bar counts from 0 and tiers from 1. techType is already set here, so a report of the
    // opening tier is ignored by selectTechBtnType.
    this.tiers.onSelectionChanged = (_, index) => this.selectTechBtnType(index + 1);
    const tabs = NAMES.map((navText, i) => {
      const [first] = CFG_GuildTechCfg.getTechListByTechType(i + 1);
      return {
        navText,
        Bundle: 'image/guildTech',
        img: first?.[1]?.[1]?.icon ?? '',
        redType: `GUILD_TECH_PAGE${i + 1}`,
      };
    });
    this.tiers.setData(tabs, tier - 1);
    Guild11.sendGetGuildTechData();
  }

  private selectTechBtnType(tier: GuildTechBtnType): void {
    // Choosing the current tier again would only refill the same list.
    if (tier === this.techType) return;
    this.techType = tier;
    this.updateList();
  }

  /** `isAnew`: it begins at the line with which the window has opened. */
  private updateList(isAnew = false): void {
    const techs = CFG_GuildTechCfg.getTechListByTechType(this.techType);
    const lines = techs.map((tech, i) => ({ tech, isLinked: i === 0 || i < techs.length - 1 }));
    if (!isAnew) return this.list.UpdateData(lines);
    this.list.ShowData(lines);
    this.list.ScrollToIndex(this.scrollIndex);
  }
}
