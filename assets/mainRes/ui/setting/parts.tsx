import { Heading, IconButton, Picture, type Place, Text } from '#kit';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import type { UIButton } from '#src/game/component/buttons/UIButton';

/** Of everything on a page, in the middle of the window. */
export const WIDTH = 908;
export const LEFT = -WIDTH / 2;

/** The name of a group, and a button that explains it. */
export const Group = ({ text, y, help }: { text: string; y: number; help?: SlotsOf<UIButton> }) => (
  <node y={y}>
    <Heading text={text} x={LEFT} width={440} />
    {help ? <IconButton frame="button-help" size={[34, 34]} x={-LEFT - 20} slot={help} /> : null}
  </node>
);

export const Row = ({ text, children, ...place }: Place & { text?: string; children?: Children }) => (
  <Picture frame="row" size={[WIDTH, 58]} {...place}>
    {[
      ...(text ? [<Text text={text} look="tab" color="name" x={LEFT + 20} anchor={[0, 0.5]} maxWidth={126} />] : []),
      ...(children ? [children].flat() : []),
    ]}
  </Picture>
);
