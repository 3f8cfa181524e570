/** Uses several items of a heap at once. */

import {
  CountRow,
  GoldButton,
  JadeButton,
  PaleText,
  Text,
  Thing,
  TIP_WIDTH,
  Window,
} from '#pieces';

const button = { y: 414, width: 230, height: 82 };

export default (
  <view width={TIP_WIDTH} height={530} centerX={0} centerY={0}>
    <Window width={TIP_WIDTH} titleVar="labPanelTitle" cross>
      <box var="btnItem" centerX={0} y={84} width={124} height={120}>
        <Thing var="boxItem" size={124} />
      </box>
      <Text var="labName" y={212} width={TIP_WIDTH} align="center" fontSize={26} bold />
      <box var="boxNum" y={254} width={TIP_WIDTH} height={150}>
        <box var="boxSelNum" x={240} width={160} height={56}>
          <image skin="ui/baseImg/lacquer.png" width={160} height={56} />
          <PaleText
            var="inputCnt"
            width={160}
            height={54}
            align="center"
            valign="middle"
            fontSize={29}
            bold
          />
        </box>
        <CountRow x={60} y={66} sliderVar="sliderNum" lessVar="btnReduce1" moreVar="btnAdd1" />
      </box>
      <GoldButton var="btnUse" x={205} {...button} />
      <JadeButton var="btnVault" label="存入仓库" x={335} {...button} />
    </Window>
  </view>
);
