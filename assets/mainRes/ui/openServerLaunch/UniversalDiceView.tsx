/*
 * Lays out a dialog in which the player picks one of six die faces, with the price below them.
 */
import { Cost, Dialog } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { UniversalDiceView } from '#src/game/modules/openServerLaunch/view/UniversalDiceView';

const $ = slots(UniversalDiceView);

/**
 * The index runs from 0 while node names and pictures count from 1. Index 4, for instance, gives
 * Btn5 with face_5 at x -190 + 1 * 190 = 0 in the lower row, and fills faces[4].
 */
export default prefab(
  <node name="UniversalDiceView">
    <UniversalDiceView />
    <Dialog title="万能骰子" size={[680, 500]} closes>
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <node name={`Btn${i + 1}`} size={[146, 146]} x={-190 + (i % 3) * 190} y={i < 3 ? 98 : -68}>
          <Sprite picture={`image/feast/face_${i + 1}`} />
          <UIButton slot={$.faces[i]} />
        </node>
      ))}
      <Cost x={44} y={-196} slot={$.price} />
    </Dialog>
  </node>,
);
