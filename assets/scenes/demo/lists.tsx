/** Lists and panels: what is longer than the screen. */

import { GoldButton, ItemCell, RichText, Text, Well } from '#pieces';

/**
 * Each Well stands before what lies in it, so it is drawn beneath. The list is set in by 14 at the
 * sides and 10 above, and five cells make a row: 5 * 120 + 4 * 12 = 648 of 652. Three rows take
 * 384 and four would take 516, more than its 480, so a fourth row is cut and has to be scrolled
 * to. htmlRules gets a width but no height, so its text can outgrow the 266 of the panel around
 * it.
 */
export default (
  <view width={750} height={1110}>
    <Text x={45} text="List" fontSize={22} color="#a07c48" bold />
    <Text var="labChosen" x={110} width={400} fontSize={22} />
    <GoldButton
      var="btnAgain"
      label="再来一次"
      x={535}
      y={-14}
      width={170}
      height={60}
      labelSize={24}
    />
    <Well x={35} y={54} width={680} height={500} />
    <list
      var="listItem"
      x={49}
      y={64}
      width={652}
      height={480}
      spaceX={12}
      spaceY={12}
      vScrollBarSkin="ui/baseImg/shade.png"
    >
      <ItemCell size={120}>
        <image name="selectBox" skin="ui/baseImg/chosen.png" width={120} height={120} />
      </ItemCell>
    </list>

    <Text x={45} y={580} text="List" fontSize={22} color="#a07c48" bold />
    <list var="listHero" x={45} y={612} width={660} height={120} repeatY={1} spaceX={10}>
      <box width={120} height={120}>
        <image name="frame" skin="ui/baseImg/icon5.png" width={120} height={120} />
        <image name="head" x={9} y={9} width={102} height={102} />
      </box>
    </list>

    <Text x={45} y={756} text="Panel" fontSize={22} color="#a07c48" bold />
    <Well x={35} y={788} width={680} height={290} />
    <panel x={55} y={800} width={640} height={266}>
      <RichText var="htmlRules" width={640} />
    </panel>
  </view>
);
