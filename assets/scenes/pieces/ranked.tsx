/** The lanterns by which the ranked season shows grades. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Text } from './texts';

const GradeLantern = tagFor('render.runtime.chaofan.GradeLantern', 'box');

const WIDTH = 330;
const HEIGHT = 350;
const MIDDLE = { x: WIDTH / 2, y: 200 };

/**
 * A lantern in its light, with the stars of its steps, 330 x 350; data: the number of the grade.
 */
export const Lantern = (props: Elements['box']) => (
  <GradeLantern width={WIDTH} height={HEIGHT} {...props}>
    <box name="behind" {...MIDDLE} />
    <image name="icon" x={WIDTH / 2} y={50} width={WIDTH} height={300} anchorX={0.5} />
    <box name="before" {...MIDDLE} />
    <hBox name="stars" height={44} centerX={0} space={4}>
      {[1, 2, 3].map((step) => (
        <image name={`${step}`} width={44} height={44} />
      ))}
    </hBox>
  </GradeLantern>
);

/** Goes from season to season: "btnPreSeason", "labSeason", "btnNextSeason". */
export const SeasonChoice = (props: Elements['box']) => (
  <box var="boxSeason" width={690} height={64} {...props}>
    <scaleButton var="btnPreSeason" x={170} width={72} height={64}>
      <image skin="ui/baseImg/arrow.png" x={62} y={10} scaleX={-1} />
    </scaleButton>
    <Text
      var="labSeason"
      x={242}
      width={206}
      height={64}
      align="center"
      valign="middle"
      fontSize={28}
      bold
    />
    <scaleButton var="btnNextSeason" x={448} width={72} height={64}>
      <image skin="ui/baseImg/arrow.png" x={10} y={10} />
    </scaleButton>
  </box>
);
