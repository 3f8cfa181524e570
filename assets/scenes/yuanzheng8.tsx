/** Of three silk bags one is chosen. */

import { BrushText, fullScreen, GoldButton, Night, PaleText } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Covers the whole screen with a dark ground and sets three bags side by side as tall cards, with
 * one button below to take the chosen one. The cards use the same runtime class as the rows in the
 * list of found bags, so the parts in both must keep the same names.
 */
const Bag = tagFor('render.runtime.yuanzheng.RTYZBuf', 'box');

/**
 * The content keeps 750 by 1334 in the middle of any screen. Three cards fill the list: 3 * 202 +
 * 2 * 54 = 714. Each card's root hangs by its middle, 101, 222, so that scaling it would grow it
 * evenly to all sides. The text takes no touches, which leaves them to the card.
 */
export default (
  <view {...fullScreen}>
    <Night />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <BrushText
        text="选一个锦囊"
        y={110}
        width={750}
        align="center"
        fontSize={76}
        color="#ffe59e"
        stroke={12}
      />
      <PaleText
        var="imgtip"
        text="剩下的，风会带走"
        y={216}
        width={750}
        align="center"
        fontSize={26}
      />
      <list
        var="listBuffs"
        centerX={0}
        y={340}
        width={714}
        height={480}
        repeatX={3}
        spaceX={54}
        selectEnable={false}
      >
        <Bag width={202} height={480} mouseEnabled>
          <box name="boxRoot" x={101} y={222} width={202} height={404} anchorX={0.5} anchorY={0.5}>
            <image name="imgdi" width={202} height={404} />
            <image name="imgQuality" x={6} y={6} width={190} height={190} />
            <image name="imgIcon" x={31} y={36} width={140} height={140} />
            <image name="imgTargetType" x={-6} y={-6} width={52} height={52} />
            <label name="labName" y={216} width={202} align="center" fontSize={28} bold />
            <html
              name="labDesc"
              x={9}
              y={268}
              width={184}
              align="center"
              fontSize={24}
              leading={8}
              color="#5c3b38"
              mouseEnabled={false}
            />
          </box>
        </Bag>
      </list>
      <GoldButton var="btnSelect" label="收下" x={200} y={880} width={350} height={96} />
    </box>
  </view>
);
