/** One's stall: what is offered, and what has expired. */

import {
  BAR,
  fullScreen,
  GoldButton,
  JadeButton,
  Listing,
  MoreBelow,
  Nothing,
  Price,
  Text,
} from '#pieces';

/**
 * Lays out the player's offers as one column of wide rows, each with its price, its time and the
 * buttons for what can be done with it. List and empty notice share LIST, and the runtime class of
 * the row works with the parts by their names.
 */
const LIST = { top: 426, bottom: BAR + 154 };
/**
 * Spread after y, so the buttons differ in height of place alone. Relist (10 to 76) and takeBack
 * (80 to 146) fit together; takeDown (76 to 142) and share lie across them, so the two pairs
 * cannot be seen at once.
 */
const BUTTON = { x: 528, width: 160, height: 66 };

export default (
  <view {...fullScreen} mouseThrough>
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <list var="listRwd" x={24} {...LIST} width={702} repeatX={1} spaceY={10} vScrollBarSkin="">
        <Listing runtime="render.runtime.bourse.BourseMyItem" height={156}>
          <Price name="price" x={144} y={120} height={30} />
          <Text name="time" y={122} fontSize={22} bold />
          <scaleButton name="share" x={632} y={0} width={70} height={70}>
            <image skin="ui/baseImg/medal_jade.png" x={8} y={8} width={50} height={50} />
            <image skin="ui/signs/share.png" tint="#fff3d6" x={20} y={20} width={26} height={26} />
          </scaleButton>
          <JadeButton name="takeDown" label="下架" y={76} {...BUTTON} />
          <GoldButton name="relist" label="重新上架" y={10} {...BUTTON} labelSize={26} />
          <JadeButton name="takeBack" label="取回" y={80} {...BUTTON} />
        </Listing>
      </list>
      <Nothing
        kind="wares"
        var="imgnull"
        text="摊位空着，挂件东西吧"
        button={{ var: 'btnSell', label: '去上架' }}
        {...LIST}
        visible={false}
      />
      <MoreBelow bottom={LIST.bottom - 14} />
    </box>
  </view>
);
