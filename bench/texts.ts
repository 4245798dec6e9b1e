import { Container, Text } from 'pixi.js';
import { RichText } from '../src/engine/components/RichText';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { escape, joinMarkup, markup } from '../src/engine/parts/markup';

const NAMES = ['北辰', '雾隐的小刀', '阿梨', '青岚', '雪团'];
const WORDS = [
  '裂隙三缺一，来输出',
  '今晚八点打首领，别迟到',
  '谁有多余的月光草？可以换星尘',
  '刚刚在雪原看到了传说中的白鹿！',
];

/** What people say in a chat: a coloured name, a coloured item, and text between them. */
const lines = Array.from({ length: 50 }, (_, i) => [
  { color: '#65b4ff', text: `${NAMES[i % 5]}${i}：` },
  { color: '#d3d8de', text: WORDS[i % 4]! },
  { color: '#fe7d23', text: `[裂风战斧+${i}]` },
]);

/** A page of chat, line by line. */
export function ownChat(): void {
  lines.forEach((pieces, i) => {
    const node = stage.root.addChild(new Node());
    node.y = i * 30;
    const label = new RichText();
    label.maxWidth = 400;
    label.string = joinMarkup(
      pieces.map(({ color, text }) => markup`<color=${escape(color)}>${escape(text)}</color>`),
      '',
    );
    node.join(label);
  });
}

/** The same pieces as Pixi's own texts, side by side. */
export function plainChat(): Container {
  const list = new Container();
  lines.forEach((pieces, i) => {
    let x = 0;
    for (const { color, text } of pieces) {
      const label = new Text({ text, style: { fontFamily: 'sans-serif', fontSize: 20, fill: color }, x, y: i * 30 });
      x += label.width;
      list.addChild(label);
    }
  });
  return list;
}
