/** Lessons as posters, to watch or to read; some bring a small reward. */

import { BrushText, Coin, Dot, GoldButton, LessonPage, PaleText, ROW_WIDTH } from '#pieces';

/**
 * Repeats one poster cell down the page, with a title, a sign for its kind and a pill with the
 * reward in the lower right corner. The pill is placed from the poster's own size: its y is 212 -
 * 88 = 124, so at 74 high it ends 14 above the lower edge.
 */
const HEIGHT = 212;
/**
 * Each name becomes a path such as ui/helper/lessonStar.png. The cell gets the whole set, as one
 * cell serves every lesson.
 */
const POSTERS = ['Star', 'LineUp', 'Coins', 'Boss'].map((name) => `ui/helper/lesson${name}.png`);

/**
 * The press belongs to btnRwd; the GoldButton within ignores the mouse and only gives it its look.
 */
export default (
  <LessonPage>
    <list
      var="listIns"
      x={24}
      top={24}
      bottom={8}
      width={ROW_WIDTH}
      height={900}
      spaceY={20}
      selectEnable={false}
    >
      <box runtime="render.helper.LessonCell" width={ROW_WIDTH} height={HEIGHT} mouseEnabled>
        <image name="bg" pictures={POSTERS} width={ROW_WIDTH} height={HEIGHT} />
        <BrushText
          name="desc"
          x={30}
          y={24}
          fontSize={50}
          color="#ffe59e"
          stroke={9}
          strokeColor="#2b1424"
        />
        <image name="kind" x={36} y={112} />
        <box name="imgdi" x={ROW_WIDTH - 204} y={HEIGHT - 88} width={194} height={74} mouseThrough>
          <image skin="ui/baseImg/pill.png" width={194} height={74} />
          <Coin name="coin" x={12} y={17} width={40} height={40} />
          <PaleText name="count" x={54} height={72} valign="middle" fontSize={26} bold />
          <scaleButton name="btnRwd" x={88} width={106} height={74}>
            <GoldButton
              label="领取"
              x={4}
              y={8}
              width={96}
              height={58}
              labelSize={24}
              mouseEnabled={false}
            />
            <Dot x={84} y={-2} />
          </scaleButton>
        </box>
      </box>
    </list>
  </LessonPage>
);
