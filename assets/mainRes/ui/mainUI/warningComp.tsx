import { FILL, Picture } from '#kit';
import { Animation } from '#src/engine/components/Animation';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';

/** The edges of the screen glow while the hero is nearly dead. */
export default prefab(
  <node name="warningComp" size={[1366, 768]}>
    <Widget margins={FILL} />
    <Animation
      clips={[
        {
          name: 'glow',
          seconds: 1.2,
          repeats: true,
          tracks: {
            edge: {
              opacity: [
                [0, 90],
                [0.5, 230],
                [1.2, 90],
              ],
            },
          },
        },
      ]}
    />
    <Picture name="edge" frame="edge-warning" size={[1366, 768]}>
      <Widget margins={FILL} />
    </Picture>
  </node>,
);
