/** The mall: its keeper above, the goods in rows below. */

import {
  Bubble,
  MALL_EDGE as EDGE,
  EdgeTabs,
  MallGoods,
  MallPurse,
  Medal,
  Medals,
  MoreBelow,
  Nothing,
  Page,
  PaperTabs,
  Restock,
  Row,
  Scene,
  Text,
} from '#pieces';

/**
 * Pins a box to all four sides of its parent, so that it follows the parent's size. The outer box
 * and `boxContent` both use it and so cover the same area, which lets a page put into `boxContent`
 * lie over the whole of the mall's own.
 */
const fill = { left: 0, right: 0, top: 0, bottom: 0 };
/** Three shops for points stand side by side; more are pulled into view. */
const POINT = 134;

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

/** What the mall sells itself; the pages of others lie in `boxContent`, over it. */
const Own = () => (
  <box var="boxOwn" width={750} centerX={0} top={0} bottom={0} mouseThrough>
    <MallPurse box="boxCoin" coin="imgCoin" label="labNum" x={26} />
    <MallPurse box="boxCoin2" coin="imgCoin2" label="labNum2" x={232} />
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
    <Restock button="btnReset" coin="imgReCoin" price="labReCoin" text="补货" />
    <box var="boxPoint" x={240} y={EDGE + 14} width={486} height={56}>
      <image var="imgPrev" skin="ui/baseImg/chevron.png" x={20} y={13} scaleX={-1} />
      <list var="listPoint" x={26} width={422} height={56} spaceX={10} repeatY={1}>
        <Point />
      </list>
      <image var="imgNext" skin="ui/baseImg/chevron.png" x={457} y={13} />
    </box>
    <PaperTabs
      var="tabBelong"
      tabs={['朋克', '传奇', '街头', '阴', '阳'].map((text) => ({ text }))}
      x={240}
      y={EDGE + 15}
      width={486}
    />
    <MallGoods />
    <Nothing
      kind="wares"
      var="imgNull"
      text="货还在路上，晚点再来吧"
      top={EDGE + 84}
      bottom={122}
      visible={false}
    />
    <MoreBelow bottom={120} />
  </box>
);

/**
 * The scene, the mall's own goods and `boxContent` are drawn in this order inside one box, so a
 * page in `boxContent` comes out on top; being `mouseThrough`, it lets touches reach the goods
 * while it is empty. In `Own`, `boxPoint`, `tabBelong` and `labResetTime` share one strip below
 * the edge, so they have to be shown in turn. Three shops for points fill their list exactly: 3 ×
 * 134 and two gaps of 10 make 422. The keeper's origin is 6 above the edge, and his words take no
 * touches.
 */
export default (
  <Page
    scene={
      <box {...fill} mouseThrough>
        <Scene var="imgAdptBg" skin="ui/bgs/mall.jpg" edge={EDGE} title="商城" titleVar="labTitle">
          <box var="boxModel" x={500} y={EDGE - 6} />
          <box var="boxWords" x={70} y={250} mouseEnabled={false}>
            <Bubble var="labWords" tail="right" x={0} y={0} width={240} />
          </box>
          <Medals side="right">
            <Medal var="btnTip" sign="rules" text="规则" />
          </Medals>
          <Medal var="btnFashion" sign="robe" text="时装礼包" x={330} y={125} />
        </Scene>
        <Own />
        <box var="boxContent" {...fill} mouseThrough />
      </box>
    }
    pages={{
      var: 'tabShop',
      items: [
        { text: '杂货', sign: 'goods', dot: 'imgTipShop' },
        { text: '积分', sign: 'points' },
        { text: '晶核', sign: 'gem' },
        { text: '时装', sign: 'robe' },
        { text: '珍宝阁', sign: 'jewelBox' },
        { text: '集市', sign: 'stall' },
      ],
    }}
  >
    <EdgeTabs
      var="tabShop1"
      edge={EDGE}
      tabs={[{ text: '每日杂货' }, { text: '随机商店' }, { text: '神秘商店', dot: 'imgTipSuiji' }]}
    />
  </Page>
);
