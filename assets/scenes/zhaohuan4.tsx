/** The cards of those who were called fall on the table, ten or one. */

import { Backdrop, CostLine, fullScreen, GoldButton, HeroCard, JadeButton } from '#pieces';
import type { Course } from '#scene/elements';

/**
 * One course of key frames for each property that moves; the keys inside a course are frame
 * numbers.
 */
type Motion = Record<string, Course>;

/**
 * Cards are placed by this plus GAP, 176 from one middle to the next, so a row of four spans 690
 * of the 750 pixels.
 */
const WIDTH = 162;
const HEIGHT = 214;
const GAP = 14;
/** Three, four and three cards, the first row above. */
const ROWS = [3, 4, 3];
/**
 * Height of the middle of the first row, not of its upper edge, because the boxes are anchored at
 * their centre.
 */
const TOP = 360;
/** A single card lies in the middle, and larger. */
const ALONE = { x: 375, y: 600, scale: 1.7 };

/**
 * Turns the row counts into ten middles, numbered left to right and then downwards. Each row is
 * centred on 375 by itself: four cards stand at 111, 287, 463 and 639, three at 199, 375 and 551.
 * Rows lie 228 apart, at 360, 588 and 816.
 */
const places = ROWS.flatMap((many, row) =>
  Array.from({ length: many }, (_, at) => ({
    x: 375 + (at - (many - 1) / 2) * (WIDTH + GAP),
    y: TOP + row * (HEIGHT + GAP),
  })),
);

/** The cards come from below, one after the other. */
const fall = (x: number, y: number, at: number): Motion => {
  // Frame at which this card sets off: 0, 2, 3, 5 and so on up to 14, so the last one arrives at
  // frame 20 and has settled at 23.
  const from = Math.round(at * 1.5);
  // Place and turn are held from frame 0 until `from`, otherwise a late card would drift from the
  // start. For the first card both keys are 0 and carry the same value, so nothing is lost. Size
  // needs no hold, as the card waits below the screen at 1560.
  return {
    x: { 0: 375, [from]: 375, [from + 6]: [x, 'cubicOut'] },
    y: { 0: 1560, [from]: 1560, [from + 6]: [y, 'cubicOut'] },
    rotation: { 0: 200 - at * 30, [from]: 200 - at * 30, [from + 7]: [0, 'cubicOut'] },
    scaleX: { 0: 1, [from + 6]: 1.12, [from + 9]: [1, 'quadIn'] },
    scaleY: { 0: 1, [from + 6]: 1.12, [from + 9]: [1, 'quadIn'] },
  };
};

/**
 * Carries one card to the middle and lets it swell past its final size: 1.87 at frame 8, back to
 * 1.7 at frame 12. Place, turn and size run on different frames, so the end reads as a landing.
 */
const alone = (fromX: number, fromY: number, turn: number): Motion => ({
  x: { 0: fromX, 8: [ALONE.x, 'cubicOut'] },
  y: { 0: fromY, 8: [ALONE.y, 'cubicOut'] },
  rotation: { 0: turn, 9: [0, 'cubicOut'] },
  scaleX: { 0: 0.8, 8: ALONE.scale * 1.1, 12: [ALONE.scale, 'quadIn'] },
  scaleY: { 0: 0.8, 8: ALONE.scale * 1.1, 12: [ALONE.scale, 'quadIn'] },
});

/**
 * The first box serves both cases: it has the fall of the ten as `ani1`, and two entrances for a
 * card alone, from below as `ani2` and from the upper left as `ani3`. For the other boxes the
 * condition is false, and spreading it adds nothing. The buttons to go back and to swap share one
 * place, so they must not be visible together.
 */
export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/summonTable.jpg" mouseEnabled />
    <image
      var="imgDim"
      skin="ui/baseImg/zhezhao1.png"
      alpha={0}
      left={-200}
      right={-200}
      top={-130}
      bottom={-130}
    />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      {places.map(({ x, y }, at) => (
        <box
          var={`box${at}`}
          runtime="render.summon.runtime.SummonAniBox"
          x={x}
          y={y}
          width={WIDTH}
          height={HEIGHT}
          anchorX={0.5}
          anchorY={0.5}
          ani1={fall(x, y, at)}
          {...(at === 0 && { ani2: alone(375, 1600, 160), ani3: alone(-200, 100, -220) })}
        >
          <HeroCard name="card" runtime="render.card.rt.CardGridBig">
            <image name="job" x={125} y={154} width={28} height={28} />
            <image name="imgNew" skin="ui/baseImg/xin.png" x={92} y={8} />
          </HeroCard>
          <image name="back" skin="ui/zhaohuan/back.png" width={WIDTH} height={HEIGHT} />
        </box>
      ))}
      <box var="boxGlow" />
      <box var="boxWings" alpha={0} mouseEnabled={false} />
      <box var="boxOper" y={1060} width={750} height={240} mouseThrough>
        <CostLine var="boxCost" isOnInk centerX={0} />
        <JadeButton var="btnClose" label="返回" x={75} y={64} width={250} height={86} />
        <JadeButton
          var="btnSwap"
          label="更换"
          x={75}
          y={64}
          width={250}
          height={86}
          visible={false}
        />
        <GoldButton
          var="btnSure"
          label="再来十次"
          labelSize={32}
          x={365}
          y={58}
          width={320}
          height={96}
        />
      </box>
    </box>
  </view>
);
