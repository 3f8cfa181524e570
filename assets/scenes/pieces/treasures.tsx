/** What the pages of treasures have in common. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Dot } from './entries';
import { Thing } from './items';
import { Text } from './texts';

const DragonRing = tagFor('render.item.lingbao.DragonRing', 'box');

/**
 * A treasure in the ring of its dragon, 400 x 400: `view.dragon.value = 0.4` turns it to gold.
 * Where there are two, each has a number behind its names.
 */
export const Guarded = ({ at = '', ...props }: Elements['box'] & { at?: number | '' }) => (
  <box width={400} height={400} {...props}>
    <Thing var={`boxItem${at}`} size={190} x={105} y={105} />
    <DragonRing var={`dragon${at}`} width={400} height={400} mouseThrough>
      <image skin="ui/combine/dragon.png" />
      {[0, 1, 2, 3, 4, 5, 6, 7].map((part) => (
        <image name={`gold${part}`} skin={`ui/combine/dragon_gold${part}.png`} visible={false} />
      ))}
      <image skin="ui/combine/dragon_head.png" x={158} y={-38} />
    </DragonRing>
  </box>
);

/**
 * The place for a hero's treasure, 100 x 100, with its name below. Children lie under the treasure;
 * data: a `TreasureSlot`.
 */
export const TreasureCell = ({ children, ...props }: Elements['box']) => (
  <box runtime="render.item.lingbao.JewelEquipGrid" width={100} height={100} {...props}>
    <image name="ground" skin="ui/baseImg/slot.png" width={100} height={100} />
    {children}
    <box name="ctn" width={100} height={100} />
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={28} y={28} visible={false} />
    <Dot name="tip" x={82} y={-8} />
    <Text text="异宝" y={104} width={100} align="center" fontSize={22} />
  </box>
);
