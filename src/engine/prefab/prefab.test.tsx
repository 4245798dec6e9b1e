import { expect, test } from 'vitest';
import { Label } from '../components/Label';
import { Sprite } from '../components/Sprite';
import { Component } from '../node/Component';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { copy } from './copy';
import { instantiate, prefab, slots } from './prefab';

class ShopView extends Component {
  price!: Label;
  buy!: Sprite;
  tabs: Node[] = [];
  list!: Node;
  title = '';
  loadedWith = '';

  override onLoad(): void {
    this.loadedWith = `${this.title} ${this.price.string}`;
  }
  open(): void {}
}

const $ = slots(ShopView);
const price = { size: 20 };

/** A reusable piece of tree. */
const Plate = ({ text, slot }: { text: string; slot?: typeof $.price }) => (
  <node name="plate">
    <Label string={text} style={price} slot={slot} />
  </node>
);

const shop = prefab(
  <node name="shop" x={5} size={[400, 300]}>
    <ShopView title="Shop" />
    <Plate text="30 金币" slot={$.price} />
    <node name="buy">
      <Sprite slot={$.buy} />
    </node>
    <node name="list" slot={$.list} />
    <node name="first" slot={$.tabs[0]} />
    <node name="second" slot={$.tabs[1]} />
  </node>,
);

test('its pictures are also those of the parts that it makes later', () => {
  class Shelf extends Component {
    cell: object | null = null;
    signs: readonly object[] = [];
  }
  const picture = (path: string) => prefab(<node>{<Sprite picture={path} />}</node>);
  const shelf = prefab(
    <node>
      <Shelf cell={picture('cell')} signs={[picture('new'), picture('sold')]} />
      <Sprite picture="board" />
    </node>,
  );
  expect(shelf.pictures).toEqual(['cell', 'new', 'sold', 'board']);
});

test('a copy has its values and slots before anything runs, and knows the size of its texts', () => {
  const node = instantiate(shop);
  const view = node.getComponent(ShopView)!;
  expect([view.loadedWith, view.price.string, view.buy.node.name, view.list]).toEqual([
    '',
    '30 金币',
    'buy',
    node.find('list'),
  ]);
  expect(view.price.node.width).toBeCloseTo(20 * (0.478 + 0.509 + 0.2 + 2));
  stage.root.addChild(node);
  expect(view.loadedWith).toBe('Shop 30 金币');
  expect(instantiate(shop).getComponent(ShopView)!.price).not.toBe(view.price);
});

test('a copy of a living node points to its own parts and has not run', () => {
  const node = stage.root.addChild(instantiate(shop));
  const view = node.getComponent(ShopView)!;
  view.price.string = '20 金币';
  const twin = copy(node);
  const other = twin.getComponent(ShopView)!;
  expect([other.loadedWith, other.title, other.price.string]).toEqual(['', 'Shop', '20 金币']);
  expect(other.price.node.isChildOf(twin)).toBe(true);
  expect(other.tabs).toEqual([twin.find('first'), twin.find('second')]);
  stage.root.addChild(twin);
  expect(other.loadedWith).toBe('Shop 20 金币');
});

/** Never called: `tsc` fails if one of these compiles. */
export const mistakes = () => [
  // @ts-expect-error a misspelt property
  <Label sting="" />,
  // @ts-expect-error a number where a text belongs
  <Sprite picture={3} />,
  // @ts-expect-error a label's place taken by a sprite
  <Sprite slot={$.price} />,
  // @ts-expect-error a label's place taken by a node
  <node slot={$.price} />,
  // @ts-expect-error a method isn't a property
  <ShopView open={() => {}} />,
  // @ts-expect-error no such field in the view
  <Label slot={$.cost} />,
  // @ts-expect-error a missing property of a reusable piece
  <Plate />,
  // @ts-expect-error a class that isn't a component
  <Node />,
];
