/*
 * Lays out the page that blesses relics: the relic on its stand, six cells in two columns, and a
 * sheet with the level, the growth, the results, two guards and the action. RelicBlessPanel has
 * details and empty as separate nodes, so it can swap one for the other.
 */
import { ActionRow, EquipmentCell, growthRow, LevelStep, List, RoundButton, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RelicBlessPanel } from '#src/game/modules/equipment/upgrade/RelicBlessPanel';
import { BigPiece, Hint, INSIDE, PANEL, Sheet } from './parts';
import { Guard, outcome } from './relics';

const $ = slots(RelicBlessPanel);

/**
 * The details lie inside the Sheet and count from its middle, while the hint lies outside and has
 * to add PANEL.x and PANEL.y itself. Cell 4 gets x 145 and y 190 - 130 = 60.
 */
export default prefab(
  <node name="relicBless">
    <RelicBlessPanel />
    <BigPiece x={-147} y={12} slot={$.stage} />
    <RoundButton name="btnBag" icon="func-bag" label="前往装备" x={145} y={-238} slot={$.btnBag} />
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <EquipmentCell x={i < 3 ? -439 : 145} y={190 - (i % 3) * 130} slot={$.cells[i]} />
    ))}
    <Sheet title="遗物祝福">
      <node name="details" slot={$.details}>
        <LevelStep size={46} y={200} slot={$.level} />
        <List size={[INSIDE, 126]} y={102} cell={growthRow} slot={$.attrs} />
        <List size={[INSIDE, 62]} y={0} rows={1} cell={outcome} slot={$.results} />
        <Guard label="等级保护" x={-103} y={-74} slot={$.levelGuard} />
        <Guard label="装备保护" x={103} y={-74} slot={$.itemGuard} />
        <ActionRow label="祝福" prices={2} width={INSIDE} y={-256} slot={$.action} />
      </node>
    </Sheet>
    <node name="empty" slot={$.empty}>
      <Text text="装备后可祝福" look="itemName" color="name" x={-147} y={12} />
      <Hint text="装备遗物后才可祝福" x={PANEL.x} y={PANEL.y} />
    </node>
  </node>,
);
