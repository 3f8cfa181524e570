/** The cards of the spring festival, and what many of them bring. */

import {
  CostLine,
  EventPage,
  FlipCards,
  FlipPrize,
  FlipTable,
  GiftBar,
  GoldButton,
  gridOf,
  JadeButton,
  Medal,
  Text,
} from '#pieces';

/**
 * Sets the flip table on the left and the texts, cost and buttons in a column on the right. These
 * numbers are the middles of nine cards, three by three.
 */
const places = gridOf([104, 240, 376], [196, 330, 464]);
/**
 * Also measured from its middle: 396 wide around 240, it runs from 42 to 438, above the first row.
 */
const GREAT = { x: 240, y: 74, width: 396, height: 104 };
/**
 * The column's middle is 484 + 125 = 609, where the cost and the buttons are centred too. The
 * const keeps align as the literal 'center'.
 */
const ASIDE = { x: 484, width: 250, align: 'center' } as const;
/**
 * Shared by btnNext and boxBigPrize, so only one of them should show.
 */
const BUTTON = { x: 499, y: 470, width: 220, height: 78 };

/**
 * The inner box is centred in whatever height is left between 474 and 288, so a longer screen adds
 * equal space above and below it.
 */
export default (
  <EventPage onScene={<Medal var="btnGift" sign="rules" text="规则" x={236} y={100} />}>
    <box x={0} top={474} bottom={288} width={750} mouseThrough>
      <box centerY={0} width={750} height={552} mouseThrough>
        <FlipTable x={16} width={448} height={552} />
        <Text var="labLoop" {...ASIDE} y={6} fontSize={32} bold color="#b01c28" />
        <JadeButton var="btnChange" label="更换" x={524} y={228} width={170} height={64} />
        <Text var="labelDesc" {...ASIDE} y={306} fontSize={26} bold />
        <CostLine var="boxCost" x={609} y={350} anchorX={0.5} />
        <Text var="labHint" {...ASIDE} y={404} height={70} wordWrap color="#7a5140" />
        <GoldButton var="btnNext" label="下一轮" {...BUTTON} />
        <GoldButton var="boxBigPrize" label="选大奖" {...BUTTON} />
        <FlipCards places={places} great={GREAT} look="_spring" />
        <FlipPrize x={534} y={68} />
      </box>
    </box>
    <GiftBar var="boxGifts" sign="cards" x={20} bottom={124} />
  </EventPage>
);
