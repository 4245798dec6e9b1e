/*
 * Shows a hero's figure and puts the changeable parts onto it: body, weapon, follower and mount.
 * The public methods choose a model and a placement and hand them to loadHero, which swaps the
 * body only when it must and then sets the weapon loading. Each of these parts comes through
 * fetch, which drops an answer that has been overtaken by a newer request. Clip, tint and weapon
 * visibility are kept in fields, because parts arrive at different times and must take up what was
 * asked for before they came.
 */
import { App } from '../../../../App';
import { CFG_DressUp, CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/BComponent';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Bundles } from '../../../utils/Bundles';
import { TitleCom } from '../../commonComp/dressUpModels';

/**
 * What is left out becomes x 0, y 0 and scale 1; a scale of 0 counts as 1 too.
 */
type Placement = readonly [x?: number, y?: number, scale?: number];

const DEFAULT_WEAPON = 3100000;
/**
 * Stands in for a weapon costume that has no row.
 */
const MISSING_WEAPON_SKIN = 3107010;
/** Ids above this are items and not costumes of a weapon. */
const LAST_WEAPON_SKIN = 9999;
const PREVIEW: Placement = [0, 0, 2];
const MOUNTED: Placement = [0, 0, 2.5];
const FOLLOWER_HEIGHT = 22;
const TITLE_ABOVE = 20;
const TITLE_SCALE = 0.75;
const SHOWCASE = [UnitAnim.attack1, UnitAnim.attack2, UnitAnim.attack3];
const WHITE = 0xffffff;

/** Parts that can be changed separately. Of several requests for one part the latest wins. */
type PartName = 'body' | 'weapon' | 'follower' | 'head' | 'mount';

/** A hero on a screen: the player's own or somebody else's, with his weapon, in a costume or on a mount. */
export class HeroCom extends BComponent {
  private actor: ActorPropertyModel | null = null;
  /** The model that is shown, or on its way. */
  private model = 0;
  /**
   * Null until the body has arrived and again after remove, so users of it must expect both.
   */
  private player: Node | null = null;
  /**
   * Number of the latest request for each part; fetch compares it again after the wait.
   */
  private readonly requests: Partial<Record<PartName, number>> = {};

  private clip = '';
  private loops = true;
  private tint = WHITE;
  private weaponVisible = true;

  protected override onLoad(): void {
    App.EventManager.addEventListener(`ACMODEL_PROP${Prop.CREATURE_WeaponId}`, this.onWeaponChange, this);
  }
  protected override onDestroy(): void {
    App.EventManager.removeEventListener(`ACMODEL_PROP${Prop.CREATURE_WeaponId}`, this.onWeaponChange, this);
    super.onDestroy();
  }
  /**
   * The event tells of any actor's weapon, so the handler decides whether it concerns the one
   * shown here.
   */
  private onWeaponChange(handler: string): void {
    if (this.actor?.handler === handler) this.changeWeapon();
  }

  // What is shown

  loadHeroActrualy(actor: ActorPropertyModel, clip = '', loop = true): void {
    this.actor = actor;
    this.clip = clip;
    this.loops = loop;
    void this.loadHero(modelOf(actor));
  }
  /** As he is now: he may change, this picture doesn't. */
  loadHeroCopy(actor: ActorPropertyModel): void {
    this.actor = actor.clone();
    void this.loadHero(modelOf(actor));
  }
  /**
   * An unknown hero gives model 0, and loadHero then leaves the picture as it is. Weapon 0 hangs
   * nothing new. The actor is filled in because updateWeapon reads the weapon costume from it.
   */
  changeHero(heroId: number, weaponId: number, placement: Placement = []): void {
    this.actor ??= mainHero();
    void this.loadHero(CFG_Hero.getOrNull(heroId)?.model ?? 0, placement, weaponId);
  }

  getDressHeroModel(costume: number): void {
    void this.loadHero(CFG_DressUp.getOrNull(costume)?.model ?? 0, PREVIEW, DEFAULT_WEAPON);
  }
  async showDressHeroModel(follower: number): Promise<void> {
    const skin = await this.loadMainHero(DEFAULT_WEAPON);
    if (!skin) return;
    // Follower 7 becomes follower_007; longer numbers stay as they are.
    const name = `follower_${String(follower).padStart(3, '0')}`;
    // The place stays on the skin and is used again, so the next follower replaces the last.
    const place = skin.getChildByName('hangingNode') ?? skin.addChild(new Node('hangingNode'), 0);
    const node = await this.fetch('follower', `${Bundles.HANGING}${name}`);
    if (node) replaceChildren(place, node).setPosition(0, FOLLOWER_HEIGHT);
  }
  async showDressHeroModelWithTitle(title: number, showTag: number): Promise<void> {
    const skin = await this.loadMainHero(DEFAULT_WEAPON);
    if (!skin) return;
    const node = skin.addChild(new Node('titleNode'));
    node.setPosition(0, skin.height + TITLE_ABOVE);
    node.scale = TITLE_SCALE;
    node.addComponent(TitleCom).initSp(title, showTag === 1);
  }
  async showDressHeroModelWithWeapon(costume: number): Promise<void> {
    const row = CFG_DressUp.getOrNull(costume);
    const owner = row && CFG_Item.getOrNull(row.owner);
    // Weapon 0 spares loading the weapon he holds, which the costume's would replace at once.
    if (!(await this.loadMainHero(0))) return;
    // Without an owning item the costume's id itself serves as the model, and 0 gives the default
    // weapon.
    await this.hangWeapon(owner ? row.model : costume || DEFAULT_WEAPON, owner?.hand ?? 0);
    // Starts body and weapon together, so that they keep in step.
    this.playAni(this.clip || UnitAnim.idle);
  }

  private loadMainHero(weaponId: number): Promise<Node | null> {
    const actor = mainHero();
    return actor ? this.loadHero(modelOf(actor), PREVIEW, weaponId) : Promise.resolve(null);
  }

  /** The skin that holds all parts, once it's there. Nothing if it can't be had or something else was asked for. */
  private async loadHero(model: number, placement: Placement = [], weaponId?: number): Promise<Node | null> {
    if (!model) return null;
    // The same model keeps its body and gets only a new placement and weapon. While a body is
    // still loading there is no player, so a second call fetches again and the first caller gets
    // null.
    if (model !== this.model || !this.player?.isValid) {
      this.remove();
      this.model = model;
      const player = await this.fetch('body', `${Bundles.MODEL}${model}/${model}_ui`);
      if (!player) return null;
      this.player = this.node.addChild(player);
      player.name = 'player';
      // A clip asked for during the wait starts here. The weapon comes later and starts in
      // hangWeapon.
      if (this.clip) this.playAni(this.clip, this.loops);
      this.paintParts();
    }
    const [x = 0, y = 0, scale = 1] = placement;
    this.player!.setPosition(x, y);
    this.player!.scale = scale || 1;
    // Undefined means the weapon he holds, 0 leaves the weapon alone. It isn't awaited, so the
    // skin may be handed out before the weapon hangs.
    if (weaponId !== 0) void this.updateWeapon(weaponId);
    return this.player!.find('Skin');
  }

  /**
   * Model 0 makes the next loadHero fetch a body even if the same one is wanted. The asset count
   * is cleared before destroy, while the node is still there.
   */
  private remove(): void {
    this.model = 0;
    this.clearSingleNodeAssetCount(this.player);
    this.player?.destroy();
    this.player = null;
  }

  /** A part that arrives after another was asked for in its place is given back. */
  private async fetch(part: PartName, path: string): Promise<Node | null> {
    // If request 1 is loading and a second call makes it 2, the first no longer matches on arrival
    // and is destroyed. Parts count separately, so head and mount can load side by side.
    const request = (this.requests[part] ?? 0) + 1;
    this.requests[part] = request;
    const node = await this.getPrefabNode(path).catch(() => null);
    const isWanted = this.isValid && this.requests[part] === request;
    if (node && isWanted) return node;
    // Forgets a body that failed. If a newer request is under way, the model is already that one's
    // and must stay.
    if (isWanted && part === 'body') this.model = 0;
    this.clearSingleNodeAssetCount(node);
    node?.destroy();
    return null;
  }

  // The weapon

  changeWeapon(): void {
    void this.updateWeapon();
  }
  /** Without an id: what he holds. */
  async updateWeapon(itemId?: number): Promise<void> {
    const actor = this.actor ?? mainHero();
    const id = itemId || actor?.getWeaponId() || 0;
    const item = CFG_Item.getOrNull(id);
    const skin = this.actor?.getPropValueAsNumber(Prop.DressUpWeapon) ?? 0;
    const hasSkin = skin > 0 && skin <= LAST_WEAPON_SKIN;
    // Without an item row the id itself is the model, and 0 gives the default weapon.
    const ownModel = item?.shape ?? (id || DEFAULT_WEAPON);
    // A costume dresses only a weapon that has an item row. Costume 12 takes the model of its own
    // row, or 3107010 without one; costume 0 or 10000 leaves the item's shape.
    const model = item && hasSkin ? (CFG_DressUp.getOrNull(skin)?.model ?? MISSING_WEAPON_SKIN) : ownModel;
    await this.hangWeapon(model, id === DEFAULT_WEAPON ? 1 : (item?.hand ?? 0));
  }

  private async hangWeapon(model: number, hand: number): Promise<void> {
    const weapon = await this.fetch('weapon', `${Bundles.WEAPON}${model}/${model}_ui`);
    // Looked up after the wait, because the body may have been replaced meanwhile.
    const place = this.player?.find('weaponNode');
    if (!weapon || !place) return;
    replaceChildren(place, weapon).name = 'ske_weapon';
    place.active = this.weaponVisible;
    this.closeHand(weapon, hand);
    // The tint and the clip were set before this weapon came, so it has to be given both now.
    this.paintParts();
    this.playWeaponAni(this.clip || UnitAnim.idle, this.loops);
  }

  /** The fist lies on the grip, over the weapon. */
  private closeHand(held: Node, kind: number): void {
    const hand = this.player?.find('handNode');
    const grip = held.getChildByName('hand') ?? held.getChildByName('handNode');
    if (!hand || !grip) return;
    // Kind 0 hides the fist and leaves it where it is.
    hand.active = kind > 0;
    if (!kind) return;
    grip.addChild(hand).setPosition(0, 0);
    hand.scale = 1;
    // Model 5 with kind 2 shows the attachment 5_hand2.
    hand.getComponent(Skeleton)?.setAttachment('hand', `${this.model}_hand${kind}`);
  }

  setWeaponVisible(visible: boolean): void {
    // Remembered, so that hangWeapon can hide a weapon that arrives later.
    this.weaponVisible = visible;
    const place = this.player?.find('weaponNode');
    if (place) place.active = visible;
  }

  // On a mount

  async getHorseModel(mountId: number): Promise<void> {
    const row = CFG_HorseConfig.getOrNull(mountId);
    const actor = mainHero();
    if (!row || !actor) return;
    // A fresh body is needed even for the same model, since an earlier ride has moved the rider's
    // parts out of the skin.
    this.remove();
    // Set before loading, so that the body arrives in the riding clip.
    this.clip = row.roleAni;
    const skin = await this.loadHero(modelOf(actor), MOUNTED, 0);
    if (!skin) return;
    const path = `${Bundles.HORSE}${row.model}/${row.model}`;
    const [head, body] = await Promise.all([this.fetch('head', `${path}_1_ui`), this.fetch('mount', `${path}_2_ui`)]);
    const { bodyX, bodyY, headX, headY } = row.offset;
    const [front, back] = [skin.getChildByName('horse_head'), skin.getChildByName('horse_body')];
    if (head && front) replaceChildren(front, head).setPosition(headX, headY);
    if (!body || !back) return;
    replaceChildren(back, body).setPosition(bodyX, bodyY);
    const seat = body.getChildByName('roleNode');
    // Feet and body become children of the mount's seat and so move with it.
    for (const name of ['ske_foot', 'ske']) {
      const rider = skin.getChildByName(name);
      if (rider && seat) seat.addChild(rider).setPosition(0, 0);
    }
  }

  // Movement and colour

  get ske(): Skeleton | null {
    return this.part('ske');
  }
  get ske_foot(): Skeleton | null {
    return this.part('ske_foot');
  }
  /**
   * Found by the name that hangWeapon gives to each weapon.
   */
  get ske_weapon(): Skeleton | null {
    return this.player?.find('ske_weapon')?.getComponent(Skeleton) ?? null;
  }
  private part(name: string): Skeleton | null {
    return this.player?.find(name)?.getComponent(Skeleton) ?? null;
  }

  /** What doesn't repeat ends in rest, except death. A hero still on his way arrives in it. */
  playAni(clip: string, loop = true): void {
    this.clip = clip;
    this.loops = loop;
    for (const ske of [this.ske, this.ske_foot]) if (ske) playOn(ske, clip, loop);
    this.playWeaponAni(clip, loop);
  }
  playHeroAction(clip: string): void {
    this.playAni(clip);
  }
  playWeaponAni(clip: string, loop = true): void {
    // A weapon that lacks the clip goes on with what it was playing.
    if (this.ske_weapon?.has(clip)) playOn(this.ske_weapon, clip, loop);
  }
  /** All attacks, one after the other. */
  playAnimationLoop(index = 0): void {
    const { ske } = this;
    const clip = SHOWCASE[index % SHOWCASE.length]!;
    // The end of the body's clip starts the next attack, so without a body skeleton the chain
    // doesn't begin. Index 4 gives 4 % 3 = 1, the second attack.
    ske?.play(clip, false, () => this.playAnimationLoop(index + 1));
    this.ske_foot?.play(clip);
    this.ske_weapon?.play(clip);
  }

  setColor(color: number): void {
    // Kept for parts that arrive later; they are painted when they are hung.
    this.tint = color;
    this.paintParts();
  }
  private paintParts(): void {
    for (const name of ['ske', 'ske_foot', 'handNode', 'ske_weapon']) {
      const node = this.player?.find(name);
      if (node) node.color = this.tint;
    }
  }
}

const mainHero = (): ActorPropertyModel | null => App.acModel as ActorPropertyModel | null;

/** His costume, or else his own body. */
function modelOf(actor: ActorPropertyModel): number {
  const costume = actor.getPropValueAsNumber(Prop.DressUpHero);
  // A costume without a row, or with model 0, falls back to the hero's own model. If that is
  // unknown too the result is 0, for which loadHero does nothing.
  return (costume > 0 && CFG_DressUp.getOrNull(costume)?.model) || (CFG_Hero.getOrNull(actor.getHeroId())?.model ?? 0);
}

function playOn(ske: Skeleton, clip: string, loop: boolean): void {
  const rest = loop || clip === UnitAnim.dead ? undefined : () => ske.play(UnitAnim.idle, true);
  // If the clip isn't taken and the skeleton has no data yet, its name is set as the animation
  // instead. With data there, such a clip is passed over.
  if (!ske.play(clip, loop, rest) && !ske.data) ske.animation = clip;
}

function replaceChildren(place: Node, child: Node): Node {
  // Goes through a copy, because destroying a child may change the list itself.
  for (const old of [...place.children]) old.destroy();
  return place.addChild(child);
}
