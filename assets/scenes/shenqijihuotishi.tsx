/** A lord wakes in his own home, from stone to life. A touch ends it. */

import {
  Backdrop,
  BrushText,
  CloseHint,
  fullScreen,
  PaleText,
  riseLater,
  Seen,
  slamLater,
} from '#pieces';

/** Frames until his name falls, and until he speaks. */
const NAMED = 14;
const SPEAKS = 20;
/** From here on he fades into ink, which hides where his picture ends; the words stand on it. */
const INK = 770;

export default (
  <view {...fullScreen}>
    <Backdrop var="imgHome" mouseEnabled />
    <box width={750} top={0} bottom={0} centerX={0} mouseThrough>
      <Seen>
        <box var="imgEff" x={375} y={470} />
        <box var="boxLord">
          <box var="imgLord" x={375} y={976} scaleX={1.03} scaleY={1.03} />
        </box>
        <image
          skin="ui/bgs/lord_ink.png"
          sizeGrid="211,3,5,3"
          x={-600}
          y={INK}
          width={1950}
          height={900}
        />
        <box
          x={375}
          y={1056}
          width={750}
          height={92}
          anchorX={0.5}
          anchorY={0.5}
          ani1={slamLater(NAMED)}
        >
          <BrushText
            var="labname"
            width={750}
            align="center"
            fontSize={84}
            color="#ffe59e"
            stroke={10}
            strokeColor="#5a1220"
          />
        </box>
        <PaleText
          var="labRelic"
          y={1120}
          width={750}
          align="center"
          fontSize={30}
          ani1={riseLater(1120, SPEAKS)}
        />
      </Seen>
      <CloseHint bottom={40} />
    </box>
  </view>
);
