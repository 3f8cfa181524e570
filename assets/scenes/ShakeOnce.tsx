/** The dice board: eighteen stones around a die, and what the dots bring. */

import { BoardPage, CostLine, Dot, GiftBar, GoldButton, RichText, Stones, Tick } from '#pieces';

/**
 * Fills a board page with the die, its price, the roll button and the gifts, and hands the page
 * its four tools as data. Die, price and button share the middle line of a board 750 wide: 275 +
 * 200 / 2 = 375 and 210 + 330 / 2 = 375. The die is anchored at its own centre, so it can turn in
 * place.
 */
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

    <GiftBar var="boxGifts" sign="dice" x={20} y={990} />
    <RichText var="DescHtml" x={20} y={1172} width={710} align="center" />
  </BoardPage>
);
