/** One's own towns: who watches over each, what it yields, and what waits there. */

import {
  Dot,
  GoldButton,
  Guards,
  JadeButton,
  MoreBelow,
  Nothing,
  Row,
  Text,
  Thing,
  Window,
  Yields,
} from '#pieces';

/**
 * Builds a list of cards, one per town, and a placeholder tied to that list through its var, so
 * renaming listJieDou means changing both. Parts inside a card go by name because the card is
 * repeated, while parts that occur once go by var. CARD keeps cell and background the same size.
 */
const CARD = { width: 642, height: 440 };

/**
 * Selection is off because a card is acted on through its own two buttons. The text "empty" lies
 * within the band of listItem (260 to 344), so a card should show one or the other.
 */
export default (
  <view width={690} height={1040} centerX={0} centerY={0}>
    <Window width={690} title="我的领地" cross>
      <list
        var="listJieDou"
        x={24}
        top={80}
        width={642}
        bottom={36}
        repeatX={1}
        spaceY={14}
        selectEnable={false}
      >
        <box {...CARD}>
          <Row {...CARD} />
          <Text name="cityName" x={14} y={18} fontSize={29} bold />
          <Text name="cp" x={230} y={20} fontSize={26} color="#8f4404" bold />
          <Text name="time" right={22} y={20} align="right" fontSize={24} color="#1c6b40" bold />
          <Guards name="listCard" x={24} y={66} width={600} />
          <image name="listbg" skin="ui/baseImg/well.png" x={16} y={196} width={610} height={52} />
          <Yields name="listRwd" x={32} y={201} width={580} />
          <list name="listItem" x={24} y={260} width={600} height={84} repeatY={1} spaceX={10}>
            <Thing />
          </list>
          <Text name="empty" text="才刚开始攒" x={24} y={286} fontSize={24} color="#7a5140" />
          <JadeButton name="btnCancel" label="放弃" x={66} y={354} width={200} height={70} />
          <GoldButton name="btnRwd" label="收取" x={296} y={352} width={280} height={74}>
            <Dot name="dot" x={260} y={-6} />
          </GoldButton>
        </box>
      </list>
      <MoreBelow var="imgTipDown" bottom={14} />
      <Nothing of="listJieDou" text="还没有领地，去挑一座吧" kind="bag" y={150} />
    </Window>
  </view>
);
