/** The testers' menu: a list of links at the right edge of the screen. */

import { CloseButton, Dark, GoldText, JadeButton } from '#pieces';

export default (
  <view width={400} height={1334} right={0} top={0} bottom={0}>
    <Dark left={0} right={0} top={0} bottom={0} mouseEnabled />
    <JadeButton var="btnBack" label="返回" x={16} y={20} width={112} height={72} labelSize={24} />
    <GoldText
      var="labPlace"
      x={136}
      y={20}
      width={180}
      height={72}
      align="center"
      valign="middle"
    />
    <CloseButton right={12} y={20} />
    <panel var="panelTools" left={24} right={12} top={116} bottom={24}>
      <html var="htmlTools" width={360} leading={22} />
    </panel>
  </view>
);
