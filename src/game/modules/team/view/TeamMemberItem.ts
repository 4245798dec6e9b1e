/*
 * Draws one place of the team: either the member with his figure, land and state, or a button to
 * invite somebody. TeamCreateView calls setData on every redraw, also when only health has
 * changed, so the figure is loaded again only if its looks differ. A click on a member opens his
 * card beside the place.
 */
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { TeamManager, type TeamMember } from '../model/TeamManager';

const OFFLINE = 0x838790;
const LEADER = 1;
/**
 * Space between the button and the card, and how far above the middle of the place the card is
 * anchored.
 */
const CARD_MARGIN = 20;
const CARD_ABOVE = 60;
/** By the number of the land. Dungeons lie in one. */
const LANDS = ['village', 'village', 'forest', 'desert', 'snow', 'cave', 'temple'] as const;
/**
 * A scene that isn't in the config counts as area 1. An area beyond the list, such as 9, falls
 * back to the first land, and area 3 gives 'desert'.
 */
const landOf = (scene: number): string => LANDS[CFG_Scene.getOrNull(scene)?.area_id ?? 1] ?? LANDS[0];

/** One of the four places of a team: who stands there, in the land where he is, or a place for somebody to invite. */
export class TeamMemberItem extends BComponent {
  btn!: UIButton;
  btnInvite!: UIButton;
  filled!: Node;
  empty!: Node;
  frame!: Sprite;
  land!: ResSprite;
  hero!: HeroCom;
  flag!: Node;
  star!: Node;
  nameLab!: Label;
  levelLab!: Label;
  stateLab!: Label;
  /**
   * Kept for openCard, which is called by a click long after setData.
   */
  private member: TeamMember | null = null;
  /** Whose figure stands there, and how he looks. */
  private looks = '';

  protected override onLoad(): void {
    this.btn.setOnClick(this.openCard, this);
    this.btnInvite.setOnClick(() => App.ViewManager.show(ViewId.TEAM_INVITE_VIEW));
  }

  /**
   * Null stands for a free place.
   */
  setData(member: TeamMember | null): void {
    this.member = member;
    this.filled.active = !!member;
    this.empty.active = !member;
    // A free place is done here. Its labels and looks keep their last values, so the same figure
    // coming back needs no new loading.
    if (!member?.info) return;
    const { info, cap, hpRate, offline_time, sceneId } = member;
    const isLeader = cap === LEADER;
    this.frame.picture = `${Bundles.KIT}/panel-card${isLeader ? '-selected' : ''}`;
    this.flag.active = isLeader;
    // Leader and others carry different signs, and exactly one of the two is shown.
    this.star.active = !isLeader;
    this.nameLab.string = info.name;
    this.levelLab.string = `${info.lv}级`;
    this.land.setSpriteFrame(`texture/ui/lands/${landOf(sceneId)}`);
    // The first case that fits wins: a member with no health who is offline too is shown as
    // reviving. The name of the scene appears only for one who is alive and online.
    if (hpRate <= 0) this.showState('复活中', ColorUtils.WHITE);
    else if (offline_time > 0) this.showState('离线中', OFFLINE);
    else this.showState(CFG_Scene.getOrNull(sceneId)?.name ?? '', ColorUtils.GREEN);
    this.showHero(member);
  }
  private showState(text: string, color: number): void {
    this.stateLab.string = text;
    this.stateLab.node.color = color;
  }
  private showHero({ appear }: TeamMember): void {
    // Compared as text, because equal looks may arrive in a new object with each message.
    const looks = JSON.stringify(appear);
    if (looks === this.looks) return;
    this.looks = looks;
    // A fresh model that is given only the appearance; the hero needs nothing else of the member
    // here.
    const model = new ActorPropertyModel();
    model.setAppearance(appear);
    this.hero.loadHeroActrualy(model);
  }

  private openCard(): void {
    const info = this.member?.info;
    // On a free place there is nobody to show, and without an acModel isSelf could not be told.
    if (!info || !App.acModel) return;
    // The margin includes the width of the button: at a width of 200 it is 220. The position is
    // turned into world coordinates because the card doesn't lie within this node.
    App.ViewManager.show(ViewId.TEAM_MEMBER_INFO_VIEW, {
      data: info,
      isFriend: false,
      isLeader: TeamManager.instance.isLeader,
      isSelf: info.aid === App.acModel.roleId,
      guildName: info.guild || '暂无公会',
      margin: this.btn.node.width + CARD_MARGIN,
      position: toWorld(this.node, { x: 0, y: CARD_ABOVE }),
    });
  }
}
