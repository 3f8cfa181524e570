/** The fate treasure: a ring of lamps around the pool, and what many draws bring. */

import {
  BoardPage,
  Coin,
  CostLine,
  Dot,
  Foot,
  GoldText,
  PaleText,
  Row,
  Stones,
  Text,
  Thing,
  Tick,
} from '#pieces';

/**
 * Only the button takes the whole of this. The Row and BoxNextRwd lie inside it and take just the
 * width and height; with x and y as well they would be shifted a second time, by 24 and 872.
 */
const PLATE = { x: 24, y: 872, width: 702, height: 118 };

/**
 * The count labProTask ends 150 before the right edge of the plate, at 552, just where the bar
 * ends (24 + 528). The dot canGetTip is outside BoxNextRwd, so it can show even when that box is
 * hidden. BoxCost0 and labFree share one place, as the middle of labFree is 26 + 140 = 166: the
 * program shows the price or the free draw, for both at once would overlap.
 */
export default (
  <BoardPage
    skin="ui/bgs/luckRing.jpg"
    title="命运宝藏"
    text="灯自己会停，我管摇扇子。"
    tools={[
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnRwdBox', text: '礼包', sign: 'packs' },
      { var: 'labRecord', text: '记录', sign: 'record' },
      { var: 'btnTip', text: '规则', sign: 'rules' },
    ]}
  >
    <Stones rows={5} />
    <GoldText text="奖池" x={175} y={404} width={400} align="center" fontSize={40} bold />
    <hBox centerX={0} y={470} height={72} space={12} align="middle">
      <Coin var="imgYB" width={72} height={72} />
      <GoldText var="lessYB" fontSize={64} bold />
    </hBox>
    <PaleText text="每抽一次，奖池多一点" x={175} y={560} width={400} align="center" />
    <PaleText text="灯停在红格，全部归你" x={175} y={594} width={400} align="center" />
    <Tick var="Btn_pass" label="跳过动画" labelColors="#fff3d6" x={300} y={650} height={56} />

    <scaleButton var="Btnrwd" {...PLATE}>
      <Row width={PLATE.width} height={PLATE.height} />
      <box var="BoxNextRwd" width={PLATE.width} height={PLATE.height} mouseThrough>
        <Text text="抽够次数有礼" x={24} y={22} fontSize={28} bold />
        <Text name="labProTask" right={150} y={24} color="#7a5140" fontSize={26} />
        <progressBar
          name="bar"
          skin="ui/baseImg/bar_jade.png"
          x={24}
          y={72}
          width={528}
          height={18}
        />
        <Thing name="icon" x={594} y={16} />
      </box>
      <Dot var="canGetTip" x={PLATE.width - 18} y={0} />
    </scaleButton>

    <Foot
      tall
      jade={{ var: 'Btn_one', label: '抽1次', dot: 'freeTip' }}
      gold={{ var: 'Btn_ten', label: '抽10次' }}
    />
    <CostLine var="BoxCost0" isOnInk x={166} y={1047} anchorX={0.5} />
    <GoldText
      var="labFree"
      text="今日免费"
      x={26}
      y={1047}
      width={280}
      height={42}
      align="center"
      valign="middle"
    />
    <CostLine var="BoxCost1" isOnInk x={526} y={1047} anchorX={0.5} />
  </BoardPage>
);
