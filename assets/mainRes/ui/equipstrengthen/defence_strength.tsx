/*
 * Lays out the page for strengthening armour, with the shared strengthening block and nine cells
 * in two columns around the piece.
 */
import { COLORS, EquipmentCell } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { DefenceStrengthPanel } from '#src/game/modules/equipment/upgrade/DefenceStrengthPanel';
import { INSIDE, PANEL } from './parts';
import { strengthening } from './strength';

const $ = slots(DefenceStrengthPanel);

/**
 * Five cells stand on the left and four on the right. Cell 8 is at y 228 - 3 * 118 = -126, which
 * leaves the foot of that column free for what is placed at y -238.
 */
export default prefab(
  <node name="defence_strength">
    <DefenceStrengthPanel />
    {strengthening($, '防具替换后，强化等级可无损转移。', { x: 145, y: -238 })}
    <node size={[30, 30]} x={PANEL.x - INSIDE / 2 + 136} y={PANEL.y + 262} color={COLORS.heading}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.FIT} slot={$.slotIcon} />
    </node>
    {[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => (
      <EquipmentCell x={i < 5 ? -439 : 145} y={228 - (i % 5) * 118} slot={$.cells[i]} />
    ))}
  </node>,
);
