/** Sells or melts some of a heap. */

import {
  CountRow,
  GoldButton,
  Heading,
  JadeButton,
  PaleText,
  Text,
  Thing,
  TIP_WIDTH,
  Window,
} from '#pieces';

export default (
  <view width={TIP_WIDTH} height={690} centerX={0} centerY={0}>
    <Window width={TIP_WIDTH} titleVar="labPanelTitle" cross>
      <Thing var="boxItem" size={124} centerX={0} y={84} />
      <Text var="labName" y={212} width={TIP_WIDTH} align="center" fontSize={26} bold />
      <image skin="ui/baseImg/lacquer.png" x={240} y={254} width={160} height={56} />
      <PaleText
        var="labNum"
        x={240}
        y={254}
        width={160}
        height={54}
        align="center"
        valign="middle"
        fontSize={29}
        bold
      />
      <CountRow x={60} y={320} sliderVar="sliderNum" lessVar="btnRec" moreVar="btnAdd" />
      <box var="boxRes" y={408} width={TIP_WIDTH} height={160}>
        <Heading text="可以得到" x={30} width={580} />
        <list var="listRes" y={46} centerX={0} width={108} height={108} repeatY={1}>
          <Thing size={100} />
        </list>
      </box>
      <JadeButton var="btnCancel" label="取消" x={49} y={580} width={250} height={76} />
      <GoldButton var="btnDone" x={315} y={577} width={290} height={82} labelSize={32} />
    </Window>
  </view>
);
