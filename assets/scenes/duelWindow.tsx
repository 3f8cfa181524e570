/** How a duel ended: who won, what it has changed, and what it has brought. */

import { Divider, DuelHead, GoldButton, JadeButton, RichText, Thing, Window } from '#pieces';

/**
 * Common to the three buttons in the bottom row, so that they stay level and equally high.
 */
const button = { height: 82, bottom: 28 };

/**
 * The buttons fill the 690 evenly: 26 + 196, a gap of 13, 220, a gap of 13, 196 and again 26, so a
 * wider one upsets the row. The sign between the heads has its middle at 309 + 36 = 345, half the
 * window. The names Own and Foe tell the two heads apart.
 */
export default (
  <view width={690} height={590} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" />
    <DuelHead name="Own" x={70} y={64} />
    <image skin="ui/signs/fight.png" tint="#c9a877" x={309} y={106} width={72} height={72} />
    <DuelHead name="Foe" x={400} y={64} />
    <Divider x={60} y={278} width={570} />
    <RichText var="htmlChange" y={296} width={690} align="center" fontSize={28} />
    <list var="listRwd" centerX={0} y={356} width={570} height={84} repeatY={1} spaceX={14}>
      <Thing />
    </list>
    <JadeButton var="btnStatus" label="战斗统计" x={26} width={196} {...button} />
    <GoldButton var="btnDone" label="确定" x={235} width={220} {...button} />
    <JadeButton var="btnRe" label="再看一遍" x={468} width={196} {...button} />
  </view>
);
