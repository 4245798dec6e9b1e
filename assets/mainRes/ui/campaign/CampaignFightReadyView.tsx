/*
 * Stages the opening of a campaign fight: two parties slide in from the sides while the versus
 * sign shrinks into place between them. Both parties come from one function, which mirrors a
 * single table of places. The name plates lie over the parties, and the view fills their names by
 * slots. A touch block covers the screen meanwhile.
 */
import { FILL, Picture, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ComponentAnimation, MoveDirection } from '#src/game/component/pictures/ComponentAnimation';
import { CampaignFightReadyView } from '#src/game/modules/campaign/view/CampaignFightReadyView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { FillWindow } from '#src/manager/views/FillWindow';
import { TOWNS } from './towns';

const $ = slots(CampaignFightReadyView);

/** Seen from the middle: the one who leads stands before the others. */
const PLACES = [
  { x: 456, y: -196, scale: 1.6 },
  { x: 340, y: -250, scale: 2.1 },
  { x: 214, y: -196, scale: 1.6 },
] as const;
/** Three travellers of each town. */
const HEROES = [
  [4, 1, 5],
  [2, 3, 6],
] as const;
/**
 * Shared by the slide of the parties and the shrinking of the versus sign, so that both end
 * together.
 */
const SECONDS = 0.35;

const Party = ({ side }: { readonly side: 0 | 1 }) => {
  // Places are written for the right half; this sign turns them to the left one. The first hero
  // stands at 456 for side 1 and at -456 for side 0.
  const outwards = side ? 1 : -1;
  const { flag } = TOWNS[side];
  // Each party moves towards the middle: the left one to the right, the right one to the left.
  const moveDirection = side ? MoveDirection.Left : MoveDirection.Right;
  // scaleX is -scale * outwards, so the left party keeps its facing (1.6) and the right one is
  // mirrored (-1.6). The zIndex lifts the middle hero over the third, who is drawn after it.
  return (
    <node name="party">
      <ComponentAnimation moveDirection={moveDirection} moveDistance={520} moveTime={SECONDS} />
      {[540, 130].map((x) => (
        <Picture frame={flag} size={[150, 191]} x={x * outwards} y={-110} />
      ))}
      {PLACES.map(({ x, y, scale }, i) => (
        <node name="hero" x={x * outwards} y={y} scaleX={-scale * outwards} scaleY={scale} zIndex={i === 1 ? 1 : 0}>
          <HeroCom heroId={HEROES[side][i]!} />
        </node>
      ))}
    </node>
  );
};

export default prefab(
  <node name="CampaignFightReadyView" size={[1366, 768]}>
    <CampaignFightReadyView />
    <Widget margins={FILL} />
    <TouchBlock />
    <node scaleX={-1}>
      <Picture frame="backdrop-versus" size={[1366, 768]}>
        <FillWindow scales />
      </Picture>
    </node>
    <Party side={0} />
    <Party side={1} />
    <node name="plates" size={[1366, 768]}>
      <FillWindow />
      {TOWNS.map(({ base }, side) => (
        <Picture frame="panel-hud" size={[470, 118]}>
          <Widget margins={side ? { right: 0, top: 56 } : { left: 0, top: 56 }} />
          <Picture frame={base} size={[92, 92]} x={side ? 152 : -152} />
          <Text look="windowTitle" x={side ? 92 : -92} anchor={[side, 0.5]} maxWidth={300} slot={$.names[side]!} />
        </Picture>
      ))}
    </node>
    <node name="versus" y={60}>
      <ComponentAnimation opacityTime={0.2} startScale={1.8} scaleTime1={SECONDS} />
      <Picture frame="versus" size={[300, 233]} />
    </node>
    <Picture frame="reward-band" size={[620, 64]} y={-334}>
      <Text text="星火远征 开战" look="title" />
    </Picture>
  </node>,
);
