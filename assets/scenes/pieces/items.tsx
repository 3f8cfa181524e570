/** Items. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Dot } from './entries';
import { PaleText } from './texts';

/** A list of things or heroes in which the free places can be seen, too. */
export const Tray = tagFor('customUI.Tray', 'list');

type BoxProps = Elements['box'];

/** The frame around the cell that the player has chosen; lists show it by themselves. */
export const Chosen = (props: Elements['image']) => (
  <image name="selectBox" skin="ui/baseImg/chosen.png" visible={false} {...props} />
);

/** An item in the frame of its quality; data: `{ frame, icon, labCount }`. */
export const ItemCell = ({ size = 106, ...props }: BoxProps & { size?: number }) => (
  <box width={size} height={size} {...props}>
    <image name="frame" skin="ui/baseImg/icon1.png" width={size} height={size} />
    <image name="icon" x={10} y={10} width={size - 20} height={size - 20} />
    <PaleText name="labCount" right={12} bottom={8} fontSize={22} />
  </box>
);

/**
 * An item by itself, which tells of itself when it is tapped; data: the item. `size` 124, 108, or
 * 84 in rows.
 */
export const Thing = ({ size = 84, ...props }: BoxProps & { size?: number }) => (
  <box runtime="render.runtime.runtime.RTIconGridWithName1" width={size} height={size} {...props}>
    <box name="ctn" width={size} height={size} />
  </box>
);

const CardEquipGrid = tagFor('render.runtime.runtime.CardEquipGrid', 'box');

/** A place for a hero's equipment, with what he wears there; data: an `EquipSlot`. */
export const EquipCell = ({
  isOnInk,
  ...props
}: Parameters<typeof CardEquipGrid>[0] & { isOnInk?: boolean }) => (
  <CardEquipGrid width={124} height={124} {...props}>
    <image
      name="ground"
      skin={`ui/baseImg/slot${isOnInk ? '_ink' : ''}.png`}
      width={124}
      height={124}
    />
    <image
      name="shape"
      tint={isOnInk ? '#e8dff0' : '#8a5a24'}
      alpha={0.5}
      x={26}
      y={26}
      width={72}
      height={72}
    />
    <box name="ctn" y={2} width={124} height={120} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={45} y={40} visible={false} />
    <Dot name="tip" x={104} y={-8} />
  </CardEquipGrid>
);
