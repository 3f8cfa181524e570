/** All gems that can be composed at once, and what they take. */

import { GoldButton, JadeButton, NamedItem, Nothing, RichText, Window } from '#pieces';

/**
 * The list and tipNull lie in the same place, at 86 and 92, one for when there are gems to compose
 * and one for when there are none. The two buttons mirror each other: 40 + 264 + 32 + 264 + 40 =
 * 640.
 */
export default (
  <view width={640} height={498} centerX={0} centerY={0}>
    <Window width={640} title="一键合成" cross />
    <list
      var="listBag"
      centerX={0}
      y={86}
      width={560}
      height={152}
      repeatY={1}
      spaceX={20}
      hScrollBarSkin=""
    >
      <NamedItem runtime="render.runtime.runtime.RTIconGridWithName2" />
    </list>
    <RichText var="tiplab" x={50} y={256} width={540} align="center" fontSize={26} />
    <Nothing kind="gems" var="tipNull" text="暂无可合成的晶核" y={92} />
    <JadeButton var="btnCancel" label="取消" x={40} bottom={34} width={264} height={80} />
    <GoldButton var="btnUp" label="合成" x={336} bottom={34} width={264} height={80} />
  </view>
);
