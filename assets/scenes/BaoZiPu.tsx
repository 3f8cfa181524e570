/** The bun shop: steamers side by side, each open for some hours. */

import {
  Bubble,
  Dot,
  GoldButton,
  Medal,
  Medals,
  Page,
  Row,
  Scene,
  Shine,
  Text,
  Thing,
} from '#pieces';

/**
 * Three steamers and two gaps of 12 fill the list exactly: 3 × 226 + 2 × 12 = 702. The bun (33 +
 * 160 + 33) and the button (13 + 200 + 13) are centred by hand in 226, so a new width needs new
 * numbers there.
 */
const STEAMER = { width: 226, height: 590 };

/**
 * The box in listBun is the pattern for each steamer, so its parts carry a name to be found within
 * one cell; a var could hold only one of them. The seal overlaps BtnGet and is drawn after it, so
 * it lies on top.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/welfare_buns.jpg"
        edge={560}
        shares
        title="包子铺"
        atRight={
          <Medals side="right">
            <Medal var="BtnTip" sign="rules" text="规则" />
          </Medals>
        }
      >
        <Bubble tail="right" x={36} y={240} width={280} text="多拿一个，我少吃一个。" />
      </Scene>
    }
  >
    <list
      var="listBun"
      centerX={0}
      y={590}
      width={702}
      height={STEAMER.height}
      repeatY={1}
      spaceX={12}
    >
      <box {...STEAMER}>
        <Shine name="light" width={STEAMER.width} height={STEAMER.height} />
        <Row {...STEAMER} />
        <Text name="name" y={22} width={226} align="center" fontSize={34} bold />
        <Text name="time" y={70} width={226} align="center" color="#7a5140" />
        <image name="bun" x={33} y={116} width={160} height={160} />
        <list name="things" centerX={0} y={320} height={84} repeatY={1} spaceX={14}>
          <Thing />
        </list>
        <GoldButton name="BtnGet" x={13} y={470} width={200} height={76} labelSize={26} />
        <image name="seal" skin="ui/baseImg/tx_ylq.png" x={70} y={456} />
        <Dot name="tip" x={206} y={-6} />
      </box>
    </list>
  </Page>
);
