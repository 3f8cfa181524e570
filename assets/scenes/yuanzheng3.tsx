/** A place of the expedition where heroes get well, or only how they are. */

import { GoldButton, MoreBelow, RichText, Window, WoundedHead } from '#pieces';

export default (
  <view width={690} height={700} centerX={0} centerY={0}>
    <Window width={690} titleVar="title" cross>
      <RichText var="htmlDesc" x={30} y={78} width={630} align="center" fontSize={27} />
      <list
        var="listHeros"
        x={48}
        y={136}
        width={594}
        height={396}
        repeatX={5}
        spaceX={11}
        spaceY={34}
      >
        <WoundedHead size={108} />
      </list>
      <MoreBelow var="imgTipMore" y={538} />
      <GoldButton var="btnUse" label="进去" x={145} bottom={28} width={400} height={86} />
    </Window>
  </view>
);
