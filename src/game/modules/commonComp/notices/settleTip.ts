import { Layout } from '../../../../engine/components/Layout';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import type { BComponent } from '../../../component/base/BComponent';

/** What the sections of a tip take at most. More of them scroll. */
const MAX_HEIGHT = 530;
/** A tip appears when its texts and pictures have their sizes. */
const SETTLE_SECONDS = 0.2;
/** The same for small ones, which have little to load. */
export const SMALL_TIP_SECONDS = 0.16;

/** Between a tip and the lower edge of the window. */
const FREE_BELOW = 24;

/** What a tip says of its size to whoever places it, so that it ends clear of the window's lower edge. */
export const sizeWithGap = ({ width, height }: Node): Readonly<Record<'width' | 'height', number>> => ({
  width,
  height: height + FREE_BELOW,
});

/** The parts of a tip that scrolls: the sections, the window onto them, and the panel around everything. */
export interface TipColumn {
  readonly contentNode: Node;
  readonly sv: ScrollView;
}

/** Makes the window as high as the sections, as far as they may take room. */
export function fitColumn({ contentNode, sv }: TipColumn): void {
  ViewUtil.refreshLayout(contentNode.getComponent(Layout));
  sv.node.height = Math.min(contentNode.height, MAX_HEIGHT);
}

/** Lays a tip out while nobody sees it, and shows it when `place` has put it where it belongs. */
export function settleTip(
  owner: BComponent & TipColumn,
  panel: Node,
  place: () => void,
  seconds = SETTLE_SECONDS,
): void {
  owner.scheduleOnce(() => {
    fitColumn(owner);
    ViewUtil.refreshLayout(panel.getComponent(Layout));
  });
  appearLater(owner, [panel], seconds, place);
}

/** Shows the parts of a tip together, when their pictures have come. `place` puts them where they belong just before. */
export function appearLater(
  owner: Component,
  parts: readonly Node[],
  seconds = SETTLE_SECONDS,
  place?: () => void,
): void {
  for (const part of parts) part.opacity = 0;
  owner.scheduleOnce(() => {
    place?.();
    for (const part of parts) part.opacity = 255;
  }, seconds);
}
