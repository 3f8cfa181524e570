/** A gem grows by others: what it will be, and which ones it takes. */

import { CostLine, Heading, PaleText, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Window, material box and full-width texts share it, so that centred words meet the middle of the
 * window.
 */
const WIDTH = 640;
/**
 * Both the gems above and the materials below have this size. Three materials fill the list
 * exactly: 3 * 124 + 2 * 17 = 406.
 */
const CELL = 124;

/**
 * The gem before (1) or after (2) the step. The number goes into the field names, such as labLev1
 * and attr2, and 2 turns the attributes green. The gem is centred by x: (200 - 124) / 2 = 38.
 */
const Step = ({ at, x }: { at: 1 | 2; x: number }) => (
  <box var={`box${at}`} x={x} y={82} width={200} height={236}>
    <Thing name="gem" size={CELL} x={38} />
    <Text
      var={`labLev${at}`}
      y={128}
      width={200}
      align="center"
      fontSize={26}
      bold
      color="#8f4404"
    />
    <Text
      var={`attr${at}`}
      y={162}
      width={200}
      align="center"
      leading={4}
      color={at === 2 ? '#29794f' : '#5c3b38'}
    />
  </box>
);

/**
 * The steps mirror each other, as 392 + 200 + 48 = 640. tiplab lies at 430, in the midst of
 * boxItem (322 to 542), so it needs the materials hidden when the highest level is reached.
 */
export default (
  <view width={WIDTH} height={712} centerX={0} centerY={0}>
    <Window width={WIDTH} title="晶核合成" cross />
    <Step at={1} x={48} />
    <image var="imgTo" skin="ui/baseImg/arrow.png" centerX={0} y={130} />
    <Step at={2} x={392} />
    <box var="boxItem" y={322} width={WIDTH} height={220}>
      <Heading text="所需材料" x={30} width={580} />
      <list
        var="listBag"
        centerX={0}
        y={44}
        width={406}
        height={CELL + 40}
        repeatY={1}
        spaceX={17}
        hScrollBarSkin=""
      >
        <box runtime="render.runtime.baoshi.GemUpItems" width={CELL} height={CELL + 36}>
          <box name="ctn" width={CELL} height={120} />
          <PaleText name="lev" right={8} y={92} />
          <Text name="count" y={126} width={CELL} align="center" fontSize={25} bold />
        </box>
      </list>
    </box>
    <CostLine var="boxCost" centerX={0} y={536} />
    <Text
      var="tiplab"
      text="已达等级上限！"
      y={430}
      width={WIDTH}
      align="center"
      fontSize={28}
      bold
    />
    <SoleButton var="btnUp" label="合成" />
  </view>
);
