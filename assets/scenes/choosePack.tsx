/** Chooses what a pack holds: one of each pool. */

import { Chosen, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Draws one row of things for each pool. The number "at" gives a row both its field, listPool0 to
 * listPool2, and its height on the page, 176 below the one before. Four cells fill a row: 4 * 124
 * + 3 * 36 = 604 of 606. Thing takes no taps itself, so that they go to the cell around it, where
 * Chosen adds the mark.
 */
const Pool = ({ at }: { at: number }) => (
  <list
    var={`listPool${at}`}
    x={42}
    y={112 + at * 176}
    width={606}
    height={124}
    repeatY={1}
    spaceX={36}
  >
    <box width={124} height={124}>
      <Thing name="thing" size={124} mouseEnabled={false} />
      <Chosen width={124} height={124}>
        <image skin="ui/baseImg/had.png" x={86} y={2} width={36} height={36} />
      </Chosen>
    </box>
  </list>
);

export default (
  <view width={690} height={560} centerX={0} centerY={0}>
    <Window width={690} title="自选礼包" cross />
    <Text text="每行选一样，放进礼包里" y={70} width={690} align="center" color="#7a5140" />
    <Pool at={0} />
    <Pool at={1} />
    <Pool at={2} />
    <SoleButton var="btnSure" label="选好了" />
  </view>
);
