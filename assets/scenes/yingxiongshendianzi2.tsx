/** Heroes of few stars go home into their own tale, many at once. */

import {
  CampFilter,
  Foot,
  Medal,
  Medals,
  NamedHero,
  Nothing,
  Page,
  Scene,
  Text,
  Tray,
} from '#pieces';

/**
 * Sets out a page for giving up many heroes at once: a scene with medals above EDGE, then a
 * filter, a line with counts, a grid of heroes and a foot with three buttons. The filter, the
 * counts and the top of the grid are all counted from EDGE, while the grid ends 250 above the
 * bottom, so a higher screen shows more rows.
 */
const EDGE = 452;

/**
 * Two medals differ by one letter's case: btnShop opens the row's shop sign, btnshop shows the
 * points, and mixing them up gives no error here. The list's own selection is off; each cell
 * carries a box named selected instead, so several can be marked together. The words for an empty
 * grid fill the same ground and start hidden.
 */
export default (
  <Page
    strip={false}
    bar={false}
    scene={
      <Scene skin="ui/bgs/tale.jpg" edge={EDGE} title="献祭">
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
          <Medal var="btnShop" sign="shop" text="商店" />
        </Medals>
        <Medal var="btnshop" sign="points" text="积分" x={550} y={125} />
      </Scene>
    }
  >
    <CampFilter var="boxCamps" x={24} y={EDGE + 16} />
    <Text text="三星及以下" x={30} y={EDGE + 108} height={40} valign="middle" fontSize={24} />
    <Text
      var="labStarNum"
      x={160}
      y={EDGE + 108}
      height={40}
      valign="middle"
      fontSize={26}
      bold
      color="#b04a12"
    />
    <Text var="labNum" right={30} y={EDGE + 108} height={40} valign="middle" fontSize={26} bold />
    <Tray
      var="listCard"
      selectEnable={false}
      x={27}
      top={EDGE + 156}
      bottom={250}
      width={696}
      repeatX={5}
      spaceX={19}
      spaceY={14}
    >
      <NamedHero runtime="render.palace.CardbackGrid" height={152}>
        <image name="lock" skin="ui/baseImg/img_suo.png" x={84} y={34} width={34} height={34} />
        <box name="selected" width={124} height={124}>
          <image skin="ui/baseImg/chosen.png" width={124} height={124} />
          <image skin="ui/heroList/gou.png" x={30} y={30} />
        </box>
      </NamedHero>
    </Tray>
    <Nothing
      kind="tales"
      var="imgNil"
      text="没有可以离开的伙伴"
      top={EDGE + 156}
      bottom={250}
      visible={false}
    />
    <Foot
      jade={[
        { var: 'btnUndo', label: '取消选择' },
        { var: 'btnAll', label: '一键选择' },
      ]}
      gold={{ var: 'btnDone', label: '献祭' }}
    />
  </Page>
);
