import { gameProto } from '#proto';
import type { Feature } from '../../Feature';
import { allOwned } from './model/artifacts';

const { emAC_ArtifactCnt } = gameProto.enum_def.ActorCondition;

/** Artifacts. */
export const artifact = {
  conditions: { met: { [emAC_ArtifactCnt]: ({ value }) => allOwned().length >= value } },
} satisfies Feature;
