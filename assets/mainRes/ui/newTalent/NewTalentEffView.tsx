import { Crest, Picture, Rich, Struck } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NewTalentEffView } from '#src/game/modules/talent/view/NewTalentEffView';

const $ = slots(NewTalentEffView);
const KINDS = ['func-talent', 'currency-coin', 'func-bag', null, 'func-recharge'] as const;

export default prefab(
  <node name="newTalentEffView" size={[1366, 768]}>
    <NewTalentEffView />
    <Picture frame="lamp-rays" size={[620, 620]} y={80} opacity={150} />
    <Crest text="获得新天赋" y={-90} />
    <Picture frame="reward-band" size={[900, 90]} y={-164}>
      <Rich look="itemName" color="name" slot={$.text} />
    </Picture>
    <Struck size={150} y={80} slot={$.flash}>
      {KINDS.map((frame, i) => (
        <node name={`eff${i + 1}`} active={false} slot={$.layouts[i]}>
          {frame ? (
            <Picture frame={frame} size={[150, 150]} />
          ) : (
            [-150, 0, 150].map((x, slot) => (
              <Picture frame="cell-05" size={[120, 120]} x={x}>
                <Picture frame="func-forge" size={[90, 90]} active={false} nodeSlot={$.slots[slot]} />
              </Picture>
            ))
          )}
        </node>
      ))}
    </Struck>
  </node>,
);
