/** An achievement that isn't reached yet: how far it is, and the way there. */

import { SoleButton, Text, Window } from '#pieces';

const WIDTH = 560;

export default (
  <view width={WIDTH} height={380} centerX={0} centerY={0}>
    <Window width={WIDTH} titleVar="labTitle" cross />
    <Text var="labDeed" y={104} width={WIDTH} align="center" fontSize={28} />
    <progressBar
      var="progress"
      skin="ui/baseImg/bar_jade.png"
      x={90}
      y={166}
      width={380}
      height={30}
    />
    <Text var="labCount" y={206} width={WIDTH} align="center" fontSize={26} bold color="#7a5140" />
    <SoleButton var="btnGo" label="前往" />
  </view>
);
