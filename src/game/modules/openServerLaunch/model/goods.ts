import { CFG_OpenServerBase, CFG_PhysicBase } from '../../../../config/autoCFG/ConfigInterface';
import { Bundles } from '../../../utils/Bundles';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import { OfferKind } from '../../shop/model/offers';
import { LAUNCH_GIFTS, LAUNCH_STORE, PHYSICS_GIFTS, PHYSICS_STORE } from '../../shop/model/wares';

/** What the shared pages sell. */
interface Goods {
  readonly store: number;
  readonly gifts: number;
  readonly offers: OfferKind;
  /** The mount that one saves for, its name, and the coin that buys it. */
  readonly figure: () => ReturnType<typeof figures>[number] | undefined;
  readonly prize: '电玩舞台' | '创世纪';
  readonly coin: '冒险币' | '物理币';
  /** The name of the shop, and what it is written on. */
  readonly shop: readonly [banner: string, ground: string];
  readonly giftBanner: string;
  readonly offerBanner: string;
  /** Pictures of the gifts, by their places. */
  readonly pictures: readonly string[];
}
const LAUNCH_ART = `${Bundles.OPEN_DAY_DICE}openServerLaunch/`;
const PHYSICS_ART = `${Bundles.PHYSICS_IMG}physicsActivity/`;
const figures = () => CFG_OpenServerBase.getOrign()?.model ?? [];

// biome-ignore format: a table
const LAUNCH: Goods = {
  store: LAUNCH_STORE, gifts: LAUNCH_GIFTS, offers: OfferKind.DirectBuy,
  figure: () => figures()[1], prize: '电玩舞台', coin: '冒险币',
  shop: [`${LAUNCH_ART}txt_kfkh_002`, `${LAUNCH_ART}box_kfkh_001`],
  giftBanner: `${LAUNCH_ART}bg_kfkh_007`, offerBanner: `${LAUNCH_ART}bg_kfkh_008`,
  pictures: ['gift_green', 'gift_bag', 'dice_gold', 'chest_violet'],
};
// biome-ignore format: a table
const PHYSICS: Goods = {
  store: PHYSICS_STORE, gifts: PHYSICS_GIFTS, offers: OfferKind.PhysicGame,
  figure: () => CFG_PhysicBase.getOrign()?.model[0], prize: '创世纪', coin: '物理币',
  shop: [`${PHYSICS_ART}txt_wlkh_xuanchuanyu_001`, `${PHYSICS_ART}box_wlkh_001`],
  giftBanner: `${Bundles.PHYSICS_IMG}bg_wlkh_banner_001`, offerBanner: `${Bundles.PHYSICS_IMG}bg_wlkh_banner_002`,
  pictures: ['gift_green', 'throwing_knife', 'gift_bag', 'chest_violet'],
};

/** The second number of the link that opened the window says whose goods they are. Without a link it is the first carnival. */
export const isLaunch = (opening: CarnivalOpening): boolean => !opening || opening[1] === 1;
export const goodsOf = (opening: CarnivalOpening): Goods => (isLaunch(opening) ? LAUNCH : PHYSICS);
