import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Artifacts. Their state comes with the player's records. */
export class Artifact21 extends protocol(21, { unhandled: '未处理的神器子协议' }) {
  static sendArtifactUpgrade(id: number): void {
    send(gameProto.c_artifact_lv_up_1, { id });
  }
  /** `replace` pays with universal pieces. */
  static sendArtifactStar(id: number, replace: boolean): void {
    send(gameProto.c_artifact_star_up_2, { id, replace });
  }
  /** Id 0 empties the slot. */
  static sendArtifactFight(id: number, idx: number): void {
    send(gameProto.c_artifact_fight_3, { idx, id });
  }
}
