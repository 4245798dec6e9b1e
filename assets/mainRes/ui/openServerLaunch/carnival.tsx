/*
 * Builds the common window of a carnival: money display, backdrop, page stack, side tabs and
 * countdown. The caller supplies the view component as children, and its game page goes in front
 * of the three shared pages.
 */
import { Backdrop, PageStack, Picture, Rich, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { Tree } from '#src/engine/prefab/tree';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { CarnivalView } from '#src/game/modules/commonComp/rewards/CarnivalView';

/**
 * These slots belong to CarnivalView and not to the caller's class, so the component passed as
 * children must be one that carries them.
 */
const $ = slots(CarnivalView);
/**
 * Fills the label of the countdown component, which sits on the same inner node as the text's
 * parent.
 */
const time = slots(CustomTimeLab);

/** The window of a carnival: its game, then the pages that both carnivals share. */
export const Carnival = ({
  name,
  game,
  back,
  children,
}: {
  /**
   * Becomes the name of the window node.
   */
  name: string;
  /**
   * A full prefab path, used as it is; it takes index 0 of the stack, and the shared pages follow
   * at 1 to 3.
   */
  game: string;
  /**
   * A bare picture name, to which the folder texture/ui/bigBg/ is prepended.
   */
  back: string;
  children: Tree;
}) => (
  <Window name={name} money={[$.money[0]!, $.money[1]!]}>
    {children}
    <Backdrop frame={`texture/ui/bigBg/${back}`} pathSlot={$.back} />
    <PageStack
      paths={[
        game,
        ...['AdventureShopPage', 'DiamondGiftPage', 'DirectBuyPage'].map((page) => `ui/openServerLaunch/${page}`),
      ]}
      slot={$.pages}
    />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
    <Picture name="time" frame="badge-plate" size={[344, 34]} x={-321} y={268}>
      <node>
        <CustomTimeLab slot={$.countdownLab} />
        <Rich size={22} outline="black" color="gain" align="center" slot={time.lab} />
      </node>
    </Picture>
  </Window>
);
