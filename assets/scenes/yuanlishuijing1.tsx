/** Asks whether a hero shall leave the crystal, and shows his level without it. */

import { GoldButton, HeroCell, JadeButton, Text, Window } from '#pieces';

/**
 * Draws a window that sets a hero as he is now beside the same hero as he would be, with an arrow
 * between, a line of explanation and two buttons.
 */
const WIDTH = 690;

/**
 * The two sides mirror each other: 150 is free left of the first label, and 690 - (416 + 124) =
 * 150 right of the second.
 */
export default (
  <view width={WIDTH} height={460} centerX={0} centerY={0}>
    <Window width={WIDTH} height={460} title="离开水晶">
      <HeroCell var="boxNow" x={150} y={86} />
      <image skin="ui/baseImg/arrow.png" x={332} y={134} width={26} />
      <HeroCell var="boxOld" x={416} y={86} />
      <Text var="labNowLev" x={150} y={220} width={124} align="center" fontSize={26} bold />
      <Text
        var="labOldLev"
        x={416}
        y={220}
        width={124}
        align="center"
        fontSize={26}
        bold
        color="#cb192b"
      />
      <html var="labDesc" x={45} y={276} width={600} fontSize={22} align="center" />
      <JadeButton var="btnCancel" label="再想想" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnConfirm" label="离开" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
