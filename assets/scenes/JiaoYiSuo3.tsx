/** All that the player may offer, a family at a time, the best first. */

import { BAR, FAMILIES, fullScreen, MoreBelow, Nothing, PaperTabs, Text, Thing } from '#pieces';

/**
 * Hangs a scrolling grid of things under a row of family tabs. The grid and the notice for an
 * empty one spread the same LIST, so the notice is given the grid's own top and bottom.
 */
const LIST = { top: 500, bottom: BAR + 24 };

/**
 * Four cells and their gaps take 4 * 124 + 3 * 51 = 649 of the 676. The picture takes no mouse, so
 * that a press lands on its cell.
 */
export default (
  <view {...fullScreen} mouseThrough>
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <PaperTabs var="tabChange" x={24} y={426} tabs={FAMILIES} />
      <list
        var="listItems"
        x={37}
        {...LIST}
        width={676}
        repeatX={4}
        spaceX={51}
        spaceY={14}
        vScrollBarSkin=""
      >
        <box width={124} height={148} mouseEnabled>
          <Thing name="thing" size={124} mouseEnabled={false} />
          <Text name="name" x={-6} y={124} width={136} align="center" fontSize={22} />
        </box>
      </list>
      <Nothing
        kind="wares"
        var="imgnull"
        text="只收稀有的货，先去找找吧"
        {...LIST}
        visible={false}
      />
      <MoreBelow bottom={LIST.bottom - 16} />
    </box>
  </view>
);
