/*
 * Checks how attributes of equipment are gathered, summed, compared and coloured, against small
 * made-up config tables instead of the real ones. The tables must be in place before the tests
 * run, and the ids in them have to match those of the pieces that the tests build. The equipment
 * manager is one shared instance, so the strengthening of the slot is set again before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { Logger } from '../../../../framework/log/Logger';
import { I18nManager } from '../../../../manager/texts/I18nManager';
import { EquipmentData } from './EquipmentData';
import { EquipmentManager } from './EquipmentManager';
import { bonusesOf, bonusOn, Compared, compare, ownAttrs, rollColor, starAttrs } from './pieceAttrs';

const [HP, ATTACK, DEFENCE, CRIT] = [Attr.aMaxHpAdd, Attr.aAttackAdd, Attr.aDefenceAdd, Attr.attrCrit];
const SWORD = 1;
const BLADE = 2;
const STAGE = 3;

// The outer keys are what the code looks up: the sword's `attsType` 4 leads to the star row 4, its
// refinement 3 to the refined row 3.
testTables({
  CFG_Item_Int: {
    [SWORD]: { id: SWORD, type: 0, attsType: 4, showColor: 3, staitcAttrs: [{ type: ATTACK, value: 50 }] },
    [BLADE]: { id: BLADE, type: 22, attsType: 1, showColor: 1 },
  },
  CFG_ElementEquip: {
    [BLADE]: {
      [STAGE]: {
        id: BLADE,
        attr: [
          { type: Attr.aPhysicalPower, value: 60 },
          { type: DEFENCE, value: 5 },
        ],
      },
    },
  },
  CFG_EquipStrongAttr: { 1: { 7: { id: 1, attr: [{ type: ATTACK, value: 100 }] } } },
  CFG_EquipWeaponStarAttr: {
    4: {
      2: {
        id: 4,
        attr: [
          { type: ATTACK, v0: 10, v1: 5 },
          { type: HP, v0: 0, v1: 0 },
          { type: CRIT, v0: 1, v1: 2 },
        ],
      },
    },
  },
  CFG_EquipWeaponRefined: { 3: { id: 3, attr: [{ type: HP, value: 9 }] } },
  CFG_EquipWeaponStarRandom: { 2: { [CRIT]: { id: 1, min: 10, max: 110 } } },
});
Logger.enable = false;
App.register({ I18nManager: () => I18nManager.getInstance() });
const manager = EquipmentManager.instance;

/** Two stars, refined three times. */
function sword(): EquipmentData {
  const piece = new EquipmentData();
  piece.initData(new gameProto.proto_common.UserItem({ id: SWORD, count: 1, strong: 2, quality: 3 }), 0);
  return piece;
}

// Slot 0 is the sword's own type, so its level 7 finds the row worth 100 attack.
beforeEach(() => manager.updateEquipGridStrongData([{ pos: 0, strong: 7 }]));

test('what was done to a piece adds up, but strengthening belongs to what is worn', () => {
  const piece = sword();
  const sums = (isWorn: boolean) => {
    const bonuses = bonusesOf(piece, isWorn);
    return [bonuses.map(({ source }) => source).join('+'), ...[HP, ATTACK].map((type) => bonusOn(type, bonuses))];
  };
  // The order is life, attack, defence; the item row gives only attack.
  expect(ownAttrs(piece).map(({ value }) => value)).toEqual([0, 50, 0]);
  // Worn, attack is 100 from strengthening plus 20 from stars (10 + 2 × 5). In the bag only the 20
  // remain. The 9 life come from refining in both cases.
  expect([sums(true), sums(false)]).toEqual([
    ['强化+星级+精炼', 9, 120],
    ['星级+精炼', 9, 20],
  ]);
  // Attack is left out as a base attribute, and life as well; crit is 1 + 2 × 2 = 5.
  expect(starAttrs(piece)).toMatchObject([{ type: CRIT, value: 5 }]);
});

test('a piece of an element gives what its stage gives, besides its power', () => {
  // Only the fields that `ownAttrs` reads for element gear are set; type 22 makes it such a piece.
  const blade = Object.assign(new EquipmentData(), { itemType: 22, itemConfigId: BLADE, stageLv: STAGE });
  expect(ownAttrs(blade)).toMatchObject([{ type: DEFENCE, value: 5 }]);
});

test.each([
  ['more', [ATTACK, 40], Compared.Better],
  ['less', [ATTACK, 60], Compared.Worse],
  ['as much', [ATTACK, 50], Compared.Same],
  ['what the other lacks', [HP, 50], Compared.Better],
] as const)('%s than the worn piece is marked', (_, [type, value], mark) => {
  // The own piece always has 50 attack and the row describes the worn one, so a worn 40 makes the
  // own value better.
  const [own, worn] = ComAttr.toComAttrArray([
    { type: ATTACK, value: 50 },
    { type, value },
  ]);
  // The last argument decides only the life row, where the worn piece has no attack to compare
  // with.
  expect(compare(own!, [worn!], Compared.Better)).toBe(mark);
});

// The range for crit at two stars is 10 to 110, so these rolls lie at 0, half and all of it.
test.each([
  [10, '#74cea6'],
  [60, '#e4ad57'],
  [110, '#ff5a59'],
])('a roll of %i has its colour', (value, color) => {
  expect(rollColor(sword(), Object.assign(new ComAttr(), { type: CRIT, value }))).toBe(color);
});
