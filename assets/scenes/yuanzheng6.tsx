/** Before a fight of the expedition: wounds stay, a charm wins at once. */

import { BeforeFight, GoldButton, JadeButton, Text, Tick } from '#pieces';

/**
 * Fills the common window before a fight with three buttons, the number of charms and a tick for
 * skipping. The buttons go in as one fragment and share the width with gaps of 12: 30 to 210, 222
 * to 402, 414 to 660.
 */
export default (
  <view width={690} height={760} centerX={0} centerY={0}>
    <BeforeFight
      height={760}
      wounds
      buttons={
        <>
          <JadeButton var="btnFormat" label="布阵" x={30} bottom={26} width={180} height={76} />
          <JadeButton var="btnKill" label="必胜符" x={222} bottom={26} width={180} height={76} />
          <GoldButton var="btnChlg" label="挑战" x={414} bottom={24} width={246} height={82} />
        </>
      }
    >
      <Text var="labCharms" x={60} y={608} height={40} valign="middle" fontSize={25} />
      <Tick var="checkSkip" label="跳过战斗" labelSize={25} x={450} y={594} height={68} />
    </BeforeFight>
  </view>
);
