/** Who has fallen on the expedition, and the soup that wakes them. */

import {
  GoldButton,
  JadeButton,
  MoreBelow,
  RichText,
  Text,
  Thing,
  Window,
  WoundedHead,
} from '#pieces';

/**
 * Draws a window with a text, a grid of wounded heroes five to a row, and the item that is spent,
 * with its number. A button beside the number leads to getting more, so the player need not leave
 * by the cross first. The last row sets going back against using it.
 */
export default (
  <view width={690} height={800} centerX={0} centerY={0}>
    <Window width={690} height={800} title="复活" cross>
      <RichText var="htmlDesc" x={30} y={78} width={630} align="center" fontSize={27} />
      <list
        var="listHeros"
        x={48}
        y={136}
        width={594}
        height={372}
        repeatX={5}
        spaceX={11}
        spaceY={32}
      >
        <WoundedHead size={108} />
      </list>
      <MoreBelow var="imgTipMore" bottom={276} />
      <Thing var="imgItem" x={194} y={536} />
      <Text var="labItemNum" x={296} y={562} fontSize={27} bold />
      <JadeButton var="btnGetItem" label="获取" x={416} y={546} width={130} height={64} />
      <JadeButton var="btnCancel" label="再想想" x={65} bottom={30} width={250} height={76} />
      <GoldButton var="btnUse" label="喝汤" x={335} bottom={28} width={290} height={82} />
    </Window>
  </view>
);
