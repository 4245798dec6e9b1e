import { App } from '../../../../App';
import { CFG_DressUp, CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Node } from '../../../../engine/node/Node';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Bundles } from '../../../utils/Bundles';
import { TitleCom } from './dressUpModels';
import { MultiWeaponCom } from './MultiWeaponCom';
import { playClip } from './playClip';

type Placement = readonly [x?: number, y?: number, scale?: number];

const DEFAULT_WEAPON = 3100000;
const MISSING_WEAPON_SKIN = 3107010;
/** Ids above this are items and not costumes of a weapon. */
const LAST_WEAPON_SKIN = 9999;
/** What matters of a weapon that is held. */
type Held = Partial<Pick<CFG_Item, 'hand'>>;
const PLAIN: Held = { hand: 1 };
const PREVIEW: Placement = [0, 0, 2];
const MOUNTED_SCALE = 2.5;
const REIN_HAND = 1;
const FOLLOWER_HEIGHT = 22;
const TITLE_ABOVE = 20;
/** Tall hats reach into it: there is no more room. */
const HIGHEST_TITLE = 395;
const TITLE_SCALE = 0.75;
const SHOWCASE = [UnitAnim.attack1, UnitAnim.attack2, UnitAnim.attack3];
const WHITE = 0xffffff;

/** Parts that can be changed separately. Of several requests for one part the latest wins. */
type PartName = 'body' | 'weapon' | 'follower' | 'head' | 'mount';

/** A hero on a screen: the player's own or somebody else's, with his weapon, in a costume or on a mount. */
export class HeroCom extends MultiWeaponCom {
  /** Whose hero it is. Without anybody, the player's own. */
  acModel: ActorPropertyModel | null = null;
  /** Whom the prefab itself has chosen, with his usual weapon. */
  heroId = 0;
  /** The model that is shown, or on its way. */
  private model = 0;
  /** What he holds when he arrives. */
  private weaponId = 0;
  private readonly parts: Partial<Record<PartName, Node>> = {};
  private readonly requests: Partial<Record<PartName, number>> = {};
  private hand: Node | null = null;
  /** He holds the reins, and no weapon. */
  private isMounted = false;
  /** Model of the weapon that he holds, and the fist around it. */
  private held = '';

  private clip = '';
  private loops = true;
  private tint = WHITE;
  private weaponVisible = true;
  private currentAnimIndex = 0;

  protected override onLoad(): void {
    this.listen(`ACMODEL_PROP${Prop.CREATURE_WeaponId}`, this.onWeaponChange);
    this.listen(GameEvent.ABYSS_BAG_DATA_CHANGED, this.updateMultiWeapons);
    if (this.heroId) this.changeHero(this.heroId, CFG_Hero.getOrNull(this.heroId)?.weapon ?? 0);
  }
  private onWeaponChange(handler: string): void {
    if (this.acModel?.handler !== handler || this.isMounted) return;
    this.weaponId = this.acModel.getWeaponId(); // also of one who is still on his way
    if (this.parts.body) this.changeWeapon();
  }

  // What is shown

  /** `showMulti`: with the extra weapons of the abyss around him. */
  loadHeroActrualy(actor: ActorPropertyModel, showMulti = false, clip = '', loop = true): void {
    this.acModel = actor;
    this.showMulti = showMulti;
    this.clip = clip;
    this.loops = loop;
    this.initMultiWeaponNode();
    this.loadHero();
    this.updateMultiWeapons();
  }
  /** As he is now: he may change, this picture doesn't. */
  loadHeroCopy(actor: ActorPropertyModel): void {
    this.acModel = actor.clone();
    this.initMultiWeaponNode();
    this.loadHero();
  }
  private loadHero(): void {
    const { acModel } = this;
    if (acModel) void this.createHeroAsync(modelOf(acModel), acModel.getWeaponId());
  }
  changeHero(heroId: number, weaponId: number, placement: Placement = []): void {
    this.acModel ??= App.acModel;
    void this.createHeroAsync(CFG_Hero.getOrNull(heroId)?.model ?? 0, weaponId, placement);
  }

  /** Somebody who looks the same may hold something else: then only his weapon changes. */
  private async createHeroAsync(model: number, weaponId: number, placement: Placement = []): Promise<void> {
    if (!model) return;
    this.weaponId = weaponId;
    if (model !== this.model || this.isMounted) {
      if (!(await this.loadBody(model, placement))) return;
      if (this.clip) this.playAni(this.clip, this.loops);
    } else if (!this.parts.body) return; // he is on his way
    void this.updateWeapon(this.weaponId);
  }

  getDressHeroModel(costume: number): void {
    void this.preview(CFG_DressUp.getOrNull(costume)?.model ?? 0);
  }
  async showDressHeroModel(follower: number): Promise<void> {
    const skin = await this.preview(ownModel());
    if (!skin) return;
    const place = skin.getChildByName('hangingNode') ?? new Node('hangingNode');
    skin.addChild(place, 0).setPosition(0, 0);
    const node = await this.fetch('follower', `${Bundles.HANGING}follower_${String(follower).padStart(3, '0')}`);
    if (node) place.addChild(node).setPosition(0, FOLLOWER_HEIGHT);
  }
  async showDressHeroModelWithTitle(title: number, showTag: number): Promise<void> {
    const skin = await this.preview(ownModel());
    if (!skin) return;
    const node = skin.addChild(new Node('titleNode'));
    node.setPosition(0, Math.min(skin.height + TITLE_ABOVE, HIGHEST_TITLE));
    node.scale = TITLE_SCALE;
    node.addComponent(TitleCom).initSp(title, showTag === 1);
  }
  async showDressHeroModelWithWeapon(costume: number): Promise<void> {
    if (!(await this.loadBody(ownModel(), PREVIEW))) return;
    const row = CFG_DressUp.getOrNull(costume);
    const owner = row && CFG_Item.getOrNull(row.owner);
    const isHeld = await this.hangWeapon(owner ? row.model : costume || DEFAULT_WEAPON, owner);
    if (isHeld) this.playAni(this.clip || UnitAnim.idle);
  }

  private async preview(model: number): Promise<Node | null> {
    const skin = await this.loadBody(model, PREVIEW);
    if (skin) void this.updateWeapon(DEFAULT_WEAPON);
    return skin;
  }

  /** The skin that holds all parts, once it's there. Nothing if it can't be had or another was asked for. */
  private async loadBody(model: number, [x = 0, y = 0, scale = 1]: Placement, isMounted = false): Promise<Node | null> {
    if (!model) return null;
    for (const part of ['weapon', 'follower', 'head', 'mount', 'body'] as const) this.drop(part);
    this.hand = null;
    this.isMounted = isMounted;
    this.model = model;
    const player = await this.fetch('body', `${Bundles.MODEL}${model}/${model}_ui`);
    if (!player) return null;
    this.node.addChild(player).setPosition(x, y);
    player.name = 'player';
    player.scale = scale || 1;
    this.hand = player.find('handNode');
    if (this.hand) this.hand.active = false;
    this.setWeaponVisible(this.weaponVisible);
    this.paintParts();
    return player.find('Skin');
  }

  /** A part that arrives after another was asked for in its place is dropped. */
  private async fetch(part: PartName, path: string): Promise<Node | null> {
    this.drop(part);
    const request = this.requests[part];
    const node = await this.getPrefabNode(path).catch(() => null);
    const isWanted = this.isValid && this.requests[part] === request;
    if (node && isWanted) return (this.parts[part] = node);
    if (isWanted && part === 'body') this.model = 0; // so that he can be asked for again
    node?.destroy();
    return null;
  }
  private drop(part: PartName): void {
    this.requests[part] = (this.requests[part] ?? 0) + 1;
    this.parts[part]?.destroy();
    delete this.parts[part];
  }

  // The weapon

  changeWeapon(): void {
    void this.updateWeapon();
  }
  /** Without an id: what he holds. */
  async updateWeapon(itemId = 0): Promise<void> {
    if (!this.weaponNode) return console.error('weaponNode is null');
    const item = CFG_Item.getOrNull(itemId || ((this.acModel ?? App.acModel)?.getWeaponId() ?? 0));
    const model = (item && this.weaponCostume()) ?? item?.shape ?? (itemId || DEFAULT_WEAPON);
    await this.hangWeapon(model, itemId === DEFAULT_WEAPON ? PLAIN : item);
  }
  /** The model in which his weapon is dressed up. */
  private weaponCostume(): number | null {
    const costume = this.acModel?.getPropValueAsNumber(Prop.DressUpWeapon) ?? 0;
    if (costume <= 0 || costume > LAST_WEAPON_SKIN) return null;
    return CFG_DressUp.getOrNull(costume)?.model ?? MISSING_WEAPON_SKIN;
  }

  /** False if it can't be had, or comes too late. */
  private async hangWeapon(model: number, item: Held | null): Promise<boolean> {
    const hand = item?.hand ?? 0;
    const held = `${model} ${hand}`;
    if (this.parts.weapon && held === this.held) return true;
    this.held = held;
    this.takeHand();
    const weapon = await this.fetch('weapon', `${Bundles.WEAPON}${model}/${model}_ui`);
    if (!weapon || !this.weaponNode) return false;
    this.weaponNode.addChild(weapon);
    weapon.name = 'ske_weapon';
    this.updateHand(hand);
    this.paintParts();
    this.playWeaponAni(this.clip || UnitAnim.idle, this.loops);
    if (this.ske && this.ske_weapon) this.ske_weapon.time = this.ske.time; // they move together
    return true;
  }

  /** The fist lies on the grip, over the weapon. 0 for none. */
  updateHand(kind: number): void {
    this.takeHand();
    if (kind) this.putHand(this.parts.weapon?.getChildByName('hand'), kind);
  }
  private putHand(grip: Node | null | undefined, kind: number): void {
    const { hand } = this;
    if (!hand || !grip) return;
    hand.active = true;
    grip.addChild(hand).setPosition(0, 0);
    hand.scale = 1;
    hand.getComponent(Skeleton)?.setAttachment('hand', `${this.model}_hand${kind}`);
  }
  /** Back to the body, before what it holds goes. */
  private takeHand(): void {
    const { hand } = this;
    const skin = this.parts.body?.find('Skin');
    if (!hand || !skin) return;
    hand.active = false;
    skin.addChild(hand);
  }

  setWeaponVisible(visible: boolean): void {
    this.weaponVisible = visible;
    if (this.weaponNode) this.weaponNode.active = visible;
  }

  // On a mount

  async getHorseModel(horseId: number): Promise<void> {
    const row = CFG_HorseConfig.getOrNull(horseId);
    const skin = row && (await this.loadBody(ownModel(), [], true));
    if (!skin) return;
    const path = `${Bundles.HORSE}${row.model}/${row.model}`;
    const { bodyX, bodyY, headX, headY } = row.offset;
    void this.saddle('head', `${path}_1_ui`, skin.getChildByName('horse_head'), headX, headY);
    void this.saddle('mount', `${path}_2_ui`, skin.getChildByName('horse_body'), bodyX, bodyY);
    this.playAni(row.roleAni);
  }
  private async saddle(part: 'head' | 'mount', path: string, place: Node | null, x: number, y: number): Promise<void> {
    const node = await this.fetch(part, path);
    const player = this.parts.body;
    if (!node || !player) return;
    place?.addChild(node).setPosition(x, y);
    this.putHand(node.getChildByName('handNode'), REIN_HAND);
    const seat = node.getChildByName('roleNode');
    for (const rider of [this.ske_foot, this.ske]) if (rider) seat?.addChild(rider.node).setPosition(0, 0);
    player.scale = MOUNTED_SCALE;
  }

  // Movement and colour

  get ske(): Skeleton | null {
    return this.skeletonOf('ske');
  }
  get ske_foot(): Skeleton | null {
    return this.skeletonOf('ske_foot');
  }
  get ske_hand(): Skeleton | null {
    return this.hand?.getComponent(Skeleton) ?? null;
  }
  get ske_weapon(): Skeleton | null {
    return this.parts.weapon?.getComponent(Skeleton) ?? null;
  }
  private get weaponNode(): Node | null {
    return this.parts.body?.find('weaponNode') ?? null;
  }
  private skeletonOf(name: string): Skeleton | null {
    return this.parts.body?.find(name)?.getComponent(Skeleton) ?? null;
  }

  /** What doesn't repeat ends in rest, except death. A hero still on his way arrives in it. */
  playAni(clip: string, loop = true): void {
    const { ske, ske_foot } = this;
    if (!ske) {
      this.clip = clip;
      this.loops = loop;
    }
    for (const part of [ske, ske_foot]) if (part) playClip(part, clip, loop);
    this.playWeaponAni(clip, loop);
  }
  playHeroAction(clip: string): void {
    this.playAni(clip);
  }
  playWeaponAni(clip: string, loop = true): void {
    if (this.ske_weapon) playClip(this.ske_weapon, clip, loop);
  }

  /** All attacks, one after the other. */
  playAnimationLoop(): void {
    this.currentAnimIndex = 0;
    this.playShowcase();
  }
  private playShowcase(): void {
    const clip = SHOWCASE[this.currentAnimIndex]!;
    const next = (): void => {
      this.currentAnimIndex = (this.currentAnimIndex + 1) % SHOWCASE.length;
      this.playShowcase();
    };
    for (const part of [this.ske, this.ske_foot, this.ske_weapon]) part?.play(clip, false, next);
  }
  getRandomAction(clips: readonly string[]): string | undefined {
    return clips[Math.floor(Math.random() * clips.length)];
  }

  /** Also of parts that are still on their way. */
  setColor(color: number): void {
    this.tint = color;
    this.paintParts();
  }
  private paintParts(): void {
    for (const part of [this.ske, this.ske_foot, this.ske_hand, this.ske_weapon]) if (part) part.node.color = this.tint;
  }
}

function ownModel(): number {
  const actor = App.acModel;
  return actor ? modelOf(actor) : 0;
}

/** His costume, or else his own body. */
function modelOf(actor: ActorPropertyModel): number {
  const costume = actor.getPropValueAsNumber(Prop.DressUpHero);
  return (costume > 0 && CFG_DressUp.getOrNull(costume)?.model) || (CFG_Hero.getOrNull(actor.getHeroId())?.model ?? 0);
}
