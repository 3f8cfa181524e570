/** Unlocks the paid side of a pass. */

import { Heading, SoleButton, Thing, Window } from '#pieces';

/**
 * Shows what comes at once and what follows by level, each as a single row, above the one button
 * that buys. Four things of 124 fit the first row, six of 90 the second: 540 + 60 = 600.
 */
export default (
  <view width={690} height={600} centerX={0} centerY={0}>
    <Window width={690} height={600} title="解锁战令" cross>
      <Heading text="马上得到" x={40} y={56} width={610} />
      <list var="listRwd" x={60} y={106} width={570} height={124} repeatY={1} spaceX={20}>
        <Thing size={124} />
      </list>
      <Heading text="再随等级领取" x={40} y={262} width={610} />
      <list var="listAllRwd" x={45} y={323} width={600} height={90} repeatY={1} spaceX={12}>
        <Thing size={90} />
      </list>
      <SoleButton var="btnBuy" />
    </Window>
  </view>
);
