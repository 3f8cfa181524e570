/** What comes back of something that begins anew or is given up, and what that costs. */

import { CostLine, GoldButton, JadeButton, NamedItem, Text, Window } from '#pieces';

/**
 * Title, text and the label of btnOper are left empty here, since they depend on what is given
 * back. One chevron serves both ends: scaleX -1 mirrors it for imgPrev, which therefore extends to
 * the left of its x. The hBox keeps the cost centred when its width changes.
 */
export default (
  <view width={640} height={480} centerX={0} centerY={0}>
    <Window width={640} titleVar="labTitle" />
    <Text var="labText" y={88} width={640} align="center" fontSize={25} />
    <list
      var="listItems"
      centerX={0}
      y={136}
      width={550}
      height={150}
      repeatY={1}
      spaceX={20}
      hScrollBarSkin=""
    >
      <NamedItem />
    </list>
    <image var="imgPrev" skin="ui/baseImg/chevron.png" x={20} y={178} scaleX={-1} />
    <image var="imgNext" skin="ui/baseImg/chevron.png" x={610} y={178} />
    <hBox centerX={0} bottom={126} height={44} align="middle">
      <CostLine var="boxCost" />
    </hBox>
    <JadeButton var="btnCancel" label="取消" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnOper" x={315} bottom={27} width={290} height={82} />
  </view>
);
