/*
 * Lays out a single small text whose QualityLabel goes to DropNumObj.
 */
import { LOOKS } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { DropNumObj } from '#src/game/unit/info/DropNumObj';

/**
 * The slot takes the QualityLabel; the Label beside it carries the style.
 */
const $ = slots(DropNumObj);

/** What lies on the ground. */
export default prefab(
  <node name="dropNum">
    <DropNumObj />
    <node name="lab">
      <QualityLabel slot={$.lab} />
      <Label style={LOOKS.fieldSmall} />
    </node>
  </node>,
);
