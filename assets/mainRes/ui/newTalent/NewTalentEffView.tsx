/*
 * Celebrates a new talent with rays, a light, a crest and a line of text, around one of five
 * pictures. All five are built inactive on the same spot, so NewTalentEffView has to switch on the
 * one it wants through layouts.
 */
import { Crest, Light, Picture, Rich, Struck } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NewTalentEffView } from '#src/game/modules/talent/view/NewTalentEffView';

const $ = slots(NewTalentEffView);
/**
 * The position counts: index i becomes layouts[i] and the node eff(i + 1), so a new entry belongs
 * at the end. The null at index 3 is no picture but a row of three cells, 3 * 120 + 2 * 30 = 420
 * wide.
 */
const KINDS = ['func-talent', 'image/item/abyss_coin', 'func-bag', null, 'func-recharge'] as const;

/**
 * Each of the three cells has a flash of its own inside the common one, and its weapon starts
 * hidden.
 */
export default prefab(
  <node name="newTalentEffView" size={[1366, 768]}>
    <NewTalentEffView />
    <Picture frame="lamp-rays" size={[620, 620]} y={80} opacity={150} />
    <Light size={520} y={80} slot={$.light} />
    <Crest text="获得新天赋" y={-90} />
    <Picture frame="reward-band" size={[900, 90]} y={-164}>
      <Rich look="itemName" color="name" slot={$.text} />
    </Picture>
    <Struck size={150} y={80} slot={$.flash}>
      {KINDS.map((frame, i) => (
        <node name={`eff${i + 1}`} active={false} slot={$.layouts[i]}>
          {frame ? <node /> : <Layout kind="row" resize="container" gapX={30} />}
          {frame ? (
            <Picture frame={frame} size={[150, 150]} />
          ) : (
            [0, 1, 2].map((place) => (
              <Struck size={120} slot={$.places[place]}>
                <Picture frame="cell-05" size={[120, 120]} />
                <Picture frame="func-forge" size={[90, 90]} active={false} nodeSlot={$.weapons[place]} />
              </Struck>
            ))
          )}
        </node>
      ))}
    </Struck>
  </node>,
);
