/*
 * Builds the soul card window, with a stack of three pages and a column of side tabs that choose
 * between them. `SoulCardMainView` holds both the stack and the tabs.
 */
import { PageStack, Tab, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardMainView } from '#src/game/modules/equipment/soulCard/SoulCardMainView';

const $ = slots(SoulCardMainView);
const TABS = [
  ['魂卡', 'func-collection'],
  ['升级', 'func-power'],
  ['升星', 'star-on'],
] as const;
/**
 * The order must match `TABS`, since tabs and pages correspond by index. Each name becomes a path
 * such as `ui/equipstrengthen/soulCardBag`.
 */
const PAGES = ['soulCardBag', 'soulCardUpgrade', 'soulCardStar'];

export default prefab(
  <Window name="soulCardMainView" money={[$.money[0]!, $.money[1]!]}>
    <SoulCardMainView />
    <PageStack paths={PAGES.map((page) => `ui/equipstrengthen/${page}`)} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      {TABS.map(([label, icon], i) => (
        <Tab kind="side" label={label} icon={icon} x={-6} y={248 - i * 80} slot={$.tabs[i]} />
      ))}
    </node>
  </Window>,
);
