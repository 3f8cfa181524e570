/** Heroes gather: their host, his three small tasks, and what he gives for all of them. */

import {
  Dot,
  GiftRow,
  GoldButton,
  Heading,
  ON_PAPER,
  Page,
  PaleText,
  Scene,
  TallBox,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * A page whose paper holds a list of three tasks and, below it, the prize for finishing them. The
 * positions form a chain: the list's height sets where the prize begins, and that sets the button.
 * Of the 124 for a row, 12 are the gap.
 */
const TASKS = 3 * 124;
/**
 * The heading, the prizes and the button are placed from here and move together when the list
 * changes its height.
 */
const PRIZE = ON_PAPER.top + TASKS + 14;
/**
 * The hint to wait and the button to collect share this place, so one of them should be visible at
 * a time. Its middle, PRIZE + 72 + 42, is that of the prizes, PRIZE + 52 + 62.
 */
const BUTTON = { x: 470, y: PRIZE + 72, width: 256, height: 84 };

export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/event_gathering.jpg"
        edge={468}
        shares
        title="群英来聚"
        hung={
          <>
            <PaleText text="三件小事，办完叫我。" x={32} y={206} width={380} />
            <TimeLeft var="labTickAct" x={42} y={248} />
          </>
        }
      >
        <TallBox x={580} y={440}>
          <box var="BoxModel" />
        </TallBox>
      </Scene>
    }
  >
    <list
      var="listTask"
      x={ON_PAPER.x}
      y={ON_PAPER.top}
      width={ON_PAPER.width}
      height={TASKS}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GiftRow />
    </list>
    <Heading text="三份都领了，再得一份" x={24} y={PRIZE} />
    <list var="listPrize" x={24} y={PRIZE + 52} height={124} repeatY={1} spaceX={14}>
      <Thing size={124} />
    </list>
    <Text
      var="labWait"
      {...BUTTON}
      text="先领上面三份"
      align="center"
      valign="middle"
      color="#7a5140"
    />
    <GoldButton var="btnGet" {...BUTTON} />
    <Dot var="imgtip" x={BUTTON.x + BUTTON.width - 18} y={BUTTON.y - 8} />
  </Page>
);
