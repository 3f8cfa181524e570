/** What members can give to their guild, what it costs, and what comes of it. */

import { Coin, GoldButton, RichText, Row, Text, Thing, Window } from '#pieces';

/**
 * Two rows fill the list exactly: 2 * 128 + 12 = 268, its height. A third kind of gift would need
 * a higher list and window.
 */
const ROW = { width: 642, height: 128 };

/**
 * Hangs from the top at 236 instead of being centred, so its place does not depend on the screen's
 * height. `labDesc` starts hidden; the visible line is `htmlDesc`, 18 below the list's end at 400.
 */
export default (
  <view width={690} height={480} centerX={0} top={236}>
    <Window width={690} height={480} title="捐献" titleVar="labTitle1" cross />
    <Text var="labLev" x={36} y={84} fontSize={24} color="#7a5140" />
    <scaleButton
      var="btnTip"
      skin="ui/baseImg/btn_help.png"
      x={600}
      y={66}
      width={58}
      height={58}
    />
    <list
      var="listType"
      x={24}
      y={132}
      width={642}
      height={268}
      spaceY={12}
      repeatX={1}
      selectEnable={false}
    >
      <box {...ROW}>
        <Row {...ROW} />
        <Text name="uptype" x={20} y={20} fontSize={27} bold />
        <Coin name="imgIcon" x={20} y={64} width={44} height={44} />
        <Text name="val" x={72} y={68} fontSize={28} bold />
        <list name="listRwd" x={184} y={22} width={280} height={84} repeatY={1} spaceX={8}>
          <Thing />
        </list>
        <GoldButton name="btnCon" x={482} y={26} width={146} height={76} />
      </box>
    </list>
    <Text var="labDesc" visible={false} />
    <RichText var="htmlDesc" align="center" x={24} y={418} width={642} />
  </view>
);
