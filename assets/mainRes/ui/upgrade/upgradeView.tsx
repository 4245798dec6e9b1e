/*
 * Shows the level-up banner: rays, then a ribbon with the title, then a badge with the level
 * number slotted into UpgradeView. The badge comes last because its top overlaps the ribbon's
 * lower edge by 4.
 */
import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UpgradeView } from '#src/game/modules/tips/view/UpgradeView';

const $ = slots(UpgradeView);

/** The player has reached a new level. */
export default prefab(
  <node name="upgradeView" size={[1366, 768]}>
    <UpgradeView />
    <node name="banner" y={150} slot={$.banner}>
      <Picture frame="lamp-rays" size={[360, 360]} opacity={180} />
      <Picture frame="ribbon" size={[360, 64]}>
        <Text text="等级提升" look="title" color={0xffffff} y={4} />
      </Picture>
      <Picture frame="badge-level" size={[76, 76]} y={-66}>
        <Text look="windowTitle" color={0xffffff} slot={$.levelLb} />
      </Picture>
    </node>
  </node>,
);
