/*
 * Builds the window that holds the upgrade pages, with tabs along its left side, a bar of further
 * tabs and a stack of pages.
 */
import { PageStack, Tab, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { EquipStrengthMain } from '#src/game/modules/equipment/upgrade/EquipStrengthMain';

const $ = slots(EquipStrengthMain);

/**
 * The index also picks the handle in $.tabs and the height, from 248 down to 8 in steps of 80, so
 * the order counts.
 */
const TABS = [
  ['btnWeapon', '武器', 'icon_bb_000'],
  ['btnDefence', '防具', 'icon_bb_003'],
  ['btnRelic', '遗物', 'func-relic'],
  ['btnCombine', '合成', 'func-forge'],
] as const;
/**
 * These are prefab names under ui/equipstrengthen/, and a renamed prefab must be renamed here too.
 */
const PAGES = [
  'weapon_strength',
  'weapon_refine',
  'weapon_star',
  'defence_strength',
  'relicBless',
  'relic_exchange',
  'combineView',
];

export default prefab(
  <Window
    name="equipStrengthenMain"
    money={[$.money[0]!, $.money[1]!]}
    backdropSlot={$.backdrop}
    backdrop="texture/ui/bigBg/bg_zbyc_bj_001"
  >
    <EquipStrengthMain />
    <PageStack paths={PAGES.map((page) => `ui/equipstrengthen/${page}`)} slot={$.pages} />
    <Tabs x={235} y={259} slot={$.navBar} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      {TABS.map(([name, label, icon], i) => (
        <Tab kind="side" name={name} label={label} icon={icon} x={-6} y={248 - i * 80} slot={$.tabs[i]} />
      ))}
    </node>
  </Window>,
);
