import { ScrollView } from '../../../../engine/components/ScrollView';
import { listen } from '../../../../engine/touch/listen';

/** A map stays where the finger leaves it, and never goes beyond its edges. */
export class MapScroll extends ScrollView {
  override horizontal = true;

  protected override onLoad(): void {
    listen(this.node, 'move', () => this.scrollTo(this.offset), { phase: 'down' });
  }

  protected override letGo(): void {
    this.finish();
  }
}
