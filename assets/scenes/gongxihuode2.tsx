/** What was won, with what it costs to try once more. */

import { AgainButtons, GoldText, Prizes, RichText } from '#pieces';

export default (
  <Prizes light="imgBg" list="listRwd">
    <RichText
      var="htmlDesc"
      x={60}
      y={34}
      width={630}
      align="center"
      fontSize={25}
      color="#fff5e3"
    />
    <hBox var="boxCost" x={493} y={80} height={44} anchorX={0.5} space={10} align="middle">
      <image var="imgItem" width={44} height={44} />
      <GoldText var="labItem" fontSize={27} color="#e1d2ba" />
    </hBox>
    <AgainButtons />
  </Prizes>
);
