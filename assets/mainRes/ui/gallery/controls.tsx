import { prefab } from '#src/engine/prefab/prefab';
import { WidgetSection } from './widgets';

/** Steppers, gauges, countdowns and the like, at work. */
export default prefab(
  <node name="controls" size={[1160, 740]}>
    <WidgetSection y={190} />
  </node>,
);
