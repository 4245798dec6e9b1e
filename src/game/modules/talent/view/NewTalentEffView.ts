/*
 * Announces what a large talent brings, with a picture and a text by the kind of effect. The
 * picture and text are there from the start; after a short delay the light or flash follows. For
 * weapons the bag first shows all but the newest one, which then arrives in its place.
 */
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { Flash } from '../../commonComp/lights/Flash';
import type { LoopingLight } from '../../commonComp/lights/LoopingLight';

interface Effect {
  /**
   * The kind, then a count that matters for weapons; a missing entry is taken as 1.
   */
  readonly data: readonly number[];
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TALENT_EFF_VIEW]: Effect;
  }
}

/**
 * The kind that adds a place for a weapon.
 */
const WEAPONS = 4;
/**
 * As many as the bag has places for; the text counts out of the same 3.
 */
const MOST_WEAPONS = 3;
const NEW = markup`<color=#EED757>获得新天赋：</color>`;
const TEXTS = {
  1: markup`${NEW}全属性提升`,
  2: markup`${NEW}深渊秘境钞票加成提升`,
  3: markup`${NEW}深渊秘境掉落加成提升`,
  5: markup`${NEW}深渊秘境宝箱品质提升`,
} as const;
const DELAY = 0.3;
/** Kinds behind which the light goes on. */
const LASTING: readonly number[] = [1, 5];
const LIGHT = 0xffe07a;

/** A large talent does something new: it says what. */
export class NewTalentEffView extends BaseView<Effect> {
  /** Pictures by the kind of the effect, from 1. */
  layouts: Node[] = [];
  /** Places for weapons in the bag of the abyss, each with its weapon. */
  places: Flash[] = [];
  /**
   * Same order as places, since addPlace uses one index for both.
   */
  weapons: Node[] = [];
  flash!: Flash;
  light!: LoopingLight;
  text!: RichTextEx;

  override showMask = true;
  override maskOpacity = 217;
  override canClickBgClose = true;

  protected override start(): void {
    const [kind = 1, count = 1] = this.viewData.data;
    // With data [4, 2] two places show and weapon 0 lies in the first. After the delay addPlace(1)
    // brings weapon 1. A count above 3 is treated as 3.
    const held = Math.min(count, MOST_WEAPONS);
    this.layouts.forEach((layout, i) => (layout.active = i + 1 === kind));
    this.places.forEach(({ node }, i) => (node.active = i < held));
    this.weapons.forEach((weapon, i) => (weapon.active = i < held - 1));
    // A kind without a text of its own gets that of kind 1.
    this.text.string =
      kind === WEAPONS
        ? markup`${NEW}深渊秘境玩法中,作战背包可携带武器<color=#EED757>(${held}/3)</color><color=#30E57C>+1</color>`
        : (TEXTS[kind as keyof typeof TEXTS] ?? TEXTS[1]);
    this.scheduleOnce(() => {
      if (LASTING.includes(kind)) this.light.show({ rays: LIGHT, glow: LIGHT });
      // Places count from 0, so the newest is held − 1.
      if (kind === WEAPONS) this.addPlace(held - 1);
      else this.flash.play();
    }, DELAY);
  }

  /** The new one begins empty. */
  private addPlace(place: number): void {
    const weapon = this.weapons[place]!;
    weapon.active = true;
    this.places[place]!.arrive(weapon);
  }
}
