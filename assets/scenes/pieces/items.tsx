/** Items. */

import type { Elements } from '#scene/elements';
import { PaleText } from './texts';

type BoxProps = Elements['box'];

/** An item in the frame of its quality; data: `{ frame, icon, labCount }`. */
export const ItemCell = ({ size = 106, ...props }: BoxProps & { size?: number }) => (
  <box width={size} height={size} {...props}>
    <image name="frame" skin="ui/baseImg/icon1.png" width={size} height={size} />
    <image name="icon" x={10} y={10} width={size - 20} height={size - 20} />
    <PaleText name="labCount" right={12} bottom={8} fontSize={20} />
  </box>
);
