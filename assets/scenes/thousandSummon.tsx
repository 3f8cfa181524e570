/** The event of a thousand summons: as many lights rise over the city as there are calls. */

import {
  Backdrop,
  BrushText,
  CloseButton,
  fullScreen,
  GoldButton,
  GoldText,
  JadeButton,
  Low,
  PaleText,
  Ten,
} from '#pieces';
import type { Course } from '#scene/elements';

/**
 * Three cards and two gaps make 3 * 218 + 2 * 18 = 690, which leaves 30 at both sides of the 750.
 * The button in a card is 200 wide and starts at 9, so it has to be moved when this changes.
 */
const WIDTH = 218;
/**
 * The review button reaches 10 beyond the right edge of its card (218 - 62 + 72 = 228), so the gap
 * must stay wider than that to keep it off the next card.
 */
const GAP = 18;

/**
 * Keys are points in time, values what the property has by then: the contents are fully visible at
 * 8 and come to rest at 10, after rising by 40. The course ends at y 0, so it fits only a box
 * whose own place is 0.
 */
const appear: Record<string, Course> = { alpha: { 0: 0, 8: 1 }, y: { 0: 40, 10: [0, 'quadOut'] } };

/**
 * The backdrop and the close button stay outside the animated box and neither fade nor move. Two
 * boxes of the same size are nested because the outer one is placed by centerY while the inner one
 * has its y animated. The number is shown on four boards, 4 * 114 + 3 * 14 = 498, one digit each,
 * centred with 126 at both sides.
 */
export default (
  <view {...fullScreen}>
    <Backdrop var="imgBg" skin="ui/bgs/thousandLights.jpg" mouseEnabled />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box width={750} height={1334} mouseThrough ani1={appear}>
        <BrushText
          text="千抽活动"
          y={60}
          width={750}
          align="center"
          fontSize={92}
          color="#ffe59e"
          stroke={12}
          strokeColor="#5a1220"
        />
        <GoldText text="剩余次数" y={184} width={750} align="center" fontSize={30} />
        <list var="numList" x={126} y={248} width={498} height={152} repeatX={4} spaceX={14}>
          <box width={114} height={152}>
            <image skin="ui/timedSummons/board.png" width={114} height={152} />
            <PaleText
              name="lastNum"
              width={114}
              height={148}
              align="center"
              valign="middle"
              fontSize={108}
              color="#fff0c8"
              bold
            />
          </box>
        </list>
        <PaleText var="tip" y={448} width={750} align="center" fontSize={28} bold />
        <GoldText text="留下的三份" y={600} width={750} align="center" fontSize={30} />
        <list
          var="cardList"
          x={30}
          y={662}
          width={3 * WIDTH + 2 * GAP}
          height={380}
          repeatX={3}
          spaceX={GAP}
        >
          <Ten width={WIDTH}>
            <scaleButton name="review" x={WIDTH - 62} y={-10} width={72} height={72}>
              <image skin="ui/baseImg/medal_ink.png" x={8} y={8} width={56} height={56} />
              <image
                skin="ui/signs/search.png"
                tint="#ffe59e"
                x={20}
                y={20}
                width={32}
                height={32}
              />
            </scaleButton>
            <JadeButton name="getBtn" label="领取" x={9} y={302} width={200} height={72} />
          </Ten>
        </list>
        <JadeButton
          var="btnSwap"
          label="替换"
          labelSize={32}
          x={70}
          y={1110}
          width={250}
          height={86}
        />
        <GoldButton
          var="btnRequest"
          label="召唤十次"
          labelSize={34}
          centerX={10}
          y={1104}
          width={340}
          height={96}
        />
      </box>
    </box>
    <Low>
      <CloseButton x={654} y={1237} width={78} height={78} />
    </Low>
  </view>
);
