/** The mall: its keeper above, the goods in rows below. */

import {
  Bubble,
  Coin,
  Medal,
  Medals,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  PaperTabs,
  Row,
  Scene,
  Text,
  Ware,
} from '#pieces';

const EDGE = 428;
/** Three shops for points stand side by side; more are pulled into view. */
const POINT = 155;

/** The shops for points. */
const Point = () => (
  <box width={POINT} height={56}>
    <Row kind="pale" width={POINT} height={56} />
    <box name="selectBox" width={POINT} height={56}>
      <Row kind="light" width={POINT} height={56} />
    </box>
    <Text name="name" width={POINT} height={56} align="center" valign="middle" fontSize={26} bold />
  </box>
);

interface PurseProps {
  box: string;
  coin: string;
  label: string;
  x: number;
}

/** How much the player has of something. */
const Purse = ({ box, coin, label, x }: PurseProps) => (
  <box var={box} x={x} y={EDGE + 22} width={190} height={42}>
    <image skin="ui/baseImg/pill.png" width={190} height={42} />
    <Coin var={coin} x={-2} y={-2} width={46} height={46} />
    <PaleText
      var={label}
      x={50}
      width={126}
      height={42}
      align="right"
      valign="middle"
      fontSize={26}
    />
  </box>
);

export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/mall.jpg" edge={EDGE} title="商城">
        <box var="boxModel" x={500} y={EDGE - 6} />
        <Bubble var="labWords" tail="right" x={70} y={250} width={240} />
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
    pages={{
      var: 'tabShop',
      items: [
        { text: '杂货', sign: 'shop' },
        { text: '积分', sign: 'rank' },
        { text: '宝石', sign: 'gem' },
        { text: '时装', sign: 'robe' },
      ],
    }}
  >
    <Purse box="boxCoin" coin="imgCoin" label="labNum" x={26} />
    <Purse box="boxCoin2" coin="imgCoin2" label="labNum2" x={232} />
    <Text
      var="labResetTime"
      x={226}
      y={EDGE + 22}
      width={292}
      height={42}
      align="center"
      valign="middle"
      fontSize={24}
      color="#7a5140"
    />
    <scaleButton
      var="btnReset"
      skin="ui/baseImg/sbtn_blue.png"
      x={526}
      y={EDGE + 10}
      width={200}
      height={64}
    >
      <hBox centerX={0} height={58} space={6} align="middle" mouseEnabled={false}>
        <PaleText text="补货" fontSize={26} bold />
        <Coin var="imgReCoin" width={40} height={40} />
        <PaleText var="labReCoin" fontSize={26} bold />
      </hBox>
    </scaleButton>
    <box var="boxPoint" x={240} y={EDGE + 14} width={486} height={56}>
      <list var="listPoint" width={486} height={56} spaceX={10} repeatY={1}>
        <Point />
      </list>
    </box>
    <PaperTabs
      var="tabBelong"
      tabs={['朋克', '传奇', '街头', '阴', '阳'].map((text) => ({ text }))}
      x={240}
      y={EDGE + 15}
      width={486}
    />
    <list
      var="listItem"
      x={26}
      top={EDGE + 84}
      bottom={122}
      width={698}
      repeatX={3}
      spaceX={16}
      spaceY={12}
    >
      <Ware />
    </list>
    <Nothing
      kind="wares"
      var="imgNull"
      text="货还在路上，晚点再来吧"
      top={EDGE + 84}
      bottom={122}
      visible={false}
    />
    <MoreBelow bottom={120} />
  </Page>
);
