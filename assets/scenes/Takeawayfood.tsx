/**
 * The counter of the teahouse: errands on paper below, and at the foot what all of them have in
 * common.
 */

import {
  BAR,
  BEYOND,
  Bubble,
  Coin,
  Dot,
  GoldButton,
  GoldText,
  JadeButton,
  MoreBelow,
  Nothing,
  OrderRow,
  Page,
  PaleText,
  Scene,
  Tick,
} from '#pieces';

/**
 * Puts two pages of errands under one scene, normal ones in boxNormal and those of an event in
 * boxAct, each with its own list, empty notice and foot. Both boxes cover the same area, and
 * boxAct starts hidden, so just one may be visible at a time. The constants here tie the parts
 * together: the lists begin 18 below EDGE and end 6 above their foot.
 */
const EDGE = 316;
/**
 * Holds two rows of buttons: the upper one runs from 11 to 79, the lower one starts at 87.
 */
const FOOT = 194;
/**
 * Measured from the bottom of the page, since the foot stands on top of the bar.
 */
const LOW = BAR + FOOT;
/**
 * One row of buttons is enough here, so the event list gets 194 - 130 = 64 more height than the
 * normal one.
 */
const FOOT_EVENT = 130;
const LOW_EVENT = BAR + FOOT_EVENT;
/**
 * The slot shared by the free refresh and the one paid in yuanbao. Both buttons lie on the same
 * spot, so with both visible the later one covers the other.
 */
const REFRESH = { x: 26, y: 87, width: 214, height: 78 };

/**
 * Its sides use BEYOND instead of the 750 of the box around it. It takes the mouse itself because
 * that box lets touches through.
 */
const FootGround = () => (
  <image
    skin="ui/baseImg/bar_bottom.png"
    left={BEYOND}
    right={BEYOND}
    top={0}
    bottom={0}
    mouseEnabled
  />
);

/** What a refresh costs stands in its button. */
const Price = ({ icon, text, height = 72 }: { icon: string; text: string; height?: number }) => (
  <hBox centerX={0} height={height} space={4} align="middle" mouseEnabled={false}>
    <PaleText text="刷新" fontSize={28} bold />
    <Coin var={icon} width={38} height={38} />
    <PaleText var={text} fontSize={28} bold />
  </hBox>
);

/**
 * The keeper's box stands at 470 in a panel only 314 high, so the panel cuts off whatever falls
 * below its edge, and the counter, drawn later, covers his lower part. In btnQuickGet, x comes
 * after the spread of REFRESH and so replaces 26 with 254, which is 26 + 214 plus a gap of 14; put
 * before the spread, it would be lost. Price ignores the mouse so that a press on it reaches the
 * button, and is 6 lower than its button in both uses.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene skin="ui/bgs/bounty.jpg" top={0} edge={EDGE} title="悬赏派遣">
        <panel x={420} width={460} height={EDGE - 2} mouseEnabled={false}>
          <box var="boxKeeper" x={170} y={470} />
        </panel>
        {/* On wide screens its empty end goes on at both sides. */}
        <image skin="ui/bgs/bountyCounter.webp" bottom={2} scaleX={-1} />
        <image skin="ui/bgs/bountyCounter.webp" x={750} bottom={2} />
        <image skin="ui/bgs/bountyCounter.webp" bottom={2} />
        <Bubble var="htmlDesc" writes tail="right" x={34} y={124} width={246} />
        <Coin var="imgEnergy" x={32} y={238} width={44} height={44} />
        <progressBar
          var="barEnergy"
          skin="ui/baseImg/bar_jade.png"
          x={80}
          y={246}
          width={280}
          height={30}
        />
        <PaleText
          var="labEnergy"
          x={80}
          y={246}
          width={280}
          height={30}
          align="center"
          valign="middle"
          fontSize={24}
          bold
        />
      </Scene>
    }
    pages={{
      var: 'tabSummon',
      items: [
        { text: '悬赏', sign: 'errands', dot: 'imgTipNor' },
        { text: '活动', sign: 'bounty', dot: 'imgTipExt' },
      ],
    }}
    tools={[
      { var: 'btnTip', text: '规则', sign: 'rules' },
      { var: 'btnSP', text: '特权', sign: 'right' },
    ]}
  >
    <box var="boxNormal" width={750} top={0} bottom={0} mouseThrough>
      <list var="listOrder" x={24} top={EDGE + 18} bottom={LOW + 6} width={702} spaceY={12}>
        <OrderRow runtime="render.runtime.waimai.RTWMCell" />
      </list>
      <Nothing
        var="labNull"
        of="listOrder"
        kind="friends"
        text="订单都派完了，刷新看看吧"
        top={EDGE + 18}
        bottom={LOW + 6}
      />
      <MoreBelow bottom={LOW} />
      <box width={750} height={FOOT} bottom={BAR} mouseThrough>
        <FootGround />
        <Tick
          var="checkQuick"
          label="元宝刷新不再询问"
          labelSize={24}
          labelColors="#fff3d6"
          x={30}
          y={11}
          height={68}
        />
        <scaleButton var="btnSet" x={476} y={14} width={250} height={60}>
          <image skin="ui/baseImg/cost.png" y={5} width={250} height={50} />
          <image skin="ui/signs/settings.png" tint="#ffe59e" x={20} y={14} width={32} height={32} />
          <PaleText text="自动接单" x={64} height={60} valign="middle" fontSize={24} bold />
          <GoldText var="labSet" right={22} height={60} valign="middle" fontSize={24} />
        </scaleButton>
        <JadeButton var="btnRefresh" label="免费刷新" {...REFRESH} />
        {/* It takes a note without a question, so it isn't where the free one was. */}
        <JadeButton var="btnRefreshItem" x={286} y={11} width={176} height={68}>
          <Price icon="imgItem" text="labItemCost" height={62} />
        </JadeButton>
        <JadeButton var="btnRefreshYB" {...REFRESH}>
          <Price icon="imgYB" text="labYbCost" />
        </JadeButton>
        <JadeButton var="btnQuickGet" label="一键派遣" {...REFRESH} x={254}>
          <Dot var="imgTipSend" x={REFRESH.width - 20} y={-6} />
        </JadeButton>
        <GoldButton
          var="btnGetAll"
          label="一键领取"
          labelSize={32}
          x={486}
          y={81}
          width={240}
          height={86}
        >
          <Dot var="imgTipAll" x={220} y={-6} />
        </GoldButton>
      </box>
    </box>

    <box var="boxAct" width={750} top={0} bottom={0} mouseThrough visible={false}>
      <list var="listAct" x={24} top={EDGE + 18} bottom={LOW_EVENT + 6} width={702} spaceY={12}>
        <OrderRow runtime="render.runtime.waimai.RTActWMCell" more />
      </list>
      <Nothing
        of="listAct"
        kind="friends"
        text="今天都派完了，明天再来吧"
        top={EDGE + 18}
        bottom={LOW_EVENT + 6}
      />
      <MoreBelow var="imgArrowAct" bottom={LOW_EVENT} />
      <box width={750} height={FOOT_EVENT} bottom={BAR} mouseThrough>
        <FootGround />
        <PaleText var="labcnt" x={40} y={17} height={86} valign="middle" fontSize={28} />
        <GoldButton
          var="btnGetAllAct"
          label="一键领取"
          labelSize={34}
          x={366}
          y={17}
          width={360}
          height={86}
        >
          <Dot var="imgTipAllAct" x={340} y={-6} />
        </GoldButton>
      </box>
    </box>
  </Page>
);
