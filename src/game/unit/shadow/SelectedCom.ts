import type { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import { VoMonster } from '../VoMonster';
import type { VoUnit } from '../VoUnit';

const ENEMY = 0xfb5762;
const FRIEND = 0x65b4ff;

/** The ring under a unit that is selected or locked on. */
export class SelectedCom extends Component {
  spr!: Sprite;

  init(record: VoUnit): void {
    this.spr.node.color = record instanceof VoMonster ? ENEMY : FRIEND;
  }
}
