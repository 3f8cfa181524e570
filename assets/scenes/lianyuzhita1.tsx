/** Before a floor of the purgatory tower: which handicaps the player takes along. */

import { GoldButton, Handicap, JadeButton, Text, Thing, Tick, Window } from '#pieces';

/**
 * Lists two handicaps with a tick on each, then the rewards and the buttons for line-up and fight.
 * The rows are 132 apart, at 112 and 244, and number 0 belongs to SelectBox0. A tick takes no
 * touch itself, so choosing must be handled elsewhere.
 */
export default (
  <view width={690} height={590} centerX={0} centerY={0}>
    <Window width={690} height={590} titleVar="TitleFloor" cross>
      <Text var="labHint" y={70} width={690} align="center" color="#7a5140" />
      {[0, 1].map((at) => (
        <Handicap at={at} x={28} y={112 + at * 132}>
          <Tick var={`SelectBox${at}`} x={566} y={36} width={48} height={48} mouseEnabled={false} />
        </Handicap>
      ))}
      <list var="listPrivRwd" centerX={0} y={384} height={84} repeatY={1} spaceX={16}>
        <Thing />
      </list>
      <JadeButton var="BtnBuZhen" label="布阵" x={65} bottom={26} width={250} height={76} />
      <GoldButton var="BtnTiaoZhan" label="挑战" x={335} bottom={24} width={290} height={82} />
    </Window>
  </view>
);
