/*
 * Sets up a bench for trying out animations and their batching. Each kind in BENCH_KINDS gets a
 * row with a field for an id and a button to add it, and SpineRun puts what is added under the
 * player or weapon node on the screen at the right. A lamp with a limited slot range and a vertex
 * effect runs beside them.
 */
import { Button, Panel, Picture } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { EditBox } from '#src/engine/components/EditBox';
import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BatchCommponent } from '#src/framework/batching/BatchCommponent';
import { BENCH_KINDS, SpineRun } from '#src/game/modules/gallery/view/SpineRun';
import { warmAir } from '#src/game/modules/gallery/view/warmAir';

const $ = slots(SpineRun);
/**
 * The text inside is 24 narrower, 206, which leaves 12 pixels free at either end.
 */
const FIELD = [230, 40] as const;
/** Those of the lamp between its two marks. */
const SEEN = [1, 6] as const;

/**
 * Rows start at y 216 and go down by 56, so the seventh lies at -120. An eighth, at -176, would
 * run into the buttons at -206. The fields and add buttons have no slots; only the row's name
 * tells the kind. The background and the screen node share size and place, so change them
 * together.
 */
export default prefab(
  <node name="Canvas" size={[1366, 768]}>
    <Canvas />
    <SpineRun />
    <Picture frame="input" size={[900, 560]} x={190} y={-40} tint={0x000000} slot={$.background} />
    <node name="lamp" x={500} y={-290} scale={1.4}>
      <Skeleton
        path="mapThing/other/lamp/ske"
        animation="animation"
        premultipliedAlpha
        slotRange={SEEN}
        vertexEffect={warmAir}
      />
    </node>
    <node name="screen" size={[900, 560]} x={190} y={-40} slot={$.screenNode}>
      <BatchCommponent />
      <node name="playerNode" slot={$.playerNode} />
      <node name="weaponNode" slot={$.weaponNode} />
    </node>
    <Panel kind="hud" size={[360, 520]} x={-490}>
      {BENCH_KINDS.map((kind, i) => (
        <node name={kind} y={216 - i * 56}>
          <Picture frame="input" size={FIELD} x={-50}>
            <node size={[FIELD[0] - 24, FIELD[1]]} color={0xffffff}>
              <EditBox placeholder={`${kind}路径下的id`} maxLength={32} />
            </node>
          </Picture>
          <Button label="添加" size={[88, 44]} x={120} />
        </node>
      ))}
      <Button label="强制合批" size={[108, 44]} x={-114} y={-206} slot={$.forceBtn} />
      <Button label="清理" size={[108, 44]} y={-206} slot={$.clearBtn} />
      <Button label="显示纹理" size={[108, 44]} x={114} y={-206} slot={$.btnTex} labelSlot={$.btnText} />
    </Panel>
  </node>,
);
