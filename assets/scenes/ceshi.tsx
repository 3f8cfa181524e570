/** What a hero's attributes are made of; it can be dragged out of the way. */

import { CloseButton, Dark, Divider, GoldText, PaleText } from '#pieces';

/**
 * Shows three lists of attributes with their values, one below the other on a dark sheet. Each
 * block is 240 high and the next begins 252 lower. A value's text is as wide as the row and
 * aligned right, so all values end at the same edge.
 */
const Attributes = ({ name, title, y }: { name: string; title: string; y: number }) => (
  <box x={24} y={y} width={452} height={240}>
    <GoldText text={title} fontSize={22} />
    <Divider y={34} width={452} />
    <list var={name} y={46} width={452} height={190} spaceY={4}>
      <box width={452} height={30}>
        <PaleText name="labAttr" fontSize={22} />
        <PaleText name="labValue" fontSize={22} width={452} align="right" />
      </box>
    </list>
  </box>
);

/**
 * imgDrag takes the mouse over the whole view; it comes first, so that the CloseButton lies above
 * it.
 */
export default (
  <view width={500} height={880} centerX={0} centerY={0}>
    <Dark var="imgDrag" width={500} height={880} mouseEnabled />
    <GoldText var="labName" x={24} y={24} />
    <PaleText var="labCP" x={24} y={64} />
    <PaleText text="前端属性" x={200} y={64} color="#ff0000" />
    <CloseButton right={12} y={12} />
    <Attributes name="listBase" title="内部属性" y={112} />
    <Attributes name="listEx" title="外部属性" y={364} />
    <Attributes name="listAttr" title="总属性" y={616} />
  </view>
);
