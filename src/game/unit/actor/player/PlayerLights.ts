import { Animation } from '../../../../engine/components/Animation';
import { Node } from '../../../../engine/node/Node';
import { CameraController } from '../../../camera/CameraController';
import { Bundles } from '../../../utils/Bundles';
import { PlayerSteps } from './PlayerSteps';

interface Place {
  readonly x?: number;
  readonly y?: number;
  /** Below 0 it lies behind the hero. */
  readonly zIndex: number;
}

/** Places around a hero for lights and words. */
const PLACES = {
  LevelUp_0: { zIndex: -3 },
  transfer_node1: { x: -10, zIndex: -2 },
  LevelUp_1: { zIndex: 1 },
  transfer_node2: { x: -10, y: -10, zIndex: 2 },
  transfer_node3: { x: -10, y: -10, zIndex: 3 },
  mount: { zIndex: 4 },
  BubbleNode: { y: 220, zIndex: 1000 },
} as const satisfies Readonly<Record<string, Place>>;
type PlaceName = keyof typeof PLACES;

const ARRIVAL = 'game/effect/bag/Hc_teleport_back';
const ARRIVAL_SECONDS = 0.5;
const AWAY_SECONDS = 2;

/** Lights around a hero: growth, travel, and the places where others put theirs. */
export abstract class PlayerLights extends PlayerSteps {
  /** Made when it's first needed: most of a crowd never grow or travel. */
  protected place(name: PlaceName): Node {
    const known = this.node.getChildByName(name);
    if (known) return known;
    const { x = 0, y = 0, zIndex }: Place = PLACES[name];
    const made = this.node.addChild(new Node(name));
    made.setPosition(x, y);
    made.zIndex = zIndex;
    return made;
  }

  getBubbleNode(): Node {
    return this.place('BubbleNode');
  }
  getBodyEffectBack(): Node {
    return this.onBody('TowerPortalBack', -1000);
  }
  getBodyEffectFront(): Node {
    return this.onBody('TowerPortalFront', 1000);
  }
  private onBody(name: string, zIndex: number): Node {
    const body = this.body ?? this.node;
    const known = body.getChildByName(name);
    if (known) return known;
    const made = body.addChild(new Node(name));
    made.zIndex = zIndex;
    return made;
  }

  override playLevelUpSpine(): void {
    const { LEVELUP } = Bundles;
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001_2/level_up_001_2`, this.place('LevelUp_0'));
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001/level_up_001`, this.place('LevelUp_1'));
  }

  /** In place of what still plays there. */
  playTransferSpine(path: string, place: PlaceName, onDone?: () => void): void {
    this.removeTransferSpine(place);
    void this.playLevelUpSpineOnNode(path, this.place(place), onDone);
  }
  removeTransferSpine(place: PlaceName): void {
    this.node.getChildByName(place)?.destroyChildren();
  }

  /** A teleport takes him away. If the server doesn't let him go, he's soon seen again. */
  vanish(): void {
    if (this.body) this.body.active = false;
    this.setShowdowVisible(false);
    this.scheduleOnce(this.appear, AWAY_SECONDS);
  }
  /** Elsewhere in the same scene. He's seen when the light around him has ended. */
  arrive(withLight: boolean): void {
    if (withLight) this.playTransferSpine(`${Bundles.TRANSFER}transferEff2`, 'transfer_node3', () => this.appear());
    else this.appear();
  }
  private appear(): void {
    this.unschedule(this.appear);
    if (this.body) this.body.active = true;
    this.setShowdowVisible();
  }

  /** He steps out of a portal that opens before and behind him. Without its pictures he's simply there. */
  async playTranferEndEffect(onDone?: () => void): Promise<void> {
    const parts = [ARRIVAL, `${ARRIVAL}_di`].map((path) => this.getPrefabNode(path).catch(() => null));
    const [front, back] = await Promise.all(parts);
    const end = (): void => {
      front?.destroy();
      back?.destroy();
    };
    if (!front || !back || !this.isValidUnit() || !this.skin) return end();
    const { skin } = this;
    skin.active = false;
    this.scheduleOnce(() => {
      skin.active = true;
      this.getBodyEffectFront().addChild(front);
      this.getBodyEffectBack().addChild(back);
      front.once('animationFinished', () => {
        end();
        CameraController.instance?.setZoomToNormal();
        onDone?.();
      });
      front.getComponent(Animation)?.play('Hc_teleport_back');
    }, ARRIVAL_SECONDS);
  }
}
