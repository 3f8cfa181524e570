/**
 * The achievements that teach an insight, around each other; those that are reached can be claimed
 * here.
 */

import { Dot, Shine, Text, Thing, Window } from '#pieces';

const WIDTH = 640;
/**
 * Two cells side by side take 560 of the 586 in listSK, which leaves 26 for the gap.
 */
const CELL = { width: 280, height: 176 };

/**
 * The cells are built beforehand, cell0 to cell5; a seventh achievement would find no place.
 */
const MOST = 6;

/**
 * btn comes last and covers the whole cell, so a tap anywhere on it, even on the thing, goes to
 * btn.
 */
const Condition = ({ name }: { name: string }) => (
  <box name={name} runtime="render.taskMap.runtime.AchXDBox" {...CELL}>
    <Shine name="light" {...CELL} />
    <image name="ground" skin="ui/baseImg/row.png" {...CELL} />
    <Thing name="thing" x={20} y={16} />
    <image name="imgBand" skin="ui/baseImg/had.png" x={74} y={66} width={40} height={40} />
    <Text name="title" x={116} y={18} width={156} fontSize={26} bold />
    <Text name="count" x={116} y={58} fontSize={24} bold />
    <Text
      name="deed"
      x={12}
      y={116}
      width={256}
      align="center"
      fontSize={22}
      color="#7a5140"
      wordWrap
    />
    <Dot name="dot" x={262} y={-8} />
    <box name="btn" {...CELL} />
  </box>
);

/**
 * listSK is a plain box, and its cells get neither x nor y: they lie on each other at its corner
 * until the code places those it needs and hides the rest.
 */
export default (
  <view width={WIDTH} height={520} centerX={0} centerY={0}>
    <Window width={WIDTH} titleVar="labTitle" titleWidth={430} cross />
    <box var="listSK" x={27} y={90} width={586} mouseThrough>
      {Array.from({ length: MOST }, (_, at) => (
        <Condition name={`cell${at}`} />
      ))}
    </box>
  </view>
);
