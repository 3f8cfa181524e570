/** The bag of fates; also for who looks for one that fits a place. */

import { FateCell, MoreBelow, Nothing, Text, Window } from '#pieces';

export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross>
      <Text var="labRoom" y={84} width={690} align="center" fontSize={24} color="#7a5140" />
      <list
        var="listBag"
        x={40}
        top={130}
        bottom={42}
        width={610}
        repeatX={5}
        spaceX={17}
        spaceY={18}
        vScrollBarSkin=""
      >
        <FateCell named />
      </list>
      <Nothing kind="fates" of="listBag" text="没有合适的命格，去占一卦吧" y={210} />
      <MoreBelow bottom={12} />
    </Window>
  </view>
);
