/*
 * Lays out a band with a fixed heading, a title and a row of six equipment cells. SuitActiveCom
 * gets the band, the title and each cell through its slots.
 */
import { EquipmentCell, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SuitActiveCom } from '#src/game/modules/main/view/top/SuitActiveCom';
import { QualityName } from '../equipment/info/pieces';

const $ = slots(SuitActiveCom);
/** Armour has six slots, jewellery three. */
const MOST = 6;

/**
 * Only the band starts inactive; the root with SuitActiveCom on it does not. The row fits its
 * container to the cells: six of 72 and five gaps of 10 need 482 of the 680.
 */
export default prefab(
  <node name="suitActiveCom" size={[680, 170]}>
    <SuitActiveCom />
    <Picture frame="reward-band" size={[680, 170]} active={false} nodeSlot={$.body}>
      <Text text="套装激活" look="heading" color="heading" y={60} />
      <QualityName look="itemName" y={32} anchor={[0.5, 0.5]} maxWidth={420} slot={$.titleLab} />
      <node name="cells" size={[0, 72]} y={-28}>
        <Layout kind="row" gapX={10} resize="container" />
        {Array.from({ length: MOST }, (_, i) => (
          <EquipmentCell size={72} slot={$.cells[i]} />
        ))}
      </node>
    </Picture>
  </node>,
);
