/*
 * Shows four full-size screens at once, each shrunk to 0.42 and masked: an ending won, an ending
 * lost and two open bands. At that scale 1366 by 768 becomes about 574 by 323, which fits the 580
 * by 350 between centres. GalleryEndings gets the heroes, lands and reward cells through slots, so
 * their indices must stay distinct across the screens.
 */
import { Ending, Heading, ItemCell, OpenBand, Stage } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { GalleryEndings } from '#src/game/modules/gallery/view/GalleryEndings';

const $ = slots(GalleryEndings);

/** A whole screen, made smaller. */
const Small = ({ x, y, children }: { readonly x: number; readonly y: number; readonly children: Children }) => (
  <node x={x} y={y} scale={0.42} size={[1366, 768]}>
    <Mask />
    {children}
  </node>
);

/**
 * Lays three cells 98 apart and gives them the slots from, from + 1 and from + 2. The four uses
 * pass 0, 3, 6 and 9, so together they take slots 0 to 11 without overlap; from = 6 takes 6, 7 and
 * 8.
 */
const Rewards = ({ x, y, from }: { readonly x: number; readonly y: number; readonly from: number }) => (
  <node x={x} y={y}>
    {[0, 1, 2].map((i) => (
      <ItemCell x={i * 98} slot={$.rewards[from + i]} />
    ))}
  </node>
);

/** Whole screens that several features share. */
export default prefab(
  <node name="endings" size={[1160, 740]}>
    <GalleryEndings />
    <Small x={-290} y={190}>
      <Ending isWon heroSlot={$.heroes[0]} landSlot={$.lands[0]}>
        <Heading text="通关奖励" width={640} x={-43} y={130} />
        <Rewards x={0} y={60} from={0} />
      </Ending>
    </Small>
    <Small x={290} y={190}>
      <Ending isWon={false} heroSlot={$.heroes[1]} landSlot={$.lands[1]}>
        <Heading text="保险箱" width={640} x={-43} y={130} />
        <Rewards x={0} y={60} from={3} />
      </Ending>
    </Small>
    <Small x={-290} y={-160}>
      <OpenBand top={240} height={470} title="路上的小帮手" light="none">
        <Stage width={300} x={-430} y={-190}>
          <node scale={2.2}>
            <HeroCom slot={$.heroes[2]} />
          </node>
        </Stage>
        <Rewards x={0} y={0} from={6} />
      </OpenBand>
    </Small>
    <Small x={290} y={-160}>
      <OpenBand top={62} height={378} title="升星成功">
        <Rewards x={-98} y={-120} from={9} />
      </OpenBand>
    </Small>
  </node>,
);
