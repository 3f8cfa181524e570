/**
 * Something that is offered for a while: who brings it, how long he stays, and what it holds for
 * which price.
 */

import { GoldButton, PaleText, Thing, TimeLeft, Window } from '#pieces';

/**
 * Shows an offer in a window: picture, time left and rebate above, then two rows of choices, the
 * goods and the button to buy. A Choice carries its word twice, once plain and once inside the
 * hidden selectBox, so both labels need the same text or it changes when chosen.
 */
const SIZE = { width: 690, height: 740 };
/**
 * Cell, grounds, labels and both lists take this size; the chosen ground is 4 smaller on every
 * side, 128 by 44.
 */
const CHOICE = { width: 136, height: 52 };

/** One of several, by its word. */
const Choice = () => (
  <box {...CHOICE}>
    <image skin="ui/baseImg/lacquer.png" {...CHOICE} />
    <label name="word" {...word} color="#e8dff0" />
    <box name="selectBox" {...CHOICE} visible={false}>
      <image
        skin="ui/baseImg/lacquer_chosen.png"
        x={4}
        y={4}
        width={CHOICE.width - 8}
        height={CHOICE.height - 8}
      />
      <label name="word" {...word} color="#8a1f2c" />
    </box>
  </box>
);
/**
 * Choice reads this when it is called, so it may stand below Choice but must stay above the scene
 * that uses it. The const assertion keeps align and valign as exact words instead of plain
 * strings.
 */
const word = {
  ...CHOICE,
  fontSize: 26,
  bold: true,
  align: 'center',
  valign: 'middle',
} as const;

/**
 * The swap button is 108 like the things and follows after the same gap of 12, so it looks like
 * the last of their row.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window width={SIZE.width} titleVar="labTitle" cross>
      <image var="imgbg" x={14} y={42} width={662} height={372} />
      <TimeLeft var="labTime" x={400} y={72} />
      <image skin="ui/offers/seal.png" x={432} y={140} />
      <PaleText text="返利" x={432} y={186} width={190} align="center" fontSize={27} />
      <label
        var="labPercent"
        x={432}
        y={216}
        width={190}
        align="center"
        fontSize={52}
        bold
        color="#ffe59e"
        stroke={5}
        strokeColor="#7a1420"
      />
      <PaleText var="labDesc" x={300} y={356} width={360} align="right" fontSize={25} />
      <vBox centerX={0} y={434} space={20} align="center" mouseThrough>
        <list var="listTab" height={CHOICE.height} repeatY={1} spaceX={8}>
          <Choice />
        </list>
        <list var="listGear" height={CHOICE.height} repeatY={1} spaceX={8}>
          <Choice />
        </list>
        <hBox height={108} space={12} mouseThrough>
          <list var="listrwds" height={108} repeatY={1} spaceX={12}>
            <Thing size={108} />
          </list>
          <scaleButton var="btnChoose" width={108} height={108}>
            <image skin="ui/baseImg/slot.png" width={108} height={108} />
            <image skin="ui/signs/swap.png" tint="#8a5a24" x={29} y={29} width={50} height={50} />
          </scaleButton>
        </hBox>
        <GoldButton var="btnbuy" width={330} height={84} />
      </vBox>
    </Window>
  </view>
);
