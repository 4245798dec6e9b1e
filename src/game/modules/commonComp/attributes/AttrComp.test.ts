/*
 * Checks that an attribute cell names the learned skill when it shows a property of the player,
 * and the kind of attribute when it is given a fixed value. Small tables and a stub hero supply
 * the data, and one component goes through both entry calls in turn.
 */
import { expect, test } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_BuffType_Const as Kind } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { Label } from '../../../../engine/components/Label';
import { Node } from '../../../../engine/node/Node';
import { EventManager } from '../../../../manager/event/EventManager';
import { I18nManager } from '../../../../manager/texts/I18nManager';
import { AttrComp } from './AttrComp';

const LEARNED = 14;
const SKILL = 5;

test('only a property of the player names the skill that was learned', () => {
  testTables({
    CFG_BuffType: { [Kind.aLearnPassiveSkill]: { id: Kind.aLearnPassiveSkill, name: '学会被动技能' } },
    CFG_PassiveSkill_Int: { [SKILL]: { id: SKILL, name: '坚韧' } },
    CFG_PropId: { [LEARNED]: { id: LEARNED, attrId: Kind.aLearnPassiveSkill } },
  });
  // The stub hero answers every property with SKILL, so the value is 5 in both calls and only its
  // source differs.
  App.register({
    EventManager: () => EventManager.getInstance(),
    I18nManager: () => I18nManager.getInstance(),
    UserController: () =>
      ({ heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: () => SKILL } }) } }) as never,
  });
  const attribute = new Node().addComponent(AttrComp);
  const name = (attribute.labName = new Node().addComponent(Label));
  attribute.labNum = new Node().addComponent(Label);
  attribute.initAttr(Kind.aLearnPassiveSkill, SKILL);
  // Kept now, because the second call writes to the same label.
  const fixed = name.string;
  attribute.initAttrPropId(LEARNED);
  expect([fixed, name.string]).toEqual(['学会被动技能', '坚韧']);
});
