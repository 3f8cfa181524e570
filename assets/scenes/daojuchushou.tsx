/** Sells or melts some of a heap. */

import {
  ASKING,
  asked,
  CountRow,
  GoldButton,
  JadeButton,
  onSilk,
  PaleText,
  Silk,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * The title and the label of btnDone have no text here, since the same window serves both selling
 * and melting; they have to be filled before it shows. The two buttons differ in height but share
 * a middle line: 39 + 76 / 2 = 77 and 36 + 82 / 2 = 77 from the bottom. The plate must stay before
 * labNum, or it would cover the number, and both keep the same x, y and width.
 */
export default (
  <view width={ASKING} height={526} centerX={0} centerY={0}>
    <Window width={ASKING} titleVar="labPanelTitle" cross>
      <Silk>
        <Thing var="boxItem" size={124} {...onSilk} />
      </Silk>
      <box {...asked} mouseThrough>
        <Text var="labName" y={67} width={asked.width} align="center" fontSize={28} bold />
        <image skin="ui/baseImg/lacquer.png" x={152} y={118} width={160} height={56} />
        <PaleText
          var="labNum"
          x={152}
          y={118}
          width={160}
          height={54}
          align="center"
          valign="middle"
          fontSize={29}
          bold
        />
        <CountRow
          x={12}
          y={184}
          width={440}
          sliderVar="sliderNum"
          lessVar="btnRec"
          moreVar="btnAdd"
        />
        <box var="boxRes" y={280} width={asked.width} height={108}>
          <Text text="可以得到" x={16} height={100} valign="middle" color="#7a5140" />
          <list var="listRes" centerX={40} width={108} height={108} repeatY={1}>
            <Thing size={100} />
          </list>
        </box>
        <JadeButton var="btnCancel" label="取消" x={12} width={200} height={76} bottom={39} />
        <GoldButton var="btnDone" x={228} width={224} height={82} bottom={36} labelSize={32} />
      </box>
    </Window>
  </view>
);
