/** What the pages of treasures have in common. */

import { tagFor } from '#scene/tagFor';
import { Thing } from './items';

const DragonRing = tagFor('render.item.lingbao.DragonRing', 'box');

/** A treasure in the ring of its dragon, 400 x 400: `view.dragon.value = 0.4` turns it to gold. */
export const Guarded = (props: { x: number; y: number }) => (
  <box width={400} height={400} {...props}>
    <Thing var="boxItem" size={190} x={105} y={105} />
    <DragonRing var="dragon" width={400} height={400} mouseThrough>
      <image skin="ui/combine/dragon.png" />
      {[0, 1, 2, 3, 4, 5, 6, 7].map((part) => (
        <image name={`gold${part}`} skin={`ui/combine/dragon_gold${part}.png`} visible={false} />
      ))}
      <image skin="ui/combine/dragon_head.png" x={158} y={-38} />
    </DragonRing>
  </box>
);
