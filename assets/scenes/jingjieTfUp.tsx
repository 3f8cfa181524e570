/** A talent of the realm: a point more, or one taken back. */

import { GoldButton, JadeButton, Text, Window } from '#pieces';

/**
 * The icon is centred on the lantern, both at 120, 164, and is drawn later so as to lie on it.
 * Each line on the right is an hBox, which keeps its parts together when a name or a number grows
 * longer; fixed places would let them overlap. The buttons' middles are 260 apart and each is 230
 * wide, which leaves a gap of 30. Either one acts on the same talent, whose level stands in
 * lvText.
 */
export default (
  <view width={600} height={440} centerX={0} centerY={0}>
    <Window width={600} height={440} title="境界天赋" cross>
      <image skin="ui/jingjie/lamp_lit.png" x={52} y={104} width={136} height={120} />
      <image var="tfIcon" x={90} y={134} width={60} height={60} tint="#8a1f2c" />
      <Text var="lvText" x={52} y={232} width={136} align="center" fontSize={28} bold />
      <hBox x={224} y={112} height={48} space={10} align="middle">
        <image var="sxIcon" width={40} height={40} />
        <Text var="attrName" fontSize={28} />
      </hBox>
      <hBox x={224} y={170} height={48} space={14} align="middle">
        <Text var="fromNum" fontSize={34} bold />
        <image var="toIcon" skin="ui/baseImg/arrow.png" width={36} height={36} />
        <Text var="toNum" fontSize={34} bold color="#1c6b40" />
      </hBox>
      <hBox x={224} y={232} height={40} space={12} align="middle">
        <Text var="labelJJD" text="境界点" fontSize={25} color="#7a5140" />
        <Text var="labelCount" fontSize={28} bold />
      </hBox>
      <JadeButton var="btnDown" label="降低" centerX={-130} bottom={36} width={230} height={80} />
      <GoldButton var="btnUp" label="提升" centerX={130} bottom={36} width={230} height={80} />
    </Window>
  </view>
);
