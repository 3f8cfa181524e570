/** The dice board: eighteen stones around a die, and what the dots bring. */

import {
  BoardPage,
  CostLine,
  Dot,
  GoldButton,
  RichText,
  Row,
  Stones,
  Text,
  Thing,
  Tick,
} from '#pieces';

const PRIZES = { x: 20, y: 990, width: 710, height: 160 };
const BAR = { x: 120, width: 568 };
const SIZE = 76;

export default (
  <BoardPage
    skin="ui/bgs/luckDice.jpg"
    title="骰子寻宝"
    text="你掷骰，我捣药，一起蹦。"
    tools={[
      { var: 'BtnRwd', text: '骰子任务', sign: 'tasks', dot: 'diceTip' },
      { var: 'BtnShop', text: '商店', sign: 'shop' },
      { var: 'shaketip', text: '记录', sign: 'record' },
      { var: 'BtnTip', text: '规则', sign: 'rules' },
    ]}
  >
    <Stones rows={6} />
    <box var="aniBox" x={275} y={372} width={200} height={220} mouseEnabled={false}>
      <image var="Diceimg" x={100} y={110} anchorX={0.5} anchorY={0.5} />
    </box>
    <CostLine var="BoxCost1" isOnInk x={375} y={622} anchorX={0.5} />
    <GoldButton var="Btn_ten" label="掷骰子" labelSize={36} x={210} y={680} width={330} height={94}>
      <Dot var="rollTip" x={306} y={-6} />
    </GoldButton>
    <Tick var="Btn_pass" label="跳过动画" labelColors="#fff3d6" x={300} y={784} height={56} />

    <Row {...PRIZES} />
    <image skin="ui/signs/dice.png" tint="#8f4404" x={48} y={1014} width={56} height={56} />
    <Text
      var="progress"
      x={24}
      y={1082}
      width={104}
      align="center"
      fontSize={32}
      bold
      color="#b01c28"
    />
    <progressBar
      var="rwdProgress"
      skin="ui/baseImg/bar.png"
      x={BAR.x}
      y={1090}
      width={BAR.width}
      height={18}
    />
    <list var="rwdList" x={BAR.x} y={1004} width={BAR.width + 20} height={140} repeatY={1}>
      <box width={SIZE} height={140}>
        <Thing name="icon" size={SIZE} />
        <image name="had" skin="ui/baseImg/had.png" x={46} y={46} width={34} height={34} />
        <Dot name="getTip" x={60} y={-6} />
        <Text name="num" y={108} width={SIZE} align="center" fontSize={24} color="#7a5140" />
      </box>
    </list>
    <RichText var="DescHtml" x={20} y={1172} width={710} align="center" />
  </BoardPage>
);
