/** What a sealing brings, by how many hold the lid. */

import { Row, Text, Thing, Window } from '#pieces';

/**
 * Lists the rewards of a sealing, one row per team size with its things beside it. Box and both
 * grounds share this size.
 */
const SIZE = { width: 582, height: 108 };

/**
 * `now` lies exactly over `ground`, so showing it marks a row. Four rows fit: 4 × 108 + 3 × 10 =
 * 462 of 470.
 */
export default (
  <view width={640} height={640} centerX={0} centerY={0}>
    <Window width={640} title="封魔奖励" cross />
    <Text var="labRole" y={80} width={640} align="center" fontSize={25} color="#7a5140" />
    <list var="listItems" x={29} y={124} width={582} height={470} repeatX={1} spaceY={10}>
      <box {...SIZE}>
        <Row name="ground" {...SIZE} />
        <Row name="now" kind="light" {...SIZE} />
        <Text name="size" x={28} height={108} valign="middle" fontSize={30} bold />
        <list name="things" x={220} y={12} width={350} height={84} repeatY={1} spaceX={12}>
          <Thing />
        </list>
      </box>
    </list>
  </view>
);
