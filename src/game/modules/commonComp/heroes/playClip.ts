import { UnitAnim } from '../../../../config/GameDefine';
import type { Skeleton } from '../../../../engine/components/Skeleton';

/** What doesn't repeat ends in rest, except death. A figure whose data is still on its way begins with it. */
export function playClip(ske: Skeleton, clip: string, loop: boolean): void {
  if (ske.data && !ske.has(clip)) return;
  const rests = !loop && clip !== UnitAnim.dead;
  ske.onComplete = rests ? (ended) => ended === clip && ske.play(UnitAnim.idle, true) : null;
  ske.play(clip, loop);
}
