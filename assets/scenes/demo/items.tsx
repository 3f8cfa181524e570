/** Every item as players see it, in three sizes and with all that can be on it. */

import { Text } from '#pieces';

/**
 * The list is 6 higher than its icons and repeatY={1} keeps them in a single row. A size of 124
 * gives a cell 124 wide but 120 high, in a list 130 high; other sizes give a square, so 52 makes
 * 52 by 52 in a list 58 high.
 */
const Cells = ({ name, size }: { name: string; size: number }) => (
  <list var={name} width={684} height={size + 6} repeatY={1} spaceX={12}>
    <box runtime="render.icon.IconGrid" width={size} height={size === 124 ? 120 : size} />
  </list>
);

/**
 * Five cells fill a row of listItem: 5 * 124 + 4 * 14 = 676 of 684. It ends at 626, so the stack
 * at 650 has to move if the list grows.
 */
export default (
  <view width={750} height={1110}>
    <list
      var="listItem"
      runtime="render.runtime.runtime.RTDelayShowList"
      x={36}
      y={6}
      width={684}
      height={620}
      spaceX={14}
      spaceY={14}
    >
      <box runtime="render.runtime.runtime.RTGetItm" width={124} height={146}>
        <box name="imgIcon" x={4} width={116} height={116} />
        <Text name="labName" y={118} width={124} align="center" fontSize={22} />
      </box>
    </list>
    <vBox x={36} y={650} space={14}>
      <Cells name="listLarge" size={124} />
      <Cells name="listMiddle" size={106} />
      <Cells name="listSmall" size={52} />
      <Text text="带图标的数量，点一下看看" fontSize={22} />
      <list var="listCost" width={684} height={60} repeatY={1} spaceX={20}>
        <box runtime="render.runtime.runtime.ShowItemCell" width={120} height={52}>
          <image name="img" width={52} height={52} />
          <Text name="lab" x={58} y={10} />
        </box>
      </list>
    </vBox>
  </view>
);
