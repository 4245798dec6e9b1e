/*
 * Draws the bodies of the physics anew at each late update. It reads the library's fixtures and
 * not the colliders, so a collider changed without `apply` still shows its old shape.
 */
import type { ChainShape, CircleShape, PolygonShape } from 'planck';
import { Graphics } from '../components/Graphics';
import { Component } from '../node/Component';
import { physics } from './physics';

const SHAPE = 0x58e29c;
const BOX = 0xd060ff;
const WIDTH = 3;

/** For testers: what the physics knows, each shape in its bounding box. Its node lies where the world begins. */
export class PhysicsOutlines extends Component {
  private pen!: Graphics;

  protected override onLoad(): void {
    this.pen = this.node.addComponent(Graphics);
  }

  protected override lateUpdate(): void {
    const { pen } = this;
    pen.clear();
    for (const body of physics.bodies())
      for (let fixture = body.getFixtureList(); fixture; fixture = fixture.getNext()) {
        const shape = fixture.getShape() as CircleShape | PolygonShape | ChainShape;
        // A chain has one child for each edge, so an outline gets a box around each of them;
        // circles and polygons have a single child.
        for (let part = 0; part < shape.getChildCount(); part++) {
          const { lowerBound: low, upperBound: high } = fixture.getAABB(part);
          pen.line([low, { x: high.x, y: low.y }, high, { x: low.x, y: high.y }, low], WIDTH, BOX);
        }
        if (shape.getType() === 'circle') {
          const { x, y } = body.getWorldPoint((shape as CircleShape).getCenter());
          pen.ring(x, y, shape.getRadius(), WIDTH, SHAPE);
        } else {
          const outline = (shape as PolygonShape | ChainShape).m_vertices.map((corner) => body.getWorldPoint(corner));
          // A polygon doesn't repeat its first corner, so the line is closed here. A closed chain
          // does, and its last stretch then has no length.
          pen.line([...outline, outline[0]!], WIDTH, SHAPE);
        }
      }
  }
}
