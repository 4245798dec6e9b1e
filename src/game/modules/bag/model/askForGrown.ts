import { type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { MsgBox } from '../../msgBox/model/MsgBox';
import type { VoItemData } from './VoItemData';

const hasGrown = ({ star, refineLv, blessLv }: VoItemData): boolean => star > 0 || refineLv > 0 || blessLv > 0;

/** Stars, refinement and blessings aren't paid back: before such a thing goes, the player is asked. */
export function askForGrown(items: readonly VoItemData[], deed: Markup, go: () => unknown): unknown {
  const grown = items.find(hasGrown);
  if (!grown) return go();
  const box = new MsgBox();
  box.showVertical(
    markup`选中的<color=#EED757>${grown.getName()}</color>等已经培养过，${deed}后星级、精炼和祝福都不会返还，确定${deed}吗？`,
  );
  box.setOKCallBack(() => void go(), box);
  GlobalFunc.showMsgBox(box);
  return undefined;
}
