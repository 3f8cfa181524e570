/** The best three, whom one may worship. */

import { Dark, Dot, GoldButton, GoldText, PaleText, PlayerHead, Window } from '#pieces';

/** Each with his middle, and how large his stone and he stand. */
const places = [
  { middle: 345, y: 430, scale: 1 },
  { middle: 128, y: 464, scale: 0.82 },
  { middle: 562, y: 464, scale: 0.82 },
];
/** Where the picture ends. */
const EDGE = 600;

/**
 * Builds one column for each entry of places and hangs the shared controls below them. The index
 * becomes part of the field names: entry 0 yields place0, head0 and btnWorship0, but
 * pedestal1.png, as the pictures count from one. The order of places thus decides who stands
 * where: entry 0 in the middle at full size, 1 on the left, 2 on the right. A column is 220 wide
 * and begins 110 left of its middle, so 345 gives x 235, and the inner x 110 falls on the middle
 * again. Names at 610 and values at 646 stand below the picture, which ends at 600.
 */
export default (
  <view width={690} height={960} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross>
      <Dark x={14} y={42} width={662} height={904} />
      <image
        var="imgGround"
        skin="ui/bgs/bestThree.jpg"
        x={20}
        y={48}
        width={650}
        height={EDGE - 48}
      />
      {places.map(({ middle, y, scale }, at) => (
        <box x={middle - 110} width={220} height={940} mouseThrough>
          <box
            var={`place${at}`}
            runtime="render.runtime.runtime.PodiumPlace"
            width={220}
            height={680}
            mouseThrough
          >
            <image
              skin={`ui/baseImg/pedestal${at + 1}.png`}
              x={110}
              y={y}
              anchorX={0.5}
              scaleX={scale}
              scaleY={scale}
            />
            <box name="model" x={110} y={y + 28} scaleX={scale} scaleY={scale} />
            <PaleText name="name" y={EDGE + 10} width={220} align="center" fontSize={27} bold />
            <GoldText name="value" y={EDGE + 46} width={220} align="center" fontSize={24} />
          </box>
          <PlayerHead var={`head${at}`} x={24} y={694} size={80} />
          <image
            var={`imgTimes${at}`}
            skin="ui/signs/worship.png"
            tint="#ffe59e"
            x={116}
            y={718}
            width={32}
            height={32}
          />
          <PaleText var={`labTimes${at}`} x={152} y={720} fontSize={25} />
          <GoldButton var={`btnWorship${at}`} label="膜拜" x={26} y={798} width={168} height={74} />
          <Dot var={`imgTip${at}`} x={176} y={790} />
        </box>
      ))}
      <GoldButton var="btnWorship" label="膜拜三甲" x={205} y={796} width={280} height={82} />
      <Dot var="imgTip" x={465} y={788} />
      <PaleText var="labLeft" y={894} width={690} align="center" fontSize={24} />
    </Window>
  </view>
);
