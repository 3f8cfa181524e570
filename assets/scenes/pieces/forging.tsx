/** What the windows of the forge have in common. */

import type { Elements } from '#scene/elements';
import { Text } from './texts';
import { Bubble } from './words';

/**
 * Something that can be chosen to be used up; a veil with a tick lies over it then. `runtime` names
 * its class.
 */
export const FoodCell = (props: Elements['box']) => (
  <box width={124} height={156} {...props}>
    <box name="ctn" width={124} height={120} />
    <box name="chosen" width={124} height={120} visible={false}>
      <image skin="ui/baseImg/shade.png" width={124} height={120} />
      <image skin="ui/baseImg/img_gou.png" x={38} y={36} width={48} height={48} />
    </box>
    <Text name="name" x={-8} y={124} width={140} align="center" fontSize={22} />
  </box>
);

/**
 * 牛烈, whose forge it is, stands before his fire and says something: `view.labSmith.text = ...`.
 */
export const Smith = (props: Elements['box']) => (
  <box var="boxSmith" width={520} height={420} visible={false} {...props}>
    <image skin="ui/portraits/1009_large.webp" x={-40} y={20} width={420} height={420} />
    <Bubble var="labSmith" tail="left" x={276} y={-18} width={168} />
  </box>
);
