/** The two month cards, of silver and of gold. */

import {
  BrushText,
  Bubble,
  Dot,
  GoldButton,
  JadeButton,
  Medal,
  Medals,
  Page,
  Scene,
  Text,
} from '#pieces';

/**
 * Lays out a page whose lower part is a list with one cell template, repeated once for each card.
 * The shared sizes are spread into the cell, its ground picture and its right column, so a change
 * here moves them together. The list itself only places things; names, counts, progress and which
 * button shows are left as named parts to be filled in from outside.
 */
const CARD = { width: 702, height: 372 };
/** The right half of a card, where its name and its button stand. */
const RIGHT = { x: 376, width: 300, align: 'center' } as const;

/**
 * The list is exactly two cards high: 372 + 20 + 372 = 764. The buttons "get" and "done" have the
 * same rectangle, and "done" is drawn later, so "get" can be seen and pressed only while "done" is
 * hidden.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/welfare_cards.jpg"
        edge={400}
        shares
        title="月卡福利"
        atRight={
          <Medals side="right">
            <Medal var="btnTip" sign="rules" text="规则" />
          </Medals>
        }
      >
        <Bubble tail="right" x={28} y={214} width={300} text="今天的印盖好了，墨还没干。" />
      </Scene>
    }
  >
    <list var="listCard" x={24} y={420} width={CARD.width} height={764} spaceY={20}>
      <box {...CARD}>
        <image name="ground" pictures={['ui/fuli/card1.png', 'ui/fuli/card2.png']} {...CARD} />
        <image skin="ui/baseImg/halo.png" x={46} y={20} width={260} height={260} />
        <image skin="ui/fuli/ingots.png" x={86} y={74} width={180} height={150} />
        <BrushText name="labcnt" x={26} y={232} width={300} align="center" fontSize={52} />
        <Text text="每天领取" x={26} y={306} width={300} align="center" fontSize={26} />
        <BrushText name="name" y={30} fontSize={62} {...RIGHT} />
        <Text text="激活立得" x={424} y={120} fontSize={26} />
        <image skin="ui/fuli/ingots.png" x={538} y={114} width={46} height={38} />
        <Text name="atOnce" x={592} y={118} fontSize={30} bold />
        <label name="prog" y={178} fontSize={27} bold {...RIGHT} />
        <GoldButton name="get" x={390} y={226} width={272} height={84} />
        <JadeButton name="done" label="去充值" x={390} y={226} width={272} height={84} />
        <label name="desc" y={322} fontSize={23} color="#151515" {...RIGHT} />
        <Dot name="tip" x={644} y={218} />
      </box>
    </list>
  </Page>
);
