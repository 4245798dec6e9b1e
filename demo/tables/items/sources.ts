import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemId } from '../../../src/config/newCfg/items/StdItemId';
import { RUINS_PORTAL } from '../core/functions';
import { list } from '../table';
import { Prop } from '../words';
import { ELEMENT_GEAR, GEAR_ELEMENTS, gearId } from './armour';
import { BOSS_CARDS, SPONSOR_CARDS } from './privilegeCards';
import { THING } from './things';

// Where the player reads that he gets what he lacks.

/** The gear of all elements. */
const ELEMENT_PIECES = GEAR_ELEMENTS.flatMap((_, element) => ELEMENT_GEAR.map((_, kind) => gearId(element, kind)));

export const sources = [
  list(
    'CFG_MaterialItem',
    (
      [
        [
          ['strengthenStone', 'fineStone'],
          [
            ['icon_abyss', '深渊掉落', 1, FuncId.Abyss],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['skillPage'],
          [
            ['icon_secret_realm', '秘境首通', 1, FuncId.AbyssNew],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['weaponTicket', 'collectionTicket', 'artifactTicket'],
          [
            ['icon_gift', '活动奖励', 1, FuncId.BrilliantActivity],
            ['icon_shop', '商城购买', 0, FuncId.Shop],
          ],
        ],
        [
          ['starIron1', 'starIron2', 'starIron3', 'starIron4', 'starIron5'],
          [
            ['icon_refresh', '材料合成', 1, FuncId.Combine],
            ['icon_boss', '首领掉落', 0, FuncId.Boss],
          ],
        ],
        [['petFood', 'petBook', 'petLock'], [['icon_pet', '宠物探险', 1, FuncId.Pet]]],
        [['carrot', 'saddle', 'horseshoe', 'whistle'], [['icon_abyss', '奇遇副本', 1, FuncId.AbyssFubenAds]]],
        [
          ['blessing', 'protectCharm'],
          [
            ['icon_secret_realm', '秘境掉落', 1, FuncId.AbyssNew],
            ['icon_shop', '公会商店', 0, FuncId.Shop],
          ],
        ],
        [['heroBadge'], [['icon_task', '纹章奖励', 1, FuncId.Emblem]]],
        [['stageTicket'], [['icon_dice', '开服狂欢兑换', 1, FuncId.OpenServerCarnival]]],
        [['genesisTicket'], [['icon_carnival', '嘉年华兑换', 1, FuncId.PhysicsActivity]]],
        [SPONSOR_CARDS, [['icon_secret_realm', '秘境首通', 1, FuncId.AbyssNew]]],
        [BOSS_CARDS, [['icon_shop', '商城购买', 1, FuncId.Shop]]],
        [
          ['soulThread', 'soulCard'],
          [
            ['icon_boss', '魂卡首领', 1, FuncId.SoulCardBoss],
            ['icon_shop', '公会商店', 0, FuncId.Shop],
          ],
        ],
        [['gemDrill'], [['icon_abyss', '奇遇副本', 1, FuncId.AbyssFubenAds]]],
        [
          ['coin'],
          [
            ['icon_offline', '挂机收益', 1, FuncId.AbyssHangupReward],
            ['icon_recycle', '回收装备', 0, FuncId.BagRecycle],
          ],
        ],
        [
          ELEMENT_PIECES,
          [
            ['icon_task', '遗迹怪物掉落', 1, RUINS_PORTAL],
            ['icon_boss', '元素入侵', 0, FuncId.ElementalBoss],
          ],
        ],
      ] as const
    ).map(([things, source], i) => ({
      id: i + 1,
      struct: things.map((one) => {
        if (one === 'coin') return { id: 0, type: Prop.Coin };
        const id = typeof one === 'number' ? one : one === 'soulCard' ? StdItemId.soulCardAny : THING[one];
        return { id, type: Prop.Item };
      }),
      source: source.map(([icon, desc, hot, showWin]) => ({ icon, desc, hot, showWin })),
    })),
  ),
];
