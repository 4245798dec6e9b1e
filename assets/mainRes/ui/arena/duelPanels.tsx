/*
 * Builds the layout laid over a running duel, for any component that offers the four slots in
 * Holes. The full-size background button comes first, so the info node with the fighters and the
 * quit button lies above it. Its scale is fixed at 1 so that it doesn't shrink or grow when
 * pressed. The quit button shares the fighters' middle line: 6 + 112 / 2 and 39 + 46 / 2 both give
 * 62 from the top.
 */
import { Button, Duel, FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import type { Children, Slots } from '#src/engine/prefab/tree';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { DuelPanels } from '#src/game/modules/commonComp/fights/DuelPanels';

/**
 * Naming just these four lets a component other than DuelPanels pass its slots, as long as they
 * match in type.
 */
type Holes = Pick<Slots<DuelPanels>, 'info' | 'duel' | 'quitBtn' | 'background'>;

/** Over the world while two heroes fight: `panels` is the component, and `$` are its slots. */
export const duelPanels = (name: string, panels: Children, $: Holes, title = '') => (
  <node name={name} size={[1366, 768]}>
    {panels}
    <Widget margins={FILL} />
    <node name="background" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} slot={$.background} />
    </node>
    <node name="info" size={[1366, 768]} slot={$.info}>
      <Widget margins={FILL} />
      <node name="fighters" size={[952, 112]}>
        <Widget margins={{ centerX: 0, top: 6 }} />
        <StandsOnTop place={TopPlace.Run} />
        <Duel title={title} slot={$.duel} />
      </node>
      {/* On the same line: below it stand the fighters. */}
      <node name="quit" size={[120, 46]}>
        <Widget margins={{ centerX: -580, top: 39 }} />
        <Button label="退出" size={[120, 46]} slot={$.quitBtn} />
      </node>
    </node>
  </node>
);
