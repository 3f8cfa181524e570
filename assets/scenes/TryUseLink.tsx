/** For whom a lent hero shall stand in. */

import {
  CampTabs,
  GoldButton,
  HeroCard,
  JadeButton,
  MoreBelow,
  NamedHero,
  Nothing,
  RichText,
  Well,
  Window,
} from '#pieces';

/**
 * Lets the player pick which hero a lent one replaces: two cards with an arrow between them at the
 * top, then a line of explanation, tabs by camp, and the selectable grid in its well.
 */
const WIDTH = 690;
const HEIGHT = 1080;
/**
 * The top of both cards, from which the arrow and the effect box are also placed, so the group
 * moves as one.
 */
const CARDS = 74;

/**
 * The cards mirror each other around the middle: 92 at the left, and 690 - 436 - 162 = 92 at the
 * right. The effect box sits at 345, half way down the cards at 214 / 2 = 107, and is drawn above
 * them.
 */
export default (
  <view width={WIDTH} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={WIDTH} height={HEIGHT} title="替谁出战" cross>
      <HeroCard var="cardinfoL" x={92} y={CARDS} mouseEnabled={false} />
      <image
        var="imgLDi"
        skin="ui/baseImg/arrow.png"
        centerX={0}
        y={CARDS + 80}
        scaleX={1.6}
        scaleY={1.6}
      />
      <box x={436} y={CARDS} width={162} height={214}>
        <image skin="ui/baseImg/slot.png" width={162} height={214} />
        <HeroCard var="cardinfoR" mouseEnabled={false} />
      </box>
      <box var="_effBox" x={WIDTH / 2} y={CARDS + 107} mouseEnabled={false} />
      <box var="boxDesc" centerX={0} y={300} height={40}>
        <RichText var="htmlDesc" width={600} align="center" fontSize={25} />
      </box>
      <box width={WIDTH} y={344} mouseThrough>
        <CampTabs var="tabType" />
      </box>
      <Well x={20} y={440} width={WIDTH - 40} height={500} />
      <list
        var="listCard"
        x={34}
        y={456}
        width={622}
        height={470}
        repeatX={4}
        spaceX={40}
        spaceY={14}
        selectEnable
      >
        <NamedHero />
      </list>
      <Nothing
        kind="heroes"
        var="boxNobody"
        text="这里还没有能换班的伙伴"
        y={560}
        visible={false}
      />
      <MoreBelow var="imgArrow" y={918} />
      <JadeButton var="btnCancel" label="取消" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnConfirm" label="就这样" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
