/** The fragments of a hero. */

import { GoldButton, ItemHead, JadeButton, PaleText, RichText, TIP_WIDTH, TipSheet } from '#pieces';

/** Three of them fit beside each other. */
const size = { width: 176, height: 76, y: 18, anchorX: 0.5 };

/**
 * Since size sets anchorX to 0.5, each x is the middle of a button: 94 spans 6 to 182, and 470
 * spans 382 to 558 of the 564. btnMelt and btnWay share one place, with btnWay drawn on top, so
 * only one of them can be seen and pressed at a time.
 */
export default (
  <view width={TIP_WIDTH} height={500}>
    <TipSheet />
    <box var="boxItem" width={TIP_WIDTH} height={300}>
      <ItemHead var="boxHead">
        <PaleText var="labType" x={176} y={84} />
        <scaleButton
          var="btnDetail"
          skin="ui/baseImg/btn_help.png"
          x={556}
          y={14}
          width={72}
          height={72}
        />
      </ItemHead>
      <RichText var="htmlUse" x={32} y={184} width={576} />
      <RichText var="htmlDesc" x={32} y={224} width={576} />
    </box>
    <box var="boxBtn" x={38} y={310} width={564} height={100}>
      <JadeButton var="btnMelt" label="出售" x={94} {...size} />
      <JadeButton var="btnWay" label="获取途径" x={94} {...size} />
      <GoldButton var="btnComp" label="合成" x={470} {...size} />
    </box>
  </view>
);
