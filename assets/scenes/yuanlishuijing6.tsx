/** Shows whom the crystal has put in tune, and from which level to which. */

import { HeroCell, SoleButton, Text, Window } from '#pieces';

const WIDTH = 600;

export default (
  <view width={WIDTH} height={480} centerX={0} centerY={0}>
    <Window width={WIDTH} height={480} title="共鸣成功">
      <HeroCell var="boxCard" centerX={0} y={90} />
      <Text var="labDesc" y={230} width={WIDTH} align="center" fontSize={26} />
      <hBox centerX={0} y={282} space={24} align="middle">
        <Text var="labOrigLev" fontSize={28} bold />
        <image skin="ui/baseImg/arrow.png" width={26} height={26} />
        <Text var="labCurLev" fontSize={36} bold color="#1c6b40" />
      </hBox>
      <SoleButton var="imgClose" label="好的" />
    </Window>
  </view>
);
