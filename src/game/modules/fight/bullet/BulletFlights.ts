import { AppConfig } from '../../../../AppConfig';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import type { BulletComp } from './BulletComp';
import { forgetBodies, placeBodies } from './bodies';

/**
 * Moves all bullets of a layer, in steps of a thirtieth of a second however long the frames are. Between two steps they are
 * drawn ahead to where the next one leads. One call a frame does for hundreds.
 */
export class BulletFlights extends Component {
  private flights: BulletComp[] = [];
  /** Seconds that were not yet simulated. */
  private saved = 0;

  static of(layer: Node): BulletFlights {
    return layer.getComponent(BulletFlights) ?? layer.addComponent(BulletFlights);
  }
  add(flight: BulletComp): void {
    this.flights.push(flight);
    flight.begin();
  }

  protected override onDestroy(): void {
    forgetBodies();
  }

  protected override update(dt: number): void {
    const step = AppConfig.frameTime;
    this.saved += dt;
    for (; this.saved >= step; this.saved -= step) {
      placeBodies();
      for (const flight of this.flights) if (flight.isValid) flight.move(step);
      this.flights = this.flights.filter(({ isValid }) => isValid);
    }
    const share = this.saved / step;
    for (const flight of this.flights) flight.draw(share);
  }
}
