/** Cards to flip: the table, the prize that one looks for, and the way to the next round. */

import {
  BoardPage,
  CostLine,
  FlipCards,
  FlipPrize,
  FlipTable,
  GoldButton,
  GoldText,
  gridOf,
  JadeButton,
  PaleText,
} from '#pieces';

const COLUMNS = [95, 235, 375, 515, 655];
const ROWS = [366, 506, 646, 786];
/** The great prize takes the middle of the second and the third row. */
const GREAT = { x: 375, y: 576, width: 130, height: 270 };
const BUTTON = { x: 210, y: 1060, width: 330, height: 94, labelSize: 36 };
const places = gridOf(COLUMNS, ROWS).filter(
  ({ x, y }) => x !== GREAT.x || Math.abs(y - GREAT.y) > 70,
);

export default (
  <BoardPage
    skin="ui/bgs/luckCards.jpg"
    title="自选翻牌"
    tools={[
      { var: 'btnItemOutput', text: '礼包', sign: 'rewards', dot: 'freeGiftTip' },
      { var: 'btnGift', text: '规则', sign: 'rules' },
    ]}
  >
    <image skin="ui/baseImg/dark.png" x={34} y={168} width={248} height={50} />
    <GoldText
      var="labLoop"
      x={34}
      y={168}
      width={248}
      height={50}
      align="center"
      valign="middle"
      bold
    />
    <FlipTable x={6} y={282} width={738} height={596} />
    <JadeButton var="btnChange" label="更换" x={150} y={224} width={136} height={60} />
    <FlipCards places={places} great={GREAT} />
    <FlipPrize x={300} y={150} />

    <GoldText var="labelDesc" x={25} y={916} width={700} align="center" fontSize={36} bold />
    <CostLine var="boxCost" isOnInk x={375} y={990} anchorX={0.5} />
    <PaleText var="labHint" x={25} y={1060} width={700} align="center" />
    <GoldButton var="btnNext" label="下一轮" {...BUTTON} />
    <GoldButton var="boxBigPrize" label="选大奖" {...BUTTON} />
  </BoardPage>
);
