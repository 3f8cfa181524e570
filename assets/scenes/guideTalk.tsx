/**
 * Somebody speaks to the player: he stands behind a sheet of paper, on the one side or the other.
 */

import { fullScreen } from '#pieces';
import type { Course } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

const TickLab = tagFor('customUI.TickLab', 'label');

/**
 * Fades in faster than it rises: alpha is full at 4, while y goes from 60 to 0 by 8. `backOut`
 * carries it a little past 0 before it settles.
 */
const rising: Record<string, Course> = { alpha: { 0: 0, 4: 1 }, y: { 0: 60, 8: [0, 'backOut'] } };

/**
 * The three names become fields of the view, so the two sides must not share any of them.
 */
interface SideProps {
  box: string;
  model: string;
  name: string;
  isRight?: boolean;
}

/**
 * `isRight` puts the model at 580 instead of 170, the same distance from the other edge of 750,
 * and the ribbon with its name at 120 instead of 400. The course goes to `ani3` rather than
 * `ani2`, which keeps the two sides' animations apart.
 */
const Side = ({ box, model, name, isRight }: SideProps) => (
  <box
    var={box}
    width={750}
    height={1334}
    mouseThrough
    {...(isRight ? { ani3: rising } : { ani2: rising })}
  >
    <box var={model} x={isRight ? 580 : 170} y={1120} />
    <image skin="ui/guide/cloud.png" x={isRight ? 382 : -10} y={1012} />
    <image skin="ui/guide/ribbon.png" x={isRight ? 120 : 400} y={1062} width={210} />
    <label
      var={name}
      x={isRight ? 120 : 400}
      y={1062}
      width={210}
      height={56}
      align="center"
      valign="middle"
      fontSize={32}
      bold
      color="#fff5e3"
    />
  </box>
);

/**
 * `labContent` comes after both sides, so neither a figure nor its cloud can cover the words.
 */
export default (
  <view {...fullScreen} mouseEnabled>
    <image
      var="imgShield"
      skin="ui/guide/veil.png"
      left={-400}
      right={-400}
      top={-200}
      bottom={-200}
    />
    <box width={750} height={1334} centerX={0} bottom={0} mouseThrough>
      <image skin="ui/baseImg/row.png" x={20} y={1092} width={710} height={224} />
      <Side box="boxMe" model="boxMyModel" name="labMyName" />
      <Side box="boxFoe" model="boxFoeModel" name="labFoeName" isRight />
      <TickLab
        var="labContent"
        x={66}
        y={1150}
        width={620}
        height={130}
        fontSize={36}
        leading={20}
        wordWrap
        evenLines
        bold
        color="#4e2a26"
      />
      <image
        var="imgMore"
        skin="ui/baseImg/chevron.png"
        x={680}
        y={1284}
        anchorX={0.5}
        anchorY={0.5}
        rotation={90}
      />
    </box>
  </view>
);
